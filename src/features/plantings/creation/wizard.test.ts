/*
 * Walks through the planting wizard on a phone, from crop to plot to standard to preview, against
 * test servers and their database. What the farmer sees is checked on the screen, what was planted
 * in the tables. The tests share one database: before each of them all plantings are marked as
 * finished, but other changes stay, so a test that alters a plot or a season puts it back itself.
 * Several tests cut the way short by a reload, a step back or a lost reply, and then count the
 * plantings.
 */
import { eq, inArray } from 'drizzle-orm'
import { beforeEach, expect, test } from 'vitest'
import { loadPersonalStandard } from '@/features/standards/operations'
import { farmTasks } from '../../../../server/features/fieldwork/tables'
import { plantings, plantingStages, plots } from '../../../../server/features/plantings/tables'
import { standards } from '../../../../server/features/standards/tables'
import { eventually, openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { loadPlantingSchedule } from '../operations'
import { createPlanting } from './operations'
import { shanghai } from '@/shell/dates'

const wizard = '/pages/plant/plantWizard/plantWizard'

/** All is harvested, and there is room on every plot. */
beforeEach(() => db.update(plantings).set({ finishedAt: new Date() }))

/**
 * The highest id is the newest planting. Call it after the success message, or it returns an older
 * one.
 */
async function latestPlanting() {
  const all = await db.select().from(plantings).orderBy(plantings.id)
  return all.at(-1)!
}

/** Plants a crop that the farmer has planted before, on the first plot, and stops before the last tap. */
async function plantAs(phone: Awaited<ReturnType<typeof openPhone>>, crop: string) {
  await phone.tap(crop)
  // Two steps in a row have a button 下一步. Waiting for each step's own text keeps the second tap
  // from hitting the button of the step before.
  await phone.see('选择地块')
  await phone.tap('下一步')
  await phone.see('云端标准')
  await phone.tap('下一步')
  await phone.see('标准预览')
}

test('a farmer plants tomatoes by a standard for everybody, and has a plan for every day', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('番茄')
  await phone.tap('2号草莓棚')
  await phone.tap('下一步')
  await phone.tap('番茄，有机，日光温室')
  await phone.tap('下一步')
  await phone.see('标准预览', '种植面积\n2亩', '缓苗期', '熊蜂')
  await phone.tap('提交')
  await phone.see('恭喜种植创建成功')

  const planting = await latestPlanting()
  expect(planting).toMatchObject({ cropName: '番茄', plotName: '2号草莓棚', plantedArea: 2, productId: 29 })
  const stages = await db.select().from(plantingStages).where(eq(plantingStages.plantingId, planting.id))
  const ids = stages.map(({ id }) => id)
  // Tasks hang on stages and not on the planting itself, so the stages' ids have to be collected
  // first.
  expect(await db.$count(farmTasks, inArray(farmTasks.stageId, ids))).toBeGreaterThan(40)
  // It's among the farmer's own from now on.
  expect(await db.$count(standards, eq(standards.name, '番茄，有机，日光温室'))).toBe(2)
})

test('the crop picker leads on to the plots, and names the batch', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap(/^种植作物/)
  await phone.see('选择作物\n常用')
  await phone.tap('水果')
  await phone.tap('葡萄')
  await phone.see('选择地块')
  // The date depends on the day of the test, so the pattern asks for eight digits; the 1 for a
  // first planting of grapes is padded to 01.
  expect(await phone.control('批次名')).toHaveProperty('value', expect.stringMatching(/^葡萄-\d{8}-01$/))
})

test('a reload leaves the farmer at their step, with what they typed', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('番茄')
  await phone.tap('2号草莓棚')
  await phone.type('批次名', '早春番茄')
  await phone.restart()
  expect(await phone.control('批次名')).toHaveProperty('value', '早春番茄')
  await phone.tap('下一步')
  await phone.see('番茄，绿色，日光温室')
  await phone.tap('下一步')
  await phone.see('标准预览', '种植面积\n2亩')
  await phone.tap('提交')
  await phone.see('恭喜种植创建成功')
  expect(await latestPlanting()).toMatchObject({ batchName: '早春番茄', plotName: '2号草莓棚' })
})

test('a plot that was corrected on the way is planted as it is now', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('番茄')
  await phone.see(/种植面积\(亩\)\s*3亩/)
  await phone.tap('创建地块')
  await phone.see('地块管理')
  // The change goes straight to the database while the page for plots is open. The wizard can show
  // 5 afterwards if it asks for the plots again on return.
  await db.update(plots).set({ area: 5 }).where(eq(plots.id, 101))
  await phone.tap('返回')
  await phone.see(/种植面积\(亩\)\s*5亩/)
  await db.update(plots).set({ area: 3 }).where(eq(plots.id, 101))
})

