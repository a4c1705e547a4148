import { and, count, eq, inArray, isNull, type InferSelectModel } from 'drizzle-orm'
import { cropNamed } from '../../../src/features/standards/cropNames'
import type { Database } from '../../database'
import { products } from '../standards/tables'
import { knowledgeEntries, knowledgeMedicines, knowledgePlans, type Kind } from './tables'

export type KnowledgeEntry = InferSelectModel<typeof knowledgeEntries>

/** What is known of a crop, named by any of its names or by its id in the catalogue. */
export async function entriesOf(db: Database, crop: string | number, kind: Kind): Promise<KnowledgeEntry[]> {
  const whereCrop =
    typeof crop === 'number' ? eq(products.id, crop) : and(isNull(products.ownerId), eq(products.name, cropNamed(crop)))
  const rows = await db
    .select({ entry: knowledgeEntries })
    .from(knowledgeEntries)
    .innerJoin(products, eq(products.id, knowledgeEntries.productId))
    .where(and(whereCrop, eq(knowledgeEntries.kind, kind)))
    .orderBy(knowledgeEntries.id)
  return rows.map(({ entry }) => entry)
}

/** How much of each kind is known of a crop of the catalogue. A kind of which nothing is known is missing. */
export async function countEntries(db: Database, crop: number): Promise<Partial<Record<Kind, number>>> {
  const { kind, productId } = knowledgeEntries
  const counted = await db
    .select({ kind, entries: count() })
    .from(knowledgeEntries)
    .where(eq(productId, crop))
    .groupBy(kind)
  return Object.fromEntries(counted.map(({ kind, entries }) => [kind, entries]))
}

export const medicinesOf = (db: Database, ...entries: number[]) =>
  db
    .select()
    .from(knowledgeMedicines)
    .where(inArray(knowledgeMedicines.entryId, entries))
    .orderBy(knowledgeMedicines.id)

export const plansOf = (db: Database, ...entries: number[]) =>
  db.select().from(knowledgePlans).where(inArray(knowledgePlans.entryId, entries)).orderBy(knowledgePlans.id)
