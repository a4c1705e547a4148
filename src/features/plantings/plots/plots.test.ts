/*
 * Drives the plot list and its editor through a simulated phone, then reads the plots table, so
 * that both the screen and the stored rows are checked. The tests lean on seeded plots by name and
 * id, and on the texts that the app shows.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { demoUser } from '../../../../server/demo'
import { plantings, plots } from '../../../../server/features/plantings/tables'
import { deletePlot, savePlot } from './operations'

const at = '/pages/services/service/base/base'
/**
 * The order by id matters: below, at(-1) is taken for the plot just added and [0] for 1号番茄棚.
 */
const land = () => db.select().from(plots).where(eq(plots.userId, demoUser.id)).orderBy(plots.id)

test('a plot is added, corrected and deleted, and what grows on it stays', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.tap('添加地块')
  await phone.tap('添加')
  await phone.see('地块名称不能为空')
  await phone.tap('确定')
  await phone.type('地块名', '7号&新棚')
  await phone.type('地块面积', '0')
  await phone.type('地块位置', '山东省寿光市洛城街道')
  await phone.tap('添加')
  await phone.see('地块面积请填大于0的亩数')
  await phone.type('地块面积', '2.5')
  await phone.tap('添加')
  await phone.see(/7号&新棚\s*面积:2.5亩/)

  await phone.tap(/^7号&新棚/)
  await phone.see('修改')
  await phone.type('地块面积', '3')
  await phone.type('地块位置', '寿光市洛城街道')
  await phone.tap('修改')
  await phone.see(/7号&新棚\s*面积:3亩/)
  // A typed address has no coordinates, so latitude has to be null here.
  expect((await land()).at(-1)).toMatchObject({ name: '7号&新棚', area: 3, address: '寿光市洛城街道', latitude: null })

  const [before] = await land()
  await phone.tap(/^1号番茄棚/)
  await phone.type('地块面积', '2')
  await phone.tap('修改')
  await phone.see('这个地块上正种着3亩，面积不能更小')
  await phone.type('地块面积', '3.5')
  // Meanwhile, another phone corrects the address.
  await db.update(plots).set({ address: '孙家集街道' }).where(eq(plots.id, before!.id))
  // The typed 3.5 must survive the restart, and saving it must not write back the address that the
  // editor opened with: the row ends with the new area and the other phone's address.
  await phone.restart()
  await phone.tap('修改')
  await phone.see(/1号番茄棚\s*面积:3.5亩/)
  expect((await land())[0]).toEqual({ ...before, address: '孙家集街道', area: 3.5 })

  await phone.tap('管理1号番茄棚')
  await phone.tap('删除')
  await phone.see('上面正种着番茄3亩，这些种植会留下。删除后将无法恢复！')
  await phone.tap('确定')
  await phone.dontSee('1号番茄棚')
  expect((await land())[0]!.name).toBe('2号草莓棚')
  // Plot 101 is gone by now, yet its two plantings still carry its id.
  expect(await db.$count(plantings, eq(plantings.plotId, 101))).toBe(2)
})

test('a link changes the plot that it names', async () => {
  const before = (await land()).length
  // No plot is handed over here, so the massif_id in the query has to be enough to make this a
  // change. If it were ignored, a plot would be added, which the row count at the end rules out.
  const link = '/pages/services/service/base/editor/editor?massif_id=102&massif_area=2&massif_name=2号草莓棚'
  const phone = await openPhone({ at: link, signedIn: true })
  await phone.type('地块位置', '寿光市洛城街道')
  await phone.type('地块名', '2号棚')
  await phone.tap('修改')
  await vi.waitFor(async () => expect((await land()).find(({ id }) => id === 102)!.name).toBe('2号棚'))
  expect(await land()).toHaveLength(before)
})

test('what the servers refuse stays as it was, and says why', async () => {
  const phone = await openPhone({ at, signedIn: true })
  phone.answers(deletePlot, { code: 0, msg: '地块正在使用', result: '' })
  await phone.tap('管理育苗棚')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.see('地块正在使用', '育苗棚')

  phone.fails(savePlot)
  await phone.tap(/^育苗棚/)
  await phone.type('地块位置', '寿光')
  await phone.tap('修改')
  await phone.see('网络连接失败')
  // A failed save must leave the editor open.
  expect(phone.page).toContain('/editor')
})