test('a plot offers what is free, and other crops between those that fill it', async () => {
  // 1.5 of the plot's 3 mu are taken, so `usualArea` offers the 1.5 that are free.
  await db.update(plantings).set({ finishedAt: null, plantedArea: 1.5 }).where(eq(plantings.id, 101))
  // This planting fills its plot of 2 mu. With 0 free, `usualArea` falls back to the whole plot,
  // hence another 2 mu between the strawberries.
  await db.update(plantings).set({ finishedAt: null }).where(eq(plantings.id, 102))
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('番茄')
  await phone.see(/种植面积\(亩\)\s*1.5亩/)
  await phone.tap('2号草莓棚')
  await phone.see('2号草莓棚上正种着草莓2亩，再种2亩就是套种')
  await phone.tap('下一步')
  await phone.see('云端标准')
  await phone.tap('下一步')
  await phone.see('标准预览', /定植\s*已经定植的，把种植时间往前选\d+天\s*\d+月\d+日/)
  await phone.tap('提交')
  await phone.see('恭喜种植创建成功')
  expect(await latestPlanting()).toMatchObject({ plotName: '2号草莓棚', plantedArea: 2 })
})

test('the standard that a farmer has just written is the chosen one', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('草莓')
  await phone.see('选择地块')
  await phone.tap('下一步')
  await phone.tap('个人标准')
  await phone.tap('+ 去添加')
  await phone.type('标准名称', '二茬草莓')
  await phone.tap('保存')
  await phone.see('二茬草莓')
  await phone.tap('下一步')
  await phone.see('标准预览', /标准名称\s*二茬草莓/)
})

test('a plot that was added on the way is the chosen one', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await phone.tap('番茄')
  await phone.tap('创建地块')
  await phone.type('地块名', '南坡新棚')
  await phone.type('地块面积', '4')
  await phone.type('地块位置', '寿光市洛城街道')
  await phone.tap('添加')
  await phone.see(/种植面积\(亩\)\s*4亩/)
  // The new plot's 4 mu already show in the area; this makes sure that its button is marked as
  // chosen, too.
  expect((await phone.control('南坡新棚')).getAttribute('aria-pressed')).toBe('true')
})

test('what is grown in one season says so before it is planted in another', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  // A season that begins in 60 days and ends in 80 leaves today outside, on whatever day the test
  // runs.
  const season = `${shanghai().add(60, 'day').format('M月D日')}到${shanghai().add(80, 'day').format('M月D日')}`
  const whereCucumbers = eq(standards.name, '黄瓜，绿色，日光温室')
  await db.update(standards).set({ season }).where(whereCucumbers)
  const before = await db.$count(plantings)
  await plantAs(phone, '黄瓜')
  await phone.see(`开始时间\n${season}`)
  await phone.tap('提交')
  await phone.see(`黄瓜要在${season}开始种植`)
  await phone.tap('取消')
  // A planting that was sent by mistake would take a moment to reach the table, so the count waits
  // until the phone has settled.
  await phone.rest()
  expect(await db.$count(plantings)).toBe(before)
  await phone.tap('提交')
  await phone.tap('仍要种植')
  await phone.see('恭喜种植创建成功')
  // Later tests submit cucumbers by this standard and don't expect the question about the season.
  await db.update(standards).set({ season: '' }).where(whereCucumbers)
})

test('whoever changes a standard plants by their own copy of it, and everybody else keeps theirs', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await plantAs(phone, '黄瓜')
  await phone.tap('编辑')
  await phone.tap('伸蔓期覆地膜')
  await phone.tap('删除')
  await phone.see('是否要删除此农事操作', '覆地膜')
  await phone.tap('确定')
  await phone.dontSee('覆地膜')
  await phone.type('标准名称', '')
  await phone.tap('使用编辑后的标准提交')
  await phone.see('标准名称不能为空')
  await phone.type('标准名称', '我家黄瓜')
  // Neither the deleted task nor the new name has been submitted yet, so both have to outlive the
  // reload.
  await phone.restart()
  await phone.tap('使用编辑后的标准提交')
  await phone.see('恭喜种植创建成功')

  const planting = await latestPlanting()
  expect(planting).toMatchObject({ cropName: '黄瓜', standardName: '我家黄瓜', cropId: 33 })
  // `isOwnProduct` takes ids of seven digits or more for the user's own, so a product above
  // 1,000,000 is the farmer's copy, while `cropId` still names the crop of the catalogue.
  expect(planting.productId).toBeGreaterThan(1_000_000)
})

