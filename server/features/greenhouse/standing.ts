import { actuatorOf, blind, isOpening, watering } from '../../../src/features/greenhouse/relays'
import type { Conditions } from './climate'
import type { relayRuns } from './tables'

/** It has no id until it is saved. */
export type Run = typeof relayRuns.$inferInsert & { id?: number }

/** The last run of each actuator, by its index. Together they tell how everything stands. */
export type LastRuns = (Run | undefined)[]

const minute = 60 * 1000
const day = 24 * 60 * minute

/** How long the blind and a vent really travel, whatever run time is stored for them. */
const travelOf = (actuator: number) => (actuator === blind ? 3 * minute : minute)

/** Soil dries out over some days. */
const dryOut = (minutes: number, passed: number) => minutes * Math.exp(-passed / (3 * day))

/** How far an actuator is open, from 0 to 1; for watering, how many minutes of it the soil still holds. */
export function standing(runs: LastRuns, actuator: number, time: Date): number {
  const run = runs[actuator]
  if (!run) return unmoved(actuator)
  const passed = Math.max(0, time.getTime() - run.startedAt.getTime())
  const ran = Math.min(passed, run.endsAt.getTime() - run.startedAt.getTime())
  if (actuator === watering) return dryOut(run.stoodAt, passed) + dryOut(ran / minute, passed - ran)
  const moved = ran / travelOf(actuator)
  return isOpening(run.relay) ? Math.min(1, run.stoodAt + moved) : Math.max(0, run.stoodAt - moved)
}

/** Before its first run an actuator is as a new greenhouse has it: the blind up, the vents closed, the soil dry. */
const unmoved = (actuator: number) => (actuator === blind ? 1 : 0)

export const conditionsAt = (runs: LastRuns, time: Date): Conditions => ({
  watering: standing(runs, watering, time),
  blind: standing(runs, blind, time),
  vents: (standing(runs, 2, time) + standing(runs, 3, time) + standing(runs, 4, time)) / 3,
})

/** The run that moves a relay's actuator at a time, in whichever direction. */
export function runningAt(runs: LastRuns, relay: string, time: Date): Run | undefined {
  const run = runs[actuatorOf(relay)!]
  return run && run.endsAt > time ? run : undefined
}
