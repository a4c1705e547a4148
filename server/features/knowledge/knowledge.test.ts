import { isNotNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { nineCrops } from '@/features/standards/nineCrops'
import { fillReferences } from '../../references'
import { loadTable } from '../../pictures/table'
import { cameraAlerts } from '../cameras/tables'
import { products } from '../standards/tables'
import { entriesOf, medicinesOf, plansOf } from './entries'
import { kinds, knowledgeEntries, knowledgeMedicines } from './tables'

test('each of the nine crops has the diseases that its tile promises, and two entries of every other kind', async () => {
  for (const { name: crop, id, diseases } of nineCrops) {
    for (const kind of kinds) {
      const entries = await entriesOf(db, id, kind)
      expect(entries.length, `${crop} ${kind}`).toBe(kind === 'disease' ? diseases : 2)
      // Recognition answers with a list of names and scores, and the app takes these signs out of it.
      for (const { name } of entries) expect(name).toMatch(/^[^:#%gy\s]+$/)
    }
  }
})

test('whatever crop somebody picks, its commonest diseases and pest are known, and every entry has its picture', async () => {
  const drawings = await loadTable()
  for (const { id, name } of await db.select().from(products).where(isNotNull(products.classId))) {
    expect((await entriesOf(db, id, 'disease')).length, name).toBeGreaterThan(1)
    expect((await entriesOf(db, id, 'pest')).length, name).toBeGreaterThan(0)
  }
  for (const { picture } of await db.select().from(knowledgeEntries)) expect(drawings.has(picture), picture).toBe(true)
})

test('knowledge is found by any name of a crop, and what helps comes with it', async () => {
  const [blight] = await entriesOf(db, '西红柿', 'disease')
  expect(blight).toMatchObject({ name: '早疫病', productId: 29 })
  expect((await medicinesOf(db, blight!.id))[0]).toMatchObject({
    contents: '250克/升',
    activeIngredient: '嘧菌酯',
    dosageForm: '悬浮剂',
    toxicity: '低毒',
  })
  for (const kind of ['soil', 'stress', 'deficiency'] as const) {
    for (const { id, name } of await entriesOf(db, '梨树', kind)) expect(await plansOf(db, id), name).not.toEqual([])
  }
})

test('every medicine has a label that splits into its parts', async () => {
  for (const medicine of await db.select().from(knowledgeMedicines)) {
    expect(medicine.contents).toMatch(/^\d.*(%|\/升|\/克|\/毫[克升])$/)
    expect(medicine.activeIngredient).not.toMatch(/\d|悬浮剂$/)
    expect(medicine.dosageForm).not.toBe('')
  }
})

test('what cameras warn of can be looked up', async () => {
  const alerts = await db.select().from(cameraAlerts)
  for (const { name, isStranger } of alerts) {
    if (isStranger) continue
    const crop = nineCrops.find((one) => name.startsWith(one.name))!.name
    expect((await entriesOf(db, crop, 'disease')).map((disease) => crop + disease.name)).toContain(name)
  }
})

test('a database from before there was any knowledge gets it at the next start', async () => {
  const before = await db.$count(knowledgeEntries)
  await db.delete(knowledgeEntries)
  await fillReferences(db)
  expect(await db.$count(knowledgeEntries)).toBe(before)
  await fillReferences(db)
  expect(await db.$count(knowledgeEntries)).toBe(before)
})
