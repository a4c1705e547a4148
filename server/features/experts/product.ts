import { and, eq, isNull, or } from 'drizzle-orm'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { shared } from '../../own'
import { products } from '../standards/tables'

/** A crop of the catalogue, or one that this user has added for themselves. */
export async function findProduct(db: Database, user: number | null, id: string) {
  const whereTheirs = or(isNull(products.ownerId), eq(products.ownerId, user ?? 0))
  const [product] = await shared(db)
    .select()
    .from(products)
    .where(and(eq(products.id, wholeNumber(id)), whereTheirs))
  if (!product) throw new Refusal(0, '没有找到这个作物')
  return product
}
