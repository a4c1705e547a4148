import { eq } from 'drizzle-orm'
import type { GreenhouseReading } from '../../../src/features/greenhouse/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { catchUp } from '../../carryOut'
import type { Database } from '../../database'
import { controllers } from '../greenhouse-setup/tables'
import { letRulesAct } from './automation'
import { lastReport, readingAt, type Controller } from './reports'
import { readRuns, type Controls } from './runs'
import type { LastRuns } from './standing'

/** Takes a controller in hand until the transaction ends; its rules have acted on everything that it reported. */
export async function takeControls(transaction: Database, code: string): Promise<Controls> {
  const [controller] = await transaction.select().from(controllers).where(eq(controllers.code, code)).for('update')
  const controls = { db: transaction, controller: controller!, runs: await readRuns(transaction, code) }
  await letRulesAct(controls)
  return controls
}

/** How everything stands in a greenhouse now. */
export async function lookAround(db: Database, controller: Controller): Promise<LastRuns> {
  const { heardUntil, code } = controller
  if (heardUntil && heardUntil >= lastReport(controller)) return readRuns(db, code)
  return catchUp(db, async (transaction) => (await takeControls(transaction, code)).runs)
}

export async function latestReading(db: Database, controller: Controller): Promise<GreenhouseReading> {
  const runs = await lookAround(db, controller)
  const time = lastReport(controller)
  const state = controller.silentSince ? -1 : 1
  const readings = readingAt(controller, runs, time)
  return { did: controller.code, datetime: dateTimeText(time), data_online: state, data_state: state, ...readings }
}
