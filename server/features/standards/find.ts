import { and, asc, eq, isNull, sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { products, standards } from './tables'

/** Finds the standards of the catalogue's crops; those that users wrote are their own. */
export async function findStandards({ db, matches, order, most, after }: Search) {
  const about = sql`${products.name} || ${standards.name}`
  return db
    .select({ id: standards.id, name: standards.name })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(and(isNull(products.ownerId), matches(about)))
    .orderBy(...order(about, asc(standards.id)))
    .limit(most)
    .offset(after)
}
