import type { controllers } from './tables'
import { measure } from './climate'
import { conditionsAt, type LastRuns } from './standing'

export type Controller = typeof controllers.$inferSelect

const interval = 5 * 60 * 1000

/** Beyond this a controller's past is no longer gone through report by report. */
const memory = 7 * 24 * 60 * 60 * 1000

/** When a controller reported last: every few minutes, each at moments of its own. */
export function lastReport({ code, silentSince }: Controller): Date {
  const offset = placeOf(code) * 1000
  const until = silentSince?.getTime() ?? Date.now()
  return new Date(Math.floor((until - offset) / interval) * interval + offset)
}

/** The reports on which no rule has been evaluated yet, the oldest first. */
export function* newReports(controller: Controller): Generator<Date> {
  const last = lastReport(controller).getTime()
  const heard = controller.heardUntil?.getTime() ?? last - interval
  for (let time = Math.max(heard, last - memory) + interval; time <= last; time += interval) yield new Date(time)
}

export const readingAt = ({ code }: Controller, runs: LastRuns, time: Date) =>
  measure(time, placeOf(code), conditionsAt(runs, time))

const placeOf = (code: string) => Number(code.slice(-3)) % 300 || 0
