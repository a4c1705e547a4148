import { and, count, eq, gte, isNull, lte } from 'drizzle-orm'
import type { PlantingCropCounters } from '../../../src/features/plantings/operations'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { farmTasks } from '../fieldwork/tables'
import { countEntries } from '../knowledge/entries'
import { plantingStages, type plantings } from './tables'

type Planting = typeof plantings.$inferSelect

/** What there is to do and to know about a planting today. Prices and articles have no tables yet. */
export async function countersOf(db: Database, planting: Planting): Promise<PlantingCropCounters> {
  const known = planting.cropId ? await countEntries(db, planting.cropId) : {}
  return {
    id: planting.cropId,
    taskNumber: planting.finishedAt ? 0 : await countTasksToday(db, planting.id),
    price: 0,
    binghai: known.disease ?? 0,
    chonghai: known.pest ?? 0,
    stress: known.stress ?? 0,
    zhongmiao: known.variety ?? 0,
    yinanzazheng: known.case ?? 0,
    quesu: known.deficiency ?? 0,
    njCount: 0,
  }
}

async function countTasksToday(db: Database, plantingId: number): Promise<number> {
  const today = shanghai()
  const isToday = and(
    lte(farmTasks.startsAt, today.endOf('day').toDate()),
    gte(farmTasks.endsAt, today.startOf('day').toDate()),
  )
  const [counted] = await db
    .select({ tasks: count() })
    .from(farmTasks)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .where(and(eq(plantingStages.plantingId, plantingId), isNull(farmTasks.signedOffAt), isToday))
  return counted!.tasks
}
