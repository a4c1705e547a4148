/** What the sensors in a greenhouse measure. */
export interface Climate {
  /** Air temperature in ℃, air humidity in %RH. */
  awd: number
  asd: number
  /** Soil temperature in ℃, soil humidity in %. */
  lwd: number
  lsd: number
  /** Light in lux. */
  sun: number
  /** Carbon dioxide in ppm. */
  co2: number
}
