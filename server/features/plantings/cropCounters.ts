/*
 * Gathers what is shown beside one planting: its open tasks, the price and the knowledge about its
 * crop, and the town of its plot. The lookups run one after another, and a number that isn't found
 * becomes 0.
 */
import { and, eq, isNull } from 'drizzle-orm'
import type { PlantingCropCounters } from '../../../src/features/plantings/operations'
import type { Database } from '../../database'
import { own } from '../../own'
import { townOf } from '../../person'
import { countDue, today } from './due'
import { farmTasks } from '../fieldwork/tables'
import { articles } from '../home/tables'
import { countEntries } from '../knowledge/entries'
import { monthOf } from '../market/quotes'
import { products } from '../standards/tables'
import { plantings, plots } from './tables'

type Planting = typeof plantings.$inferSelect

/** What there is to do and to know about a planting today. */
export async function countersOf(db: Database, planting: Planting): Promise<PlantingCropCounters> {
  // Nothing is known of a crop that the user named by hand.
  const crop = planting.cropId ?? 0
  const known = await countEntries(db, crop)
  const plot = await own(db, planting.userId, plots).find(eq(plots.id, planting.plotId))
  const month = await monthOf(db, eq(products.id, crop))
  const whereGuidance = and(eq(articles.channel, 'technical'), eq(articles.productId, crop))
  // countDue by itself counts signed-off work too, so this leaves it out. The condition on
  // plantings.id works there because countDue already joins that table.
  const whereOpenHere = and(eq(plantings.id, planting.id), isNull(farmTasks.signedOffAt))
  // The id stays null for a crop named by hand; the 0 above serves the lookups alone.
  return {
    id: planting.cropId,
    taskNumber: await countDue(db, planting.userId, today(), 1, whereOpenHere),
    price: month?.average ?? 0,
    town: townOf(plot?.address ?? ''),
    binghai: known.disease ?? 0,
    chonghai: known.pest ?? 0,
    stress: known.stress ?? 0,
    zhongmiao: known.variety ?? 0,
    yinanzazheng: known.case ?? 0,
    quesu: known.deficiency ?? 0,
    njCount: await db.$count(articles, whereGuidance),
  }
}
