/*
 * Opens the page of one planting and follows it to its tasks, pests and market prices, then checks
 * what it shows when answers fail or there is no schedule. The first test signs a task off on
 * another page and comes back, which works because the schedule loads again whenever the page
 * shows.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { loadPlantingCropCounters, loadPlantingSchedule } from '../operations'

const at = '/pages/plant/plantdetail/plantdetail?plant_id=101&product_id=29'

test('a farmer signs today’s task off from the planting’s page, where it is then done', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see('1号番茄棚', '今日待办1个', '共有12种')
  expect(document.querySelector('[aria-current=step]')?.textContent).toMatch(/4\s+结果期\s+第40天/)

  await phone.tap(/^任务/)
  await phone.see(/当前结果期第40天/, '准备期')
  const open = phone.controls(/^\+待做/).length
  // Places count from 0, so this is the last task still open; signing it off takes today's count
  // from 1 to 0.
  await phone.tap(/^\+待做/, open - 1)
  await phone.tap('直接签做')
  await phone.see('签做成功')
  await phone.tap('返回')
  await phone.see('今日待办0个')

  await phone.tap(/^虫害/)
  await phone.see('番茄虫害', '烟粉虱')
})

test('from a planting, prices begin with the market of its own town', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see(/最新市场平均价格[\d.]+元\/公斤/)
  await phone.tap(/^行情/)
  await phone.see('近30天')
  const markets = phone.controls(/批发市场/).map(({ textContent }) => textContent)
  expect(markets[0]).toContain('寿光蔬菜批发市场（本地）')
  expect(markets.filter((text) => text?.includes('本地'))).toHaveLength(1)
})

test('figures stay as last seen until better ones arrive', async () => {
  const phone = await openPhone({ at, signedIn: true, storage: { baseInfo29: { id: 29, taskNumber: 7, binghai: 0 } } })
  // With the new figures refused, the stored 7 tasks and 0 diseases must stay on the screen and in
  // storage.
  phone.answers(loadPlantingCropCounters, { taskNumber: 0 }, 500)
  await phone.restart()
  await phone.see('今日待办7个', '暂无病害')
  expect(phone.stored('baseInfo29')).toMatchObject({ taskNumber: 7 })
})

test('a planting without a schedule says so', async () => {
  const phone = await openPhone({ signedIn: true })
  phone.answers(loadPlantingSchedule, {})
  // The phone opens elsewhere first, so that the empty answer is in place before this page asks.
  history.replaceState(null, '', `#${at}`)
  await phone.restart()
  await phone.see('请联系管理员 创建失败')
  expect(phone.sent(loadPlantingCropCounters)).toEqual([])
})
