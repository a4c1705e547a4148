import type { GreenhouseReading } from '../../../src/features/greenhouse/operations'
import { hoursAt, outsideTemperature, summerAt, wave, weather, year } from '../../weatherModel'

type Climate = Pick<GreenhouseReading, 'awd' | 'asd' | 'lwd' | 'lsd' | 'sun' | 'co2'>

/** What relays and people have made of a greenhouse. */
export interface Conditions {
  /** How far the roller blind is rolled up and the vents are open, from 0 to 1. */
  blind: number
  vents: number
  /** Minutes of watering that the soil still holds. */
  watering: number
}

/**
 * What the sensors measure at a time: nothing but a function of its arguments, so every process and every later
 * look tells the same. The outside is a plain in northern China, where greenhouses have a wall and a film roof.
 */
export function measure(time: Date, place: number, { blind, vents, watering }: Conditions): Climate {
  const hours = hoursAt(time)
  const summer = summerAt(hours)
  const outside = outsideTemperature(hours)
  const sky = daylight(hours) * (0.8 - 0.2 * weather(hours + 40))
  const light = blind * sky

  const shelter = Math.max(0, 24 - outside) * (0.45 + 0.25 * (1 - blind)) * (1 - 0.5 * vents)
  const sunHeat = light * (summer > 0 ? 18 - 7 * summer : 18) // Growers shade the film in summer.
  const air = outside + shelter + sunHeat * (1 - 0.65 * vents) + 0.4 * flutter(hours, place)
  const soil = 18 + 7 * summer + 1.5 * wave(hours, 24, 17) + 0.2 * flutter(hours, place)
  const breath = 260 * Math.max(0, 1 - 8 * light) - 140 * light

  return {
    awd: round(air),
    asd: round(between(30, 97, 96 - 1.7 * Math.max(0, air - 12) - 12 * vents + 3 * flutter(hours, place + 1))),
    lwd: round(soil),
    lsd: round(24 + 40 * (1 - Math.exp(-watering / 80)) + 0.5 * flutter(hours, place + 2)),
    // The sensor stands above the blind, so that a rule can open the blind in the morning.
    sun: Math.round(52_000 * sky),
    co2: Math.round(430 + breath * (1 - 0.7 * vents) + 12 * flutter(hours, place + 3)),
  }
}

/** From 0 at sunrise to nearly 1 at noon; the days are longer in summer. */
function daylight(hours: number): number {
  const halfDay = 6 + 1.3 * wave(hours, year, 172 * 24)
  const fromNoon = Math.abs((hours % 24) - 12.1)
  return fromNoon < halfDay ? Math.cos((Math.PI / 2) * (fromNoon / halfDay)) : 0
}

/** No two greenhouses, and no two readings, are quite the same. */
const flutter = (hours: number, place: number) => (wave(hours, 1.7, place) + wave(hours, 5.3, place * 3)) / 2

const between = (low: number, high: number, value: number) => Math.min(high, Math.max(low, value))
const round = (value: number) => Math.round(value * 10) / 10
