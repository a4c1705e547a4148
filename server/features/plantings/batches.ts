import { and, count, eq } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { plantings } from './tables'

/** The number of somebody's next planting of a product. Deleted ones have kept theirs. */
export async function nextBatch(db: Database, userId: number, productId: number): Promise<number> {
  const isOfIt = and(eq(plantings.userId, userId), eq(plantings.productId, productId))
  const [found] = await db.select({ number: count() }).from(plantings).where(isOfIt)
  return found!.number + 1
}

/** Such as 番茄-20270101-02. */
export async function nameBatch(db: Database, userId: number, product: { id: number; name: string }): Promise<string> {
  const number = await nextBatch(db, userId, product.id)
  return [product.name, shanghai().format('YYYYMMDD'), String(number).padStart(2, '0')].join('-')
}