test("a copy that doesn't arrive is not edited, and the next tap asks for it again", async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await plantAs(phone, '番茄')
  phone.fails(loadPersonalStandard)
  await phone.tap('编辑')
  await phone.see('网络连接失败')
  // The button still has its plain name: after the failed request the page has not gone over to
  // editing.
  await phone.control('提交')
  phone.recovers(loadPersonalStandard)
  await phone.tap('编辑')
  await phone.control('使用编辑后的标准提交')
  await phone.control('缓苗期定植')
})

test('a step back on the phone leads to the step before', async () => {
  const phone = await openPhone({ at: '/pages/plant/plantlist/plantlist', signedIn: true })
  await phone.tap('新建种植')
  await phone.tap('番茄')
  await phone.see('选择地块')
  await phone.tap('下一步')
  await phone.see('云端标准')
  // The browser goes back asynchronously, so each step waits for its page before the next one.
  history.back()
  await phone.see('选择地块')
  history.back()
  await phone.see('常用种植')
  history.back()
  await phone.isAt('/pages/plant/plantlist/plantlist')
})

test('whoever goes back from a new planting leaves the wizard, too', async () => {
  // Begins at the list, not in the wizard, so that there is a page below the wizard to return to.
  const phone = await openPhone({ at: '/pages/plant/plantlist/plantlist', signedIn: true })
  await phone.tap('新建种植')
  await plantAs(phone, '黄瓜')
  await phone.tap('提交')
  await phone.tap('查看我的种植')
  await phone.isAt(/plantdetail/)
  await phone.tap('返回')
  await phone.isAt('/pages/plant/plantlist/plantlist')
})

test('a creation whose reply got lost is not carried out twice', async () => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await plantAs(phone, '黄瓜')
  const before = await db.$count(plantings)
  // The servers carry out this creation, and just the answer goes missing, so the phone can't tell
  // it from a failure.
  phone.losesReply(createPlanting)
  await phone.tap('提交')
  await phone.see('网络连接失败')
  phone.recovers(createPlanting)
  // The second attempt comes after a reload, so the idempotency key has to be kept along with the
  // choices; with a new key the count would rise by 2.
  await phone.restart()
  await phone.tap('提交')
  await phone.see('恭喜种植创建成功')
  expect(await db.$count(plantings)).toBe(before + 1)
  // The first attempt ended without a reply and so never asked for the schedule; the second found
  // it at the first question.
  expect(phone.sent(loadPlantingSchedule)).toHaveLength(1)
})

test('whoever goes back before the answer is told of the planting, and leaves the wizard', async () => {
  const phone = await openPhone({ at: '/pages/plant/plantlist/plantlist', signedIn: true })
  await phone.tap('新建种植')
  await plantAs(phone, '番茄')
  const before = await db.$count(plantings)
  let arrive = () => {}
  const delay = new Promise<void>((resolve) => (arrive = resolve))
  // The planting is made at once, but its reply is held until `arrive` is called, which leaves
  // time to go back in between.
  phone.network.answer(createPlanting, async (askServers) => {
    const reply = await askServers()
    await delay
    return reply
  })
  await phone.tap('提交')
  // Going back before the request is sent would test something else.
  await eventually(() => expect(phone.sent(createPlanting)).toHaveLength(1))
  await phone.tap('返回')
  await phone.isAt(wizard)
  arrive()
  await phone.see('番茄种植已经创建')
  // The late reply closes the wizard, to which the farmer had returned, while the message stays in
  // view over the list.
  await phone.isAt('/pages/plant/plantlist/plantlist')
  expect(await db.$count(plantings)).toBe(before + 1)
})

test.each([
  ['on another plot', '2号草莓棚', ['返回', '上一步', '2号草莓棚', '下一步', '云端标准', '下一步', '提交']],
  ['by a standard of their own', '1号番茄棚', ['编辑', /^使用编辑后的标准提交/]],
])('a planting whose reply got lost is corrected, not planted again %s', async (_, plotName, taps) => {
  const phone = await openPhone({ at: wizard, signedIn: true })
  await plantAs(phone, '黄瓜')
  const before = await db.$count(plantings)
  phone.losesReply(createPlanting)
  await phone.tap('提交')
  await phone.see('网络连接失败')
  phone.recovers(createPlanting)
  for (const name of taps) await phone.tap(name)
  await phone.see('恭喜种植创建成功')
  // The second request carries other fields under the same key, and still there is one planting
  // more, not two: the first was changed to what was sent last.
  expect(await db.$count(plantings)).toBe(before + 1)
  expect(await latestPlanting()).toMatchObject({ plotName })
})
