/*
 * Plays a signed-in farmer who keeps crops, stages and standards of their own: taps go through the
 * pages, and the tables are then read directly to see what was stored. Each test opens its own
 * phone, on which `fails` and `answers` make one operation go wrong until `recovers` is called.
 * The last three build on rows that exist beforehand, such as product 1000001 with its one
 * standard.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../../../server/demo'
import { plantings } from '../../../../server/features/plantings/tables'
import { farmOperations, products, stages, standards } from '../../../../server/features/standards/tables'
import { dot } from '../../../../server/pictures/samples'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { createPersonalProduct, deleteStage } from './operations'

const list = '/pages/services/myplant/standard/standard'
const productPage = '/pages/services/myplant/standardFruit/standardFruit'
/**
 * Sorted by id, so that `at(-1)` is the crop with the highest id, the one just made, and the first
 * element the oldest.
 */
const ownCrops = () => db.select().from(products).where(eq(products.ownerId, demoUser.id)).orderBy(products.id)

test('a farmer makes a crop of their own, and its first stage begins by creating it', async () => {
  const phone = await openPhone({ at: list, signedIn: true })
  await phone.tap('添加作物')
  await phone.type('产品名称', '红颜草莓')
  await phone.type('学名', 'Fragaria')
  await phone.tap('添加周期')
  await phone.see('请上传产品头像')
  await phone.tap('添加照片')
  await phone.tap('从相册选择')
  await phone.pick('选择图片', dot)
  await phone.control('查看照片')

  // The form is complete by now, so this tap gets as far as the request. Its failure must leave
  // the count at 1 and the entries in place, since the next tap sends them without typing again.
  phone.fails(createPersonalProduct)
  await phone.tap('添加周期')
  await phone.see('网络连接失败')
  expect(await ownCrops()).toHaveLength(1)
  phone.recovers(createPersonalProduct)
  await phone.tap('添加周期')
  await phone.see('添加生命周期', '红颜草莓')
  // A crop typed in by hand has no `refId`; one taken from the catalogue keeps the id it came
  // from, as 番茄 does with 29 below.
  expect((await ownCrops()).at(-1)).toMatchObject({ name: '红颜草莓', scientificName: 'Fragaria', refId: null })
})

test('a crop of the catalogue becomes their own with all its stages', async () => {
  const phone = await openPhone({ at: '/pages/services/myplant/Standarddetails/Standarddetails', signedIn: true })
  await phone.tap(/选择云作物/)
  await phone.tap(/^番茄/)
  // The pattern checks order as well: 采收期 stands before 结果期, and that before 开花期. `[^]` also
  // matches line breaks.
  await phone.see('番茄', /采收期[^]+结果期[^]+开花期/)
  await phone.tap('保存')
  expect((await ownCrops()).at(-1)).toMatchObject({ name: '番茄', refId: 29 })
})

test('a new standard is stored before its first work, and from then on it is changed', async () => {
  const phone = await openPhone({ at: `${productPage}?prodcutId=1000001`, signedIn: true })
  const names = async () => {
    const theirs = await db.select().from(standards).where(eq(standards.productId, 1000001)).orderBy(standards.id)
    return theirs.map(({ name }) => name)
  }
  const [first] = await names()
  await phone.tap('添加标准')
  await phone.see('添加种植标准', '现蕾期')
  // Without a name nothing is stored and the page stays; the same tap works once the name is
  // typed.
  await phone.tap('+农事操作')
  await phone.see('请输入标准名称')
  await phone.type('标准名称', '春茬草莓')
  await phone.tap('+农事操作')
  await phone.isAt(/Published/)
  expect(await names()).toEqual([first, '春茬草莓'])

  await phone.tap('返回')
  await phone.see('修改种植标准')
  // After a restart the page must still know which standard it edits. Otherwise saving would add a
  // third name instead of replacing 春茬草莓.
  await phone.restart()
  await phone.see('修改种植标准')
  await phone.type('标准名称', '秋茬草莓')
  await phone.tap('保存')
  await phone.see('秋茬草莓')
  expect(await names()).toEqual([first, '秋茬草莓'])
})

test('work that is deleted leaves its standard', async () => {
  const phone = await openPhone({ at: '/pages/services/myplant/mystandardlist/mystandardlist', signedIn: true })
  await phone.tap(/^建国家草莓/)
  await phone.tap('缓苗期定植')
  await phone.tap('删除')
  await phone.see('是否要删除此农事操作')
  await phone.tap('确定')
  await phone.dontSee('定植')
  // Work of the same name in other standards has to survive, so a deletion by name would fail
  // here.
  expect(await db.$count(farmOperations, eq(farmOperations.name, '定植'))).toBeGreaterThan(0)
})

test('stages, standards and crops are deleted with what belongs to them, and plantings stay', async () => {
  const phone = await openPhone({ at: list, signedIn: true })
  await phone.tap(/^草莓 共有2类种植标准/)
  phone.answers(deleteStage, { code: 0, msg: '请稍后再试', result: '' })
  await phone.tap('删除缓苗期')
  await phone.tap('确定')
  await phone.see('请稍后再试', '缓苗期')
  phone.recovers(deleteStage)
  await phone.tap('删除缓苗期')
  await phone.tap('确定')
  await phone.see('删除成功')
  await phone.dontSee('缓苗期')

  // Read before the deletion, because the counts below need both ids afterwards.
  const [product] = await ownCrops()
  const [standard] = await db.select().from(standards).where(eq(standards.productId, product!.id))
  await phone.tap('返回')
  await phone.tap('管理草莓')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.dontSee('共有2类种植标准')
  expect(await db.$count(stages, eq(stages.productId, product!.id))).toBe(0)
  expect(await db.$count(farmOperations, eq(farmOperations.standardId, standard!.id))).toBe(0)
  // The planting still carries the crop's id, so deleting a crop must not cascade to plantings.
  expect(await db.$count(plantings, eq(plantings.productId, product!.id))).toBe(1)
})
