import { eq } from 'drizzle-orm'
import type { GreenhouseReading } from '../../../src/features/greenhouse/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { controllers } from './tables'
import { letRulesAct } from './automation'
import { lastReport, readingAt, type Controller } from './reports'
import { readRuns, readRunsOfAll, type Controls } from './runs'
import type { LastRuns } from './standing'

/** Takes a controller in hand until the transaction ends; its rules have acted on everything that it reported. */
export async function takeControls(transaction: Database, code: string): Promise<Controls> {
  const [controller] = await transaction.select().from(controllers).where(eq(controllers.code, code)).for('update')
  const runs = await readRuns(transaction, code)
  const controls: Controls = { db: transaction, controller: controller!, runs, moved: new Set() }
  await letRulesAct(controls)
  return controls
}

/** How everything stands in a greenhouse once its rules have acted, which may start relays. */
export async function letRulesActAndLook(db: Database, controller: Controller): Promise<LastRuns> {
  const { heardUntil, code } = controller
  if (heardUntil && heardUntil >= lastReport(controller)) return readRuns(db, code)
  return catchUp(db, async (transaction) => (await takeControls(transaction, code)).runs)
}

/** The last report of each controller, by its code. For lists: it evaluates no rules. */
export async function readLastReports(db: Database, controllers: Controller[]) {
  const runs = await readRunsOfAll(
    db,
    controllers.map(({ code }) => code),
  )
  return new Map(
    controllers.map((controller) => [controller.code, describeReport(controller, runs.get(controller.code)!)]),
  )
}

/** What a controller reported last. */
export function describeReport(controller: Controller, runs: LastRuns): GreenhouseReading {
  const time = lastReport(controller)
  const state = controller.silentSince ? -1 : 1
  const readings = readingAt(controller, runs, time)
  return { did: controller.code, datetime: dateTimeText(time), data_online: state, data_state: state, ...readings }
}
