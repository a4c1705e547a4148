import { and, count, eq } from 'drizzle-orm'
import { batchName } from '../../../src/features/plantings/creation/batchName'
import type { Database } from '../../database'
import { cropIdOf } from '../standards/crops'
import { products } from '../standards/tables'
import { plantings } from './tables'

/**
 * The number of a user's next planting of a product. Their own copy of a crop is called like the crop, so both are
 * counted together. Deleted plantings have kept their numbers.
 */
export async function nextBatch(db: Database, userId: number, productId: number): Promise<number> {
  const [product] = await db.select().from(products).where(eq(products.id, productId))
  const cropId = product && cropIdOf(product)
  const whereProduct = cropId ? eq(plantings.cropId, cropId) : eq(plantings.productId, productId)
  const [found] = await db
    .select({ number: count() })
    .from(plantings)
    .where(and(eq(plantings.userId, userId), whereProduct))
  return found!.number + 1
}

export const nameBatch = async (
  db: Database,
  userId: number,
  product: { id: number; name: string },
  startsOn?: string,
) => batchName(product.name, await nextBatch(db, userId, product.id), startsOn)
