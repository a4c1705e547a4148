import { desc, eq, inArray } from 'drizzle-orm'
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

/** The last runs of each of these controllers, by its code. */
export async function readRunsOfAll(db: Database, codes: string[]): Promise<Map<string, LastRuns>> {
  const { controller, relay, id } = relayRuns
  const lastOfEachRelay = await db
    .selectDistinctOn([controller, relay])
    .from(relayRuns)
    .where(inArray(controller, codes))
    .orderBy(controller, relay, desc(id))
  const runs = new Map(codes.map((code): [string, LastRuns] => [code, []]))
  for (const run of lastOfEachRelay.sort((one, other) => one.id - other.id)) {
    runs.get(run.controller)![actuatorOf(run.relay)!] = run
  }
  return runs
}

export const readRuns = async (db: Database, code: string) => (await readRunsOfAll(db, [code])).get(code)!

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
