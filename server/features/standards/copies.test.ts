/*
 * Tests what happens when a farmer copies a standard that is there for everybody, and how the copy
 * then counts beside its model. The first tests call the copying functions directly and look into
 * the tables; later ones also ask through the app's operations, for which the demo farmer has to
 * be signed in first. Most of them change rows between two copies to see what the second one
 * leaves alone.
 */
import { and, eq, like } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer, newIdempotencyKey } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { listCommonCrops } from '../plantings/commonCrops'
import { createPlanting } from '../plantings/createPlanting'
import { copyProduct, copyStandard } from './copies'
import { stagesOf } from './stages'
import { farmOperations, products, stages, standards } from './tables'
import {
  addFarmOperation,
  deleteFarmOperation,
  updateFarmOperation,
  updateStage,
} from '@/features/standards/editing/operations'
import { nineCrops } from '@/features/standards/nineCrops'
import { checkStandardNameTaken, findPersonalCopyOfProduct, listCloudStandards } from '@/features/standards/operations'
import { ask, fetchBare } from '@/shell/ask'

const farmer = 100001

async function cloudStandards(crop: string) {
  const { id } = nineCrops.find(({ name }) => name === crop)!
  // Sorted by id, so that taking the first as green and the second as organic gives the same rows
  // each time.
  return db.select().from(standards).where(eq(standards.productId, id)).orderBy(standards.id)
}

test('whoever plants by a standard for everybody keeps their own crop as they have made it', async () => {
  const [green, organic] = await cloudStandards('辣椒')
  const { product, standard } = await copyStandard(db, farmer, green!.id, '')
  const life = await stagesOf(db, product.id)
  const [first, second] = life
  // The farmer's own changes: one stage renamed, one removed, and the standard renamed. None of
  // them may be undone by copying again.
  await db.update(stages).set({ name: '盛果期' }).where(eq(stages.id, first!.id))
  await db.delete(stages).where(eq(stages.id, second!.id))
  await db.update(standards).set({ name: '我家辣椒' }).where(eq(standards.id, standard.id))

  // Copying the same model twice returns the copy that exists, under its new name.
  const again = await copyStandard(db, farmer, green!.id, '')
  expect(again.standard).toMatchObject({ id: standard.id, name: '我家辣椒' })
  const other = await copyStandard(db, farmer, organic!.id, '')
  // The second standard shares the stages of the product already copied: the renamed one comes
  // first, the deleted one is not brought back, and the rest follow from the third on.
  expect((await stagesOf(db, product.id)).map(({ name }) => name)).toEqual([
    '盛果期',
    ...life.slice(2).map(({ name }) => name),
  ])
  const workOf = (standardId: number, stageId: number) =>
    db.$count(farmOperations, and(eq(farmOperations.standardId, standardId), eq(farmOperations.stageId, stageId)))
  // A copied stage keeps the id of its model in `refId`, which lets the work in both be counted
  // against each other. The next line rules out that the two are equal only because both are 0.
  expect(await workOf(other.standard.id, first!.id)).toBe(await workOf(organic!.id, first!.refId!))
  expect(await workOf(other.standard.id, first!.id)).toBeGreaterThan(0)
})

test('a copy puts no work beyond a stage that its farmer has made shorter', async () => {
  const [green, organic] = await cloudStandards('番茄')
  const { product, standard } = await copyStandard(db, farmer, green!.id, '')
  const [first] = await stagesOf(db, product.id)
  // Without its work, the stage can be cut to 3 days with nothing lying beyond them.
  await db.delete(farmOperations).where(eq(farmOperations.standardId, standard.id))
  await db.update(stages).set({ days: 3 }).where(eq(stages.id, first!.id))
  await copyStandard(db, farmer, organic!.id, '')
  // `first` was read before the cut, so being equal means that the second copy has set the days
  // back from 3 to their former number.
  expect((await stagesOf(db, product.id))[0]).toEqual(first)
})

test('a copy takes no name that its farmer has given away', async () => {
  const [model] = await cloudStandards('葡萄')
  const { id: productId } = await copyProduct(db, farmer, model!.productId)
  // A standard made by hand takes the model's name before the copy is made, which therefore gets
  // （2） added.
  await db.insert(standards).values({ productId, name: model!.name, classNumber: 1, environmentNumber: 1 })
  const { standard } = await copyStandard(db, farmer, model!.id, '')
  expect(standard.name).toBe(`${model!.name}（2）`)
  // Work in it shows that this is a real copy and not the empty standard from above.
  expect(await db.$count(farmOperations, eq(farmOperations.standardId, standard.id))).toBeGreaterThan(0)
})

