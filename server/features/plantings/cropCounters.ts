import { and, eq, isNull } from 'drizzle-orm'
import type { PlantingCropCounters } from '../../../src/features/plantings/operations'
import type { Database } from '../../database'
import { countDue, today } from '../fieldwork/due'
import { farmTasks } from '../fieldwork/tables'
import { countEntries } from '../knowledge/entries'
import { plantings } from './tables'

type Planting = typeof plantings.$inferSelect

/** What there is to do and to know about a planting today. Prices and articles have no tables yet. */
export async function countersOf(db: Database, planting: Planting): Promise<PlantingCropCounters> {
  const known = planting.cropId ? await countEntries(db, planting.cropId) : {}
  const isOpenHere = and(eq(plantings.id, planting.id), isNull(farmTasks.signedOffAt))
  return {
    id: planting.cropId,
    taskNumber: await countDue(db, planting.userId, today(), 1, isOpenHere),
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
