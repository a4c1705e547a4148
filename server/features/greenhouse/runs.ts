import { and, desc, eq, inArray, lte, notInArray, sql } from 'drizzle-orm'
import { actuatorOf } from '../../../src/features/greenhouse/relays'
import type { Database } from '../../database'
import type { Controller } from './reports'
import { runningAt, standing, type LastRuns, type Run } from './standing'
import { relayRuns, relayStops } from './tables'

/** A controller whose row is locked by this request, so that no other request moves anything meanwhile. */
export interface Controls {
  db: Database
  controller: Controller
  runs: LastRuns
  /** What was started or stopped and isn't saved yet. */
  moved: Set<Run>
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

/** Runs a relay from a time on. The same order once more prolongs its run; any other one begins a new run. */
export function startRelay(controls: Controls, relay: string, seconds: number, order: string, time: Date) {
  const { controller, runs, moved } = controls
  const actuator = actuatorOf(relay)!
  const endsAt = new Date(time.getTime() + seconds * 1000)
  const running = runningAt(runs, relay, time)
  if (running?.relay === relay && running.order === order) {
    running.endsAt = endsAt
    moved.add(running)
    return endsAt
  }
  stopRelay(controls, relay, time)
  const stoodAt = standing(runs, actuator, time)
  runs[actuator] = { controller: controller.code, relay, order, startedAt: time, endsAt, stoodAt }
  moved.add(runs[actuator])
  return endsAt
}

/** Stops a relay's actuator, whichever way it runs. */
export function stopRelay({ runs, moved }: Controls, relay: string, time: Date) {
  const run = runningAt(runs, relay, time)
  if (!run) return
  run.endsAt = time
  moved.add(run)
}

/** Notes that a user told an actuator to stop. */
export async function saveStop({ db, controller }: Controls, actuator: number, sentAt: Date) {
  const latest = sql`greatest(${relayStops.sentAt}, excluded.sent_at)`
  await db
    .insert(relayStops)
    .values({ controller: controller.code, actuator, sentAt })
    .onConflictDoUpdate({ target: [relayStops.controller, relayStops.actuator], set: { sentAt: latest } })
}

/** Whether a user has told an actuator to stop after this time. */
export async function isStoppedSince({ db, controller }: Controls, actuator: number, time: Date): Promise<boolean> {
  const [stop] = await db
    .select()
    .from(relayStops)
    .where(and(eq(relayStops.controller, controller.code), eq(relayStops.actuator, actuator)))
  return Boolean(stop && stop.sentAt > time)
}

/** How many runs of a controller are kept. Only the last one of each actuator is read, the others are its record. */
const mostKept = 1000

/** Writes down at once everything that was moved. */
export async function saveRuns({ db, controller, runs, moved }: Controls) {
  const started = [...moved].filter(({ id }) => id === undefined)
  const kept = started.filter((run, place) => place >= started.length - mostKept || runs.includes(run))
  for (const { id, endsAt } of moved) {
    if (id !== undefined) await db.update(relayRuns).set({ endsAt }).where(eq(relayRuns.id, id))
  }
  if (kept.length) {
    await db.insert(relayRuns).values(kept)
    await forgetOldRuns(db, controller.code)
  }
  moved.clear()
}

async function forgetOldRuns(db: Database, code: string) {
  const whereThis = eq(relayRuns.controller, code)
  const [tooOld] = await db
    .select({ id: relayRuns.id })
    .from(relayRuns)
    .where(whereThis)
    .orderBy(desc(relayRuns.id))
    .offset(mostKept)
    .limit(1)
  if (!tooOld) return
  const last = (await readRuns(db, code)).flatMap((run) => run?.id ?? [])
  await db.delete(relayRuns).where(and(whereThis, lte(relayRuns.id, tooOld.id), notInArray(relayRuns.id, last)))
}
