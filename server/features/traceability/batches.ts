import { and, eq, isNotNull, like, min, sql } from 'drizzle-orm'
import type { BatchTraceInfo, TraceBatch, TraceState } from '../../../src/features/traceability/batches/operations'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { dayOf, stageOn } from '../plantings/growth'
import { productTypeOf, stagesOf } from '../plantings/schedule'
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

/** When a harvest came in, and how long it keeps. Without a harvest there is nothing that could keep. */
export async function keepingOf(db: Database, planting: Planting) {
  const { shelfLife } = planting
  const producedAt = await harvestedAt(db, planting)
  return {
    plant_quality_day: (producedAt && shelfLife) ?? '暂无',
    plant_start_date: producedAt && dateText(producedAt),
    plant_end_date: producedAt && shelfLife ? dateText(shanghai(producedAt).add(shelfLife, 'day')) : null,
  } satisfies Partial<BatchTraceInfo>
}

/**
 * The last picking that was signed off: late sign-offs count as the task's last day, and none is later than the
 * planting's end. Without any, it is the planting's end, if that came after the stage of the first picking had begun.
 */
async function harvestedAt(db: Database, planting: Planting): Promise<Date | null> {
  const { id, userId, finishedAt } = planting
  const { signedOffAt, endsAt, title } = farmTasks
  const doneAt = sql`least(${signedOffAt}, ${endsAt}, ${sql.param(finishedAt, endsAt)})`
  const [picking] = await own(db, userId, farmTasks)
    .select(
      {
        last: sql<Date | null>`max(${doneAt}) FILTER (WHERE ${isNotNull(signedOffAt)})`.mapWith(signedOffAt),
        stage: min(plantingStages.position),
      },
      and(eq(plantingStages.plantingId, id), like(title, '%采收%')),
    )
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
  if (picking?.last) return picking.last
  const stages = await stagesOf(db, [id])
  const reached = stageOn(stages, dayOf(planting))
  return reached && reached.place >= (picking?.stage ?? stages.length - 1) ? finishedAt : null
}
