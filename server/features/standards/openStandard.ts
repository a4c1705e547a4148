import { and, eq, isNull, or } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { notFound } from './notFound'
import { products, standards } from './tables'

/** A standard that is there for everybody or, where a user is named, one of their own. With it comes its product. */
export async function findOpenStandard(db: Database, id: number, userId?: number) {
  const whereForAll = isNull(products.ownerId)
  const [found] = await db
    .select({ standard: standards, product: products })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(and(eq(standards.id, id), userId ? or(whereForAll, eq(products.ownerId, userId)) : whereForAll))
  if (!found) throw new Refusal(0, notFound.standard)
  return found
}
