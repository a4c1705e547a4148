/*
 * Brings the stored knowledge in line with the library. Entries are written first, because
 * medicines and plans refer to their ids; these two are then deleted and written anew. Products
 * must already be there, as entries find their crop by its name.
 */
import { isNull } from 'drizzle-orm'
import type { Database } from '../../database'
import { keep, removeOthers } from '../../references'
import { products } from '../standards/tables'
import { allEntries } from './library'
import { readLabel, type Medicine } from './medicines'
import { knowledgeEntries, knowledgeMedicines, knowledgePlans } from './tables'

export async function fill(db: Database) {
  // Products with an owner are left out, or one of the same name could take the crop's place in
  // the map.
  const crops = await db.select({ id: products.id, name: products.name }).from(products).where(isNull(products.ownerId))
  const ids = new Map(crops.map((crop) => [crop.name, crop.id]))
  const documented = allEntries().map(({ crop, ...entry }) => ({ ...entry, productId: ids.get(crop)! }))
  const { productId, kind, name } = knowledgeEntries
  const kept = await keep(db, knowledgeEntries, [productId, kind, name], documented)
  await removeOthers(db, knowledgeEntries, kept)

  // Ids are matched by place, so `kept` must have the order of `documented`.
  const entries = documented.map((entry, place) => ({ ...entry, id: kept[place]!.id }))
  await db.delete(knowledgeMedicines)
  await db
    .insert(knowledgeMedicines)
    .values(
      entries.flatMap(({ id: entryId, medicines = {} }) =>
        Object.entries(medicines).map(([name, dosage]) => ({ entryId, ...readLabel(name as Medicine), dosage })),
      ),
    )
  await db.delete(knowledgePlans)
  await db
    .insert(knowledgePlans)
    .values(
      entries.flatMap(({ id: entryId, plans = {} }) =>
        Object.entries(plans).flatMap(([mode, details]) => details.map((detail) => ({ entryId, mode, detail }))),
      ),
    )
}
