/*
 * Works out a controller's report times and readings from its code and the clock, without stored
 * reports. The code's last digits shift both the report times and the measured values, so
 * controllers differ but repeat calls agree.
 */
import type { Climate } from '../../../src/features/greenhouse/operations'
import type { controllers } from '../greenhouse-setup/tables'
import { measure } from './climate'

type Controller = typeof controllers.$inferSelect

const reportInterval = 5 * 60 * 1000

/** When a controller reported last: every few minutes, each at moments of its own. */
export function lastReport({ code, silentSince }: Controller): Date {
  // A code ending in 102 shifts reports by 102 seconds, so they fall at 1:42, 6:42, 11:42 and so
  // on past the hour.
  const offset = placeOf(code) * 1000
  const until = silentSince?.getTime() ?? Date.now()
  return new Date(Math.floor((until - offset) / reportInterval) * reportInterval + offset)
}

export const readingAt = ({ code }: Controller, time: Date): Climate =>
  measure(time.getTime(), placeOf(code), { blind: 1, vents: 0, watering: 20 })

const placeOf = (code: string) => Number(code.slice(-3)) % 300
