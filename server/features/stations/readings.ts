import { shanghai } from '../../../src/shell/dates'

/** What a station measures at a moment: the same for whoever asks, warmer and drier in the afternoon. */
export function readingsOf(station: number, time = Date.now()) {
  const now = shanghai(time)
  const hour = now.hour() + now.minute() / 60
  const warmth = Math.cos(((hour - 14.5) / 24) * 2 * Math.PI)
  const season = Math.cos(((now.month() - 6.5) / 12) * 2 * Math.PI)
  const weather = noise(station, now.startOf('hour').valueOf() / 3_600_000)
  const isRaining = weather > 0.85
  return {
    awd: round(13 + 14 * season + 5 * warmth + 2 * weather),
    asd: round(Math.min(99, 62 - 15 * warmth + (isRaining ? 30 : 8 * weather))),
    phwd: Math.floor(noise(station, now.date()) * 16),
    phws: round(1.2 + 3 * weather),
    phyl: isRaining ? round((weather - 0.85) * 4) : 0,
    phqy: round(1012 - 6 * season + 3 * weather),
  }
}

const round = (value: number) => Math.round(value * 10) / 10

/** From 0 to 1, scattered but always the same for the same numbers. */
function noise(...numbers: number[]): number {
  const mixed = numbers.reduce((mix, number) => Math.sin(mix * 12.9898 + number * 78.233) * 43758.5453, 1)
  return mixed - Math.floor(mixed)
}
