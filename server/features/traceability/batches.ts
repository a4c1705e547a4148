import { isNotNull, sql } from 'drizzle-orm'
import type { BatchTraceInfo, TraceBatch, TraceState } from '../../../src/features/traceability/batches/operations'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { dayOf } from '../plantings/growth'
import { productTypeOf } from '../plantings/schedule'
import { plantings, plantingStages } from '../plantings/tables'
import { enterprises } from '../profile/tables'
import { traceActivations } from './tables'

type Planting = typeof plantings.$inferSelect

const whereActivated = sql`EXISTS (SELECT FROM ${traceActivations} WHERE ${traceActivations.plantingId} = ${plantings.id})`

const whereWorked = sql`EXISTS (
  SELECT FROM ${farmTasks} JOIN ${plantingStages} ON ${plantingStages.id} = ${farmTasks.stageId}
  WHERE ${plantingStages.plantingId} = ${plantings.id} AND ${isNotNull(farmTasks.signedOffAt)})`

/** How far a planting can be traced: a column for any query that reads plantings. */
export const traceState = sql<TraceState>`CASE
  WHEN ${isNotNull(plantings.deletedAt)} THEN -1
  WHEN NOT ${isNotNull(plantings.finishedAt)} THEN 0
  WHEN ${isNotNull(plantings.delistedAt)} THEN 3
  WHEN ${whereActivated} THEN 1
  WHEN ${whereWorked} THEN 2
  ELSE -2 END`

/** One of the user's plantings, as what grew on it is traced. */
export async function findBatch(db: Database, user: number, id: string) {
  const [found] = await own(db, user, plantings).select({ planting: plantings, state: traceState }, id)
  return found
}

/** The grower's enterprise, as buyers see it. */
export const farmOf = async (db: Database, grower: number) =>
  (await own(db, grower, enterprises).list().orderBy(enterprises.id).limit(1))[0]

export const batchRecord = ({ planting, state }: { planting: Planting; state: TraceState }): TraceBatch => ({
  id: planting.id,
  finish_state: state,
  batch_name: planting.batchName,
  plant_growth_day: dayOf(planting),
  product_type: productTypeOf(planting),
  thumb_1: planting.picture,
  update_date: planting.delistedAt ? dateText(planting.delistedAt) : '',
})

/** When a harvest came in, and how long it keeps. */
export function keepingOf({ finishedAt, shelfLife }: Planting) {
  return {
    plant_quality_day: shelfLife ?? '暂无',
    plant_start_date: dateText(finishedAt),
    plant_end_date: shelfLife ? dateText(shanghai(finishedAt).add(shelfLife, 'day')) : null,
  } satisfies Partial<BatchTraceInfo>
}
