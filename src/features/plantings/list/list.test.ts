/*
 * Drives the list of plantings through finishing, deleting, refusals, a lost network, long lists
 * and an empty farm. The first tests work on the servers' own plantings and share their state from
 * test to test; the last two put invented answers in place of the list.
 */
import { isNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { plantings } from '../../../../server/features/plantings/tables'
import { eventually, openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { deletePlanting, finishPlanting, listPlantings } from '../operations'

const at = '/pages/plant/plantlist/plantlist'

test('a farmer finishes one planting and deletes another, and the figures follow', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see(/种植面积\(亩\)\s*8/, '番茄-', '生菜-')
  await phone.tap('管理')
  await phone.tap('完成')
  await phone.see('还有2项农事没有签做，完成后不能再补签', '完成后不能恢复')
  await phone.tap('确定')
  // The total falls from 8 to 5 mu with the tomatoes' 3, and to 4 once the lettuce is deleted.
  await phone.see('已完成该种植', /种植面积\(亩\)\s*5/)
  await phone.dontSee('番茄-', '1号番茄棚')

  await phone.tap('管理', 2)
  await phone.tap('删除')
  await phone.tap('取消')
  // Cancelling must not send anything; the count of requests shows it, where the screen alone
  // would not.
  expect(phone.sent(deletePlanting)).toEqual([])
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.see('成功删除', /种植面积\(亩\)\s*4/)
  await phone.dontSee('生菜-')
})

test('a finish that the servers refuse or never hear of leaves the planting where it was', async () => {
  const phone = await openPhone({ at, signedIn: true })
  phone.answers(finishPlanting, {}, 500)
  await phone.tap('管理')
  await phone.tap('完成')
  await phone.tap('确定')
  await phone.see('网络连接失败，请稍后重试', '草莓-')

  // It is still at hand, for another try.
  phone.answers(finishPlanting, { success: 'error' })
  // 管理 isn't tapped again: after a failure without a reply the planting's buttons are still open.
  await phone.tap('完成')
  await phone.tap('确定')
  // A refusal is an answer, so the buttons close, though the planting stays in the list.
  await eventually(() => expect(phone.controls('完成')).toEqual([]))
  await phone.see('草莓-')
  await phone.dontSee('已完成该种植')
})

test('a planting that ended on another phone in the other way says so', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see('草莓-')
  await phone.tap('管理')
  // Stands for the other phone: it deletes what still grows while this list is open and knows
  // nothing of it.
  await db.update(plantings).set({ deletedAt: new Date() }).where(isNull(plantings.finishedAt))
  await phone.tap('完成')
  await phone.tap('确定')
  await phone.see('这个种植已在别处删除', '您暂时还没有种植列表！')
  // The next test looks for the strawberries again.
  await db.update(plantings).set({ deletedAt: null })
})

test('the farm as it was last seen stands there without a network', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see('草莓-')
  // From here on the list can't be loaded, so what shows after the restart comes from the phone
  // itself.
  phone.fails(listPlantings)
  await phone.restart()
  await phone.see('草莓-', '网络连接失败')
})

test('of a large farm, a phone draws what its user has scrolled to', async () => {
  const phone = await openPhone({ signedIn: true })
  const plant = { plant_name: '番茄', thumb: 'tomato.png', state: 1 }
  const plotOf = (name: string, size: number) => ({
    massif_name: name,
    plantList: Array.from({ length: size }, (_, place) => ({ ...plant, plant_id: name + place, batch_name: '' })),
  })
  // The plots hold 25 and 30 plantings, and 20 are drawn at a time. The first 20 all lie on 东地;
  // the next 20 are its last 5 and 15 of 西地, which is why that name appears after the pull.
  phone.answers(listPlantings, { overview: {}, landPlantList: [plotOf('东地', 25), plotOf('西地', 30)] })
  history.replaceState(null, '', `#${at}`)
  await phone.restart()
  await phone.see('东地')
  expect(phone.controls('管理')).toHaveLength(20)
  expect(phone.screen()).not.toContain('西地')
  phone.pullUp()
  await phone.see('西地')
  expect(phone.controls('管理')).toHaveLength(40)
})

test('whoever grows nothing any more is led to a new planting', async () => {
  const phone = await openPhone({ signedIn: true })
  // State 3 means finished. The planting is in the answer, and the page must still call the list
  // empty.
  const plant = { plant_id: '12', plant_name: '番茄', batch_name: '番茄-01', thumb: 'tomato.png', state: 3 }
  phone.answers(listPlantings, { landPlantList: [{ massif_name: '东地', plantList: [plant] }] })
  history.replaceState(null, '', `#${at}`)
  await phone.restart()
  await phone.see('您暂时还没有种植列表！', '请点击右下角进行创建！')
  await phone.tap('新建种植')
  await phone.isAt('/pages/plant/plantWizard/plantWizard')
})
