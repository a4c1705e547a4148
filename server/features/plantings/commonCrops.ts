import { count, desc } from 'drizzle-orm'
import type { CommonCrop } from '../../../src/features/standards/operations'
import type { Database } from '../../database'
import { own } from '../../own'
import { plantings } from './tables'

/** What a user plants most often. */
export async function listCommonCrops(db: Database, user: number): Promise<CommonCrop[]> {
  const { productId, cropName, picture } = plantings
  const times = count()
  const crops = await own(db, user, plantings)
    .select({ plant_id: productId, plant_name: cropName, img: picture })
    .groupBy(productId, cropName, picture)
    .orderBy(desc(times), productId)
  return crops
}
