import { skyAt, wave } from '../../weatherModel'

/** A station reports every ten minutes. */
export const reportEvery = 10 * 60 * 1000

export const lastReportBefore = (time: Date) => new Date(Math.floor(time.getTime() / reportEvery) * reportEvery)

interface Station {
  id: number
  latitude: number | null
}

/** A station's last report at a time. The result depends on nothing else, so it can be asked for at any later time. */
export function readingsOf({ id, latitude }: Station, time = new Date()) {
  const reported = lastReportBefore(time)
  const sky = skyAt(reported, latitude ?? undefined)
  // No two plots are quite the same.
  const own = wave(reported.getTime() / reportEvery, 61, id * 17)
  return {
    awd: round(sky.temperature + 0.3 * own),
    asd: round(sky.humidity - own),
    phwd: (Math.round(sky.windFrom / 22.5) + 15) % 16,
    phws: round(sky.wind + 0.2 * own),
    phyl: round(sky.rain, 100),
    phqy: round(sky.pressure),
  }
}

const round = (value: number, parts = 10) => Math.round(value * parts) / parts
