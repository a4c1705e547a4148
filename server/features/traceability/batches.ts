import { and, eq, isNotNull, like, sql } from 'drizzle-orm'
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
export async function keepingOf(db: Database, planting: Planting) {
  const { finishedAt, shelfLife } = planting
  const producedAt = (await lastHarvestOf(db, planting)) ?? finishedAt
  return {
    plant_quality_day: shelfLife ?? '暂无',
    plant_start_date: dateText(producedAt),
    plant_end_date: shelfLife ? dateText(shanghai(producedAt).add(shelfLife, 'day')) : null,
  } satisfies Partial<BatchTraceInfo>
}

/** Work that was signed off late was done on its last day at the latest, and none after the planting had ended. */
async function lastHarvestOf(db: Database, { id, userId, finishedAt }: Planting): Promise<Date | null> {
  const { signedOffAt, endsAt, title } = farmTasks
  const doneAt = sql`least(${signedOffAt}, ${endsAt}, ${sql.param(finishedAt, endsAt)})`
  const [harvest] = await own(db, userId, farmTasks)
    .select(
      { last: sql<Date | null>`max(${doneAt})`.mapWith(signedOffAt) },
      and(eq(plantingStages.plantingId, id), isNotNull(signedOffAt), like(title, '%采收%')),
    )
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
  return harvest?.last ?? null
}
