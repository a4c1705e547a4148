import { and, eq, isNull } from 'drizzle-orm'
import { Refusal } from '../../answer'
import type { Database } from '../../database'
import { own } from '../../own'
import { stagesOf } from './stages'
import { farmOperations, products, stageRanges, stages, standards } from './tables'

/** The user's own copy of a catalogue crop. */
export const findCopy = (db: Database, ownerId: number, cropId: number) =>
  own(db, ownerId, products).find(eq(products.refId, cropId))

/** Gives a user a crop of the catalogue for their own, with its stages, which they may then change. */
export async function copyProduct(db: Database, ownerId: number, cropId: number, id?: number) {
  const [crop] = await db
    .select()
    .from(products)
    .where(and(eq(products.id, cropId), isNull(products.ownerId)))
  if (!crop) throw new Refusal(0, '没有找到这个作物')
  const { name, scientificName, picture, shelfLife } = crop
  const [copy] = await db
    .insert(products)
    .values({ ...(id && { id }), ownerId, refId: cropId, name, scientificName, picture, shelfLife })
    .onConflictDoNothing()
    .returning()
  if (!copy) throw new Refusal(2, '已经存在此参数')
  await copyStages(db, cropId, copy.id)
  return copy
}

/** Gives a copied crop those of its stages that it doesn't have, or no longer. */
async function copyStages(db: Database, from: number, to: number) {
  for (const { id, name, days, position } of await stagesOf(db, from)) {
    const [stage] = await db
      .insert(stages)
      .values({ productId: to, name, days, position })
      .onConflictDoNothing()
      .returning()
    if (!stage) continue
    const ranges = await db.select().from(stageRanges).where(eq(stageRanges.stageId, id))
    await db.insert(stageRanges).values(ranges.map(({ factor, min, max }) => ({ stageId: stage.id, factor, min, max })))
  }
}

/**
 * Gives a user a standard of the catalogue for their own, under a name. Asked again, it gives the first copy,
 * whatever the user has made of it since.
 */
export async function copyStandard(db: Database, ownerId: number, standardId: number, name: string) {
  const [found] = await db
    .select({ standard: standards, crop: products })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(and(eq(standards.id, standardId), isNull(products.ownerId)))
  if (!found) throw new Refusal(0, '没有找到这个种植标准')
  const { standard, crop } = found
  const product = (await findCopy(db, ownerId, crop.id)) ?? (await copyProduct(db, ownerId, crop.id))
  await copyStages(db, crop.id, product.id)

  const { classNumber, environmentNumber } = standard
  const [copy] = await db
    .insert(standards)
    .values({ productId: product.id, name: name || standard.name, classNumber, environmentNumber })
    .onConflictDoNothing()
    .returning()
  if (copy) await copyOperations(db, standardId, copy)
  return { product, standard: copy ?? (await findStandard(db, product.id, name || standard.name)) }
}

async function findStandard(db: Database, productId: number, name: string) {
  const [standard] = await db
    .select()
    .from(standards)
    .where(and(eq(standards.productId, productId), eq(standards.name, name)))
  return standard!
}

/** A copied stage is known by its name. */
async function copyOperations(db: Database, from: number, to: typeof standards.$inferSelect) {
  const stageIds = new Map((await stagesOf(db, to.productId)).map(({ name, id }) => [name, id]))
  const operations = await db
    .select({ operation: farmOperations, stage: stages.name })
    .from(farmOperations)
    .innerJoin(stages, eq(stages.id, farmOperations.stageId))
    .where(eq(farmOperations.standardId, from))
    .orderBy(farmOperations.id)
  const copies = operations.map(({ operation, stage }) => {
    return { ...operation, id: undefined, standardId: to.id, stageId: stageIds.get(stage)! }
  })
  if (copies.length) await db.insert(farmOperations).values(copies)
}