test("one's own copy and the crop itself are one crop: in names of plantings, in lists, among standards", async () => {
  const [model] = await cloudStandards('西瓜')
  const { product, standard } = await copyStandard(db, farmer, model!.id, '')
  const plant = (standardId: number) =>
    createPlanting(db, { userId: farmer, plotId: 106, plantedArea: 1, startsOn: '2027-01-01', standardId })
  // The order matters: planting by the model takes 01, and planting by the farmer's copy goes on
  // with 02 instead of starting anew.
  expect((await plant(model!.id)).batchName).toMatch(/-01$/)
  expect((await plant(standard.id)).batchName).toMatch(/-02$/)

  const melons = async () => (await listCommonCrops(db, farmer)).filter(({ plant_name }) => plant_name === '西瓜')
  // Matching against an array also checks its length, so the crop is listed once, as the farmer's
  // copy.
  expect(await melons()).toMatchObject([{ plant_id: product.id }])
  await askAsDemoFarmer()
  const { productStandard } = await fetchBare(listCloudStandards, { product_id: product.id })
  expect(productStandard).toHaveLength((await cloudStandards('西瓜')).length)

  await db.delete(products).where(eq(products.id, product.id))
  // With the copy gone, the list falls back to the crop for everybody.
  expect(await melons()).toMatchObject([{ plant_id: model!.productId }])
})

test('work is on days that exist, and an id that is none is refused', async () => {
  await askAsDemoFarmer()
  const [standard] = await db.select().from(standards).where(like(standards.name, '建国家草莓%'))
  const [work] = await db.select().from(farmOperations).where(eq(farmOperations.standardId, standard!.id))
  const [stage] = await db.select().from(stages).where(eq(stages.id, work!.stageId))
  const fields = {
    type: '农艺',
    opion: '滴灌',
    start: 3,
    end: 20,
    cycle: 5,
    hours: 1,
    thumb: '',
    machine: '滴灌系统',
    trp: '无',
    ask: '每亩 3 方水',
    productid: standard!.productId,
  }
  // `days` is spread last and replaces the defaults, so a change of `start` to 0 still sends 20 as
  // the end.
  const change = async (days: object) => (await ask(updateFarmOperation, { ...fields, rid: work!.id, ...days })).data
  expect(await change({ start: 0 })).toMatchObject({ code: 0, msg: '开始天数从第1天算起' })
  expect(await change({ start: 9, end: 8 })).toMatchObject({ code: 0, msg: '结束天数不能早于开始天数' })
  expect(await change({ end: 300 })).toMatchObject({ code: 0, msg: `${stage!.name}只有${stage!.days}天` })
  expect(await change({ end: 15, machine: '', thumb: '' })).toMatchObject({ code: 1 })
  const [changed] = await db.select().from(farmOperations).where(eq(farmOperations.id, work!.id))
  // An empty machine is stored as 无, while empty photos stay empty.
  expect(changed).toMatchObject({ endDay: 15, machine: '无', photos: '' })

  expect(await change({ end: 15, ask: '水'.repeat(201) })).toMatchObject({ code: 0, msg: '农事要求最多200个字' })
  const stageFields = { lifeid: stage!.id, type: 1, productid: fields.productid, name: stage!.name, sort: 1 } as const
  const { data: tooLong } = await ask(updateStage, { ...stageFields, day: 1001 })
  expect(tooLong).toMatchObject({ code: 0, msg: '一个周期最多1000天' })
  // The work changed above ends on day 15, so 14 days are one too few, and the refusal names the
  // work that is in the way.
  const { data: tooShort } = await ask(updateStage, { ...stageFields, day: 14 })
  expect(tooShort.msg).toMatch(/^14天放不下这些农事，请先修改：.*滴灌（到第\d+天）/)
  const [kept] = await db.select().from(stages).where(eq(stages.id, stage!.id))
  // Neither of the refused changes has touched the stage.
  expect(kept).toEqual(stage)

  const added = { ...fields, lifeid: 'abc', standardid: standard!.id }
  expect((await ask(addFarmOperation, added, newIdempotencyKey())).data.code).toBe(0)
  // An undefined id lets the database give each of the 100 rows its own; with the work already
  // there, the standard is then past the limit.
  await db.insert(farmOperations).values(Array.from({ length: 100 }, () => ({ ...work!, id: undefined })))
  const oneMore = await ask(addFarmOperation, { ...added, end: 15, lifeid: work!.stageId }, newIdempotencyKey())
  expect(oneMore.data).toMatchObject({ code: 0, msg: '一个标准最多100项农事' })
  expect(
    (await ask(deleteFarmOperation, { rid: 'abc', productid: fields.productid }, newIdempotencyKey())).data.code,
  ).toBe(0)
})

test('a name is taken where the user has a standard of it for the crop or for their copy', async () => {
  await askAsDemoFarmer()
  const strawberries = nineCrops.find(({ name }) => name === '草莓')!.id
  const copy = (await ask(findPersonalCopyOfProduct, { productid: strawberries })).data.result
  expect(copy).toBe(1000001)
  const isTaken = async (name: string, productid: number) =>
    (await ask(checkStandardNameTaken, { name, productid, type: 0 })).data.result
  // Asking with the crop's id or with that of the farmer's copy must give the same answer.
  expect(await isTaken('建国家草莓，绿色，日光温室', strawberries)).toBe(1)
  expect(await isTaken('建国家草莓，绿色，日光温室', 1000001)).toBe(1)
  expect(await isTaken('草莓，绿色，日光温室', strawberries)).toBe(0)
})
