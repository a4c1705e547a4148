import { and, eq, or } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { copyWork } from './corrections'
import { findCrop } from './crops'
import { findOpenStandard } from './openStandard'
import { stagesOf } from './stages'
import { products, stageRanges, stages, standards } from './tables'

/** The user's own copy of a catalogue crop. */
export const findCopy = (db: Database, ownerId: number, cropId: number) =>
  own(db, ownerId, products).find(eq(products.refId, cropId))

/** A product of the user's own, by its id or that of the crop which it copies. */
export const findOwnProduct = (db: Database, ownerId: number, id: number) =>
  own(db, ownerId, products).find(or(eq(products.id, id), eq(products.refId, id)))

/** Gives a user a crop of the catalogue for their own, with its stages, which they may then change. */
export async function copyProduct(db: Database, ownerId: number, cropId: number, id?: number) {
  const { name, scientificName, picture, shelfLife } = await findCrop(db, cropId)
  const [copy] = await db
    .insert(products)
    .values({ ...(id && { id }), ownerId, refId: cropId, name, scientificName, picture, shelfLife })
    .onConflictDoNothing()
    .returning()
  if (!copy) throw new Refusal(2, '已经存在此参数')
  await copyStages(db, cropId, copy.id)
  return copy
}

async function copyStages(db: Database, from: number, to: number) {
  const life = await stagesOf(db, from)
  if (!life.length) return
  await db
    .insert(stages)
    .values(life.map(({ id: refId, name, days, position }) => ({ productId: to, refId, name, days, position })))
  const { factor, min, max } = stageRanges
  const ranges = await db
    .select({ stageId: stages.id, factor, min, max })
    .from(stages)
    .innerJoin(stageRanges, eq(stageRanges.stageId, stages.refId))
    .where(eq(stages.productId, to))
  await db.insert(stageRanges).values(ranges)
}

/**
 * Gives a user a standard of the catalogue for their own, under a name. Asked again, it gives the first copy,
 * whatever the user has made of it since.
 */
export async function copyStandard(db: Database, ownerId: number, standardId: number, name: string) {
  const { standard, product: crop } = await findOpenStandard(db, standardId)
  const product = (await findCopy(db, ownerId, crop.id)) ?? (await copyProduct(db, ownerId, crop.id))
  const whereCopy = and(eq(standards.productId, product.id), eq(standards.refId, standardId))
  const kept = await own(db, ownerId, standards).find(whereCopy)
  if (kept) return { product, standard: kept }

  const { classNumber, environmentNumber } = standard
  const freeName = await findFreeName(db, product.id, name || standard.name)
  const [copy] = await db
    .insert(standards)
    .values({ productId: product.id, refId: standardId, name: freeName, classNumber, environmentNumber })
    .returning()
  await copyWork(db, [copy!.id])
  return { product, standard: copy! }
}

/** The user may have given the name to a standard that they wrote themselves. */
async function findFreeName(db: Database, productId: number, name: string): Promise<string> {
  const theirs = await db.select().from(standards).where(eq(standards.productId, productId))
  let free = name
  for (let number = 2; theirs.some((standard) => standard.name === free); number++) free = `${name}（${number}）`
  return free
}
