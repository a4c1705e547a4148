/*
 * Edits the stages and the work of a farmer's own crop through the phone harness. Each test first
 * takes a stage from the database, because its id, name or days go into the page's address or the
 * expectations. Where something is saved, the tables are read afterwards, so that the stored
 * values count and not just the message on the screen.
 */
import { and, eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { farmOperations, stageRanges, stages, standards } from '../../../../server/features/standards/tables'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { uploadImage } from '@/components/upload/operations'

/** The demo farmer's own strawberries. */
const productid = 1000001
const crop = `productid=${productid}&name=草莓`

/**
 * Finds the stage by crop and name, as its id is given by the database. It is read anew in each
 * test because stored days can change: one test sets them to 33. Without such a stage the callers
 * fail at once, when they take it apart.
 */
async function ownStage() {
  const [stage] = await db
    .select()
    .from(stages)
    .where(and(eq(stages.productId, productid), eq(stages.name, '缓苗期')))
  return stage!
}

test('a farmer writes down what their crop wants in a stage, and every factor is kept', async () => {
  const { id, days } = await ownStage()
  const phone = await openPhone({ at: `/pages/plant/plantWizard/Thelifecycle?state=${id}&${crop}`, signedIn: true })
  expect(await phone.control('周期天数')).toHaveProperty('value', String(days))
  await phone.type('二氧化碳最高', '650')
  await phone.type('土壤EC值最低', '')
  await phone.tap('修改')
  // A range with only one of its bounds is refused. Emptying both is allowed, as a later test
  // shows.
  await phone.see('请检查温度要求')
  await phone.type('土壤EC值最低', '0.4')
  await phone.tap('修改')
  await phone.see('已保存')

  const ranges = await db.select().from(stageRanges).where(eq(stageRanges.stageId, id))
  const rangeOf = (name: string) => ranges.find(({ factor }) => factor === name)
  // Only the maximum was typed; the minimum of 400 must come through the saving unchanged.
  expect(rangeOf('二氧化碳')).toMatchObject({ min: 400, max: 650 })
  expect(rangeOf('土壤EC值')!.min).toBeCloseTo(0.4)
})

test('a reload keeps what was typed of a stage, and shows it anew as long as nothing was', async () => {
  const { id, days } = await ownStage()
  const phone = await openPhone({ at: `/pages/plant/plantWizard/Thelifecycle?state=${id}&${crop}`, signedIn: true })
  const daysField = async () => ((await phone.control('周期天数')) as HTMLInputElement).value
  expect(await daysField()).toBe(String(days))
  // Changes the stage behind the open page. With nothing typed, the restart shows the stored 33;
  // once 34 is typed, the next restart keeps that over the stored value.
  await db.update(stages).set({ days: 33 }).where(eq(stages.id, id))
  await phone.restart()
  expect(await daysField()).toBe('33')
  await phone.type('周期天数', '34')
  await phone.restart()
  expect(await daysField()).toBe('34')
})

test("among one's own crops each range is explained, and can be taken out", async () => {
  const { id, name } = await ownStage()
  const at = `/pages/services/myplant/Thelifecycle/Thelifecycle?state=${id}&${crop}`
  const phone = await openPhone({ at, signedIn: true })
  await phone.tap('空气温度说明')
  await phone.see(new RegExp(`当前草莓作物在${name}阶段,需要的是适宜空气温度为\\d+-\\d+,仅用于参考`))
  await phone.tap('确定')
  await phone.type('空气温度最低', '')
  await phone.type('空气温度最高', '')
  await phone.tap('空气温度说明')
  await phone.see('还没有设置适宜的空气温度')
  await phone.tap('确定')
  await phone.tap('修改')
  await phone.see('已保存')
  const ranges = await db.select().from(stageRanges).where(eq(stageRanges.stageId, id))
  // A range that was taken out stays as a row with both bounds at 0 and isn't deleted.
  expect(ranges.find(({ factor }) => factor === '空气温度')).toMatchObject({ min: 0, max: 0 })
})

test('a stage whose name the crop has already is refused, and the form stays as typed', async () => {
  const { name } = await ownStage()
  const phone = await openPhone({ at: `/pages/plant/plantWizard/Thelifecycle?state=add&${crop}`, signedIn: true })
  await phone.type('周期名称', name)
  await phone.type('周期天数', '5')
  await phone.type('周期顺序', '9')
  await phone.tap('添加')
  await phone.see('已经有这个名称的周期了')
  // The refusal must not empty the form, so that the farmer only has to correct the name.
  expect(await phone.control('周期名称')).toHaveProperty('value', name)
})

test('work is added with a photo, its category and its icon', async () => {
  const { id } = await ownStage()
  const [standard] = await db.select().from(standards).where(eq(standards.productId, productid))
  const query = `product=${productid}&biaozhunid=${standard!.id}&lifiid=${id}&name=草莓`
  const phone = await openPhone({ at: `/pages/plant/plantWizard/Published?${query}`, signedIn: true })
  await phone.tap('保存并返回')
  await phone.see('农事操作不能为空')
  await phone.tap(/^农事操作 ?未选择/)
  await phone.tap('熏棚')
  await phone.type('开始天数', '3')
  await phone.type('结束天数', '3')
  await phone.type('农事周期', '0')
  await phone.type('操作工时', '1.5')
  await phone.type('投入品', '百菌清烟剂')
  await phone.type('农事要求', '傍晚点燃，闭棚一夜')

  const photo = `/${'0b'.repeat(16)}.jpg`
  // Set before the picture is picked, since the upload gets this answer. The file's content thus
  // doesn't matter, and the path must turn up in the stored row.
  phone.answers(uploadImage, { code: 1, msg: '', result: { result: photo } })
  await phone.tap('添加照片')
  await phone.tap('从相册选择')
  await phone.pick('选择图片', new File(['photo'], 'smoke.jpg', { type: 'image/jpeg' }))
  // Waits until the photo can be viewed; saving earlier could leave it out.
  await phone.control('查看照片')
  await phone.tap('保存并返回')
  await phone.see('添加成功')
  const [added] = await db
    .select()
    .from(farmOperations)
    .where(and(eq(farmOperations.standardId, standard!.id), eq(farmOperations.name, '熏棚')))
  // Category and icon were never typed: they come with the choice of 熏棚. The hours were typed as
  // text and are stored as the number 1.5.
  expect(added).toMatchObject({ category: '植保', icon: '/task/spraying.png', hours: 1.5, photos: photo })
})
