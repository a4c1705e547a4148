/**
 * The weather over the farms: nothing but a function of time and place, so greenhouses, field stations and the forecast
 * tell of the same day, now and in every later look. Places lie in northern China unless a latitude says otherwise.
 */

const hour = 60 * 60 * 1000
/** In hours. */
export const year = 365.25 * 24
const homeLatitude = 36.9

/** Hours of Shanghai's clock since its first midnight of 1970. */
export const hoursAt = (time: Date) => time.getTime() / hour + 8

/** From -1 to 1, at its highest at the peak. */
export const wave = (hours: number, period: number, peak: number) => Math.cos((2 * Math.PI * (hours - peak)) / period)

/** From -1 in the depth of winter to 1 in the dog days. */
export const summerAt = (hours: number) => wave(hours, year, 205 * 24)

/** Warm and cool days follow each other without a visible pattern. */
export const weather = (hours: number) => (wave(hours, 71, 0) + wave(hours, 113, 20) + wave(hours, 187, 50)) / 3

/** In ℃. Farther south it is warmer, above all in winter. */
export function outsideTemperature(hours: number, latitude = homeLatitude): number {
  const south = homeLatitude - latitude
  const mean = 13 + 0.7 * south + (14 - 0.5 * south) * summerAt(hours)
  return mean + 5 * wave(hours, 24, 14.5) + 2 * weather(hours)
}

export interface Sky {
  /** In ℃ and %. */
  temperature: number
  humidity: number
  /** From 0, a clear sky, to 1, a closed one. */
  clouds: number
  /** Rain or melted snow in mm a minute. */
  rain: number
  /** In m/s, and where it comes from in degrees. */
  wind: number
  windFrom: number
  /** In hPa. */
  pressure: number
}

export function skyAt(time: Date, latitude?: number): Sky {
  const hours = hoursAt(time)
  const summer = summerAt(hours)
  const clouds = between(0, 1, 0.35 + 0.15 * summer + 0.8 * weather(hours + 40))
  const storm = Math.max(0, weather(hours + 90) - 0.6)
  return {
    temperature: outsideTemperature(hours, latitude),
    humidity: between(18, 98, 58 + 10 * summer - 14 * wave(hours, 24, 14.5) + 26 * (clouds - 0.35) - 30 * storm),
    clouds,
    rain: clouds > 0.85 ? (clouds - 0.85) * (summer > 0 ? 1.2 : 0.2) : 0,
    wind: Math.max(0.3, 2.6 + 1.2 * wave(hours, 24, 14) + 2.6 * weather(hours + 90) + 20 * storm),
    // From the north-west in winter and from the south-east in summer.
    windFrom: (summer > 0 ? 150 : 320) + 50 * weather(hours + 130),
    pressure: 1015 - 11 * summer - 7 * weather(hours + 40),
  }
}

const between = (low: number, high: number, value: number) => Math.min(high, Math.max(low, value))
