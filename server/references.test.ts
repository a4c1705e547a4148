/*
 * Spoils a filled database as outdated documents would have left it, runs `fillReferences` once
 * and expects everything to read as it did before. `readReferences` takes the snapshot on both
 * sides of that run. Ids count only in the tables to which other rows refer, since those must
 * survive a correction.
 */
import { eq, isNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../tests/harness/servers'
import { articles } from './features/home/tables'
import { knowledgeEntries, knowledgeMedicines, knowledgePlans } from './features/knowledge/tables'
import { cropClasses, farmOperations, products, stageRanges, stages, standards } from './features/standards/tables'
import { packages } from './features/wallet/tables'
import { fillReferences } from './references'

/** All that documents say and what users made of it, with the ids to which others refer. */
async function readReferences() {
  const referredTo = [cropClasses, products, stages, stageRanges, standards, knowledgeEntries, articles, packages]
  const withIds = await Promise.all(referredTo.map((table) => db.select().from(table).orderBy(table.id)))
  const others = [
    await db.select().from(farmOperations).orderBy(farmOperations.standardId, farmOperations.id),
    await db.select().from(knowledgeMedicines).orderBy(knowledgeMedicines.id),
    await db.select().from(knowledgePlans).orderBy(knowledgePlans.id),
  ]
  // `toEqual` passes over undefined properties, so these rows may come back under new ids, as long
  // as their content and their order stay the same.
  return [...withIds, ...others.map((rows) => rows.map((row) => ({ ...row, id: undefined })))]
}

test('a correction in a document reaches a filled database, and what users made stays as it is', async () => {
  const references = await readReferences()

  // As if the documents had said this until now
  const tomato = 29
  await db.update(cropClasses).set({ name: '旧类' })
  // Products with an owner are left alone here and must come through the fill unchanged.
  await db.update(products).set({ shelfLife: 1, classId: 9002 }).where(isNull(products.ownerId))
  await db.update(stages).set({ days: 1, position: 0 }).where(eq(stages.productId, tomato))
  // No document holds this stage, so the fill has to remove it, as it must the standard and the
  // disease added below.
  await db.insert(stages).values({ productId: tomato, name: '旧周期', days: 9, position: 9 })
  const [standard] = await db
    .update(standards)
    .set({ classNumber: 4 })
    .where(eq(standards.productId, tomato))
    .returning()
  await db.insert(standards).values({ productId: 2, name: '旧标准', classNumber: 1, environmentNumber: 1 })
  await db.update(farmOperations).set({ requirement: '旧要求' }).where(eq(farmOperations.standardId, standard!.id))
  const old = { brief: '', symptom: '', cause: '', control: '旧方法', etiology: '', picture: '' }
  await db.update(knowledgeEntries).set(old)
  await db.insert(knowledgeEntries).values({ ...old, productId: tomato, kind: 'disease', name: '旧病' })
  await db.delete(knowledgeMedicines)
  await db.update(articles).set({ title: '旧标题', text: '' })
  await db.update(packages).set({ price: 1 })

  await fillReferences(db)
  expect(await readReferences()).toEqual(references)
})
