import { desc, eq } from 'drizzle-orm'
import { actuatorOf } from '../../../src/features/greenhouse/relays'
import type { Database } from '../../database'
import type { Controller } from './reports'
import { runningAt, standing, type LastRuns } from './standing'
import { relayRuns } from './tables'

/** A controller in the hands of one request: its row is locked, so nobody else moves anything meanwhile. */
export interface Controls {
  db: Database
  controller: Controller
  runs: LastRuns
}

export async function readRuns(db: Database, controller: string): Promise<LastRuns> {
  const lastOfEachRelay = await db
    .selectDistinctOn([relayRuns.relay])
    .from(relayRuns)
    .where(eq(relayRuns.controller, controller))
    .orderBy(relayRuns.relay, desc(relayRuns.id))
  const runs: LastRuns = []
  for (const run of lastOfEachRelay.sort((one, other) => one.id - other.id)) runs[actuatorOf(run.relay)!] = run
  return runs
}

/** Runs a relay from a time on; if it runs already, it begins anew. */
export async function startRelay(controls: Controls, relay: string, seconds: number, order: string, time: Date) {
  await stopRelay(controls, relay, time)
  const { db, controller, runs } = controls
  const actuator = actuatorOf(relay)!
  const endsAt = new Date(time.getTime() + seconds * 1000)
  const run = {
    controller: controller.code,
    relay,
    order,
    startedAt: time,
    endsAt,
    stoodAt: standing(runs, actuator, time),
  }
  const [started] = await db.insert(relayRuns).values(run).returning()
  runs[actuator] = started
  return endsAt
}

/** Stops a relay's actuator, whichever way it runs. */
export async function stopRelay({ db, runs }: Controls, relay: string, time: Date) {
  const run = runningAt(runs, relay, time)
  if (!run) return
  run.endsAt = time
  await db.update(relayRuns).set({ endsAt: time }).where(eq(relayRuns.id, run.id))
}
