import { count, desc, eq, sql } from 'drizzle-orm'
import type { CommonCrop } from '../../../src/features/plantings/creation/operations'
import type { Database } from '../../database'
import { own } from '../../own'
import { products } from '../standards/tables'
import { plantings } from './tables'

/**
 * What a user plants most often, each crop once: as their own copy of it, or as the catalogue's crop where they have
 * none, or no longer. A crop that they made by hand and deleted can't be planted any more.
 */
export async function listCommonCrops(db: Database, user: number): Promise<CommonCrop[]> {
  const { productId, cropId, cropName, picture } = plantings
  const crop = sql<number>`coalesce(max(${products.id}), max(${cropId}))`
  return own(db, user, plantings)
    .select({ plant_id: crop, plant_name: sql<string>`max(${cropName})`, img: sql<string>`max(${picture})` })
    .leftJoin(products, eq(products.id, productId))
    .groupBy(sql`coalesce(${cropId}, ${productId})`)
    .having(sql`${crop} is not null`)
    .orderBy(desc(count()), crop)
}
