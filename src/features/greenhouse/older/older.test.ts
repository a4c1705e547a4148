/*
 * Runs the older control page and its demo against the demo greenhouses. A test taps a card, then
 * compares three things: what the page shows, which operations the phone sent, and which runs the
 * server still times. The date is simulated and moves on by `pass`, so count-downs can be checked
 * without waiting.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { demoGreenhouses } from '../../../../server/features/greenhouse/demo'
import { pass } from '../../../../tests/harness/clock'
import { askAsDemoFarmer } from '../../../../tests/harness/farmer'
import { forgetRuns, running } from '../../../../tests/harness/greenhouse'
import { openPhone } from '../../../../tests/harness/phone'
import { fetchResult } from '@/shell/ask'
import { getGreenhouse, listRunningRelayOrders, sendRelayCommand } from '../operations'

const { tomatoes, strawberries, cucumbers } = demoGreenhouses
const openControl = (greenhouse: number, storage = {}) =>
  openPhone({ signedIn: true, storage, at: `/pages/wlServices/agricultural/Inside/Inside?id=${greenhouse}` })

// Runs live on the server and would outlast a test, so they are cleared first. Only `Date` is
// faked; real timers keep polling and waiting alive. The offset in the date fixes the same instant
// in every time zone.
beforeEach(async () => {
  await forgetRuns()
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-07-01T08:00:00+08:00') })
})

test('a farmer waters, and the count-down is right again after a reload', async () => {
  const phone = await openControl(tomatoes)
  await phone.see('1号番茄棚', '在线', '数据正常', /光照强度\n\d+Lux/)
  await phone.tap('开启浇水')
  await phone.tap('关闭')
  await phone.tap('开启浇水')
  await phone.tap('20 分钟')
  await phone.see('20分钟后')
  // The first dialog was closed without a choice and must have sent nothing, so the 20 minutes are
  // the single command.
  expect(phone.sent(sendRelayCommand)).toHaveLength(1)
  expect(await running()).toMatchObject([{ relay: '09', order: '浇水开20分钟' }])

  // 20 minutes are 1200 seconds, so 1150 later 50 are left and the text changes to seconds. The
  // restart drops the page's own state, so the count-down has to come from the running order.
  // Another 50 seconds end the run.
  pass(1150)
  await phone.restart()
  await phone.see(/\d\d秒后/)
  pass(50)
  await phone.dontSee('秒后')
  await phone.control('开启浇水')
})

test('a stop names the relay that runs, whatever this phone started last', async () => {
  await askAsDemoFarmer()
  const address = { ghId: tomatoes, deviceId: 'QL2503000101' }
  // Starts the blind's relay 01 outside the phone. `countdown(100)` gives one minute, which is the
  // text on the card below.
  await fetchResult(sendRelayCommand, { ...address, status: 1, time: 100, zhiling: '01', order: '', endTime: '' })

  const phone = await openControl(tomatoes, { zhiling1: 1 })
  await phone.tap('1分钟后关闭卷帘')
  await phone.control('开启卷帘')
  expect(phone.sent(sendRelayCommand)[0]!.fields).toMatchObject({ status: '2', zhiling: '01', order: '卷帘上关闭' })
  expect(await running()).toEqual([])

  await phone.tap('开启卷帘')
  // With the blind stopped, the dialog offers the way down as already chosen. That run takes 175
  // seconds, shown as 2 minutes because `countdown` rounds down.
  expect((await phone.control('下卷')).getAttribute('aria-pressed')).toBe('true')
  await phone.tap('下卷')
  await phone.see('2分钟后')
  expect(await running()).toMatchObject([{ relay: '02', order: '卷帘下175秒' }])
})

test('a command that is not carried out leaves its card as it was', async () => {
  const unmeasured = await openControl(tomatoes)
  await unmeasured.tap('开启通风3')
  await unmeasured.tap('上卷')
  await unmeasured.see('请先添加默认设置')
  // No run time is stored for this vent, so the page asks for one instead of sending a start of
  // unknown length.
  expect(unmeasured.sent(sendRelayCommand)).toEqual([])

  // A lost reply is not a refusal: the start may have been carried out, so the card counts down.
  // The stop that fails afterwards must not end that count-down.
  unmeasured.losesReply(sendRelayCommand)
  await unmeasured.tap('开启通风1')
  await unmeasured.tap('上卷')
  await unmeasured.see(/\d\d秒后/)
  unmeasured.fails(sendRelayCommand)
  await unmeasured.tap(/关闭通风1/)
  await unmeasured.see('网络连接失败，请稍后重试', /\d\d秒后/)

  const silent = await openControl(cucumbers)
  await silent.see('离线', '数据异常')
  await silent.tap('开启浇水')
  await silent.tap('10 分钟')
  await silent.see('请求服务器失败。设备离线，请检查设备的电源和网络')
  await silent.control('开启浇水')
})

test('the page leads to the rules and the run times of its greenhouse', async () => {
  const phone = await openControl(strawberries)
  await phone.tap(/智能配置/)
  await phone.isAt(`/pages/wlServices/agricultural/Intelligent/Intelligent?id=${strawberries}&gh_is_auto=1`)
  await phone.see('浇水半小时')
  await phone.tap('返回')
  await phone.tap(/设备控制/)
  await phone.isAt(`/pages/wlServices/agricultural/device/device?did=QL2503000102&dpId=${strawberries}`)
})

test('without a greenhouse the page leads to the list of them', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/wlServices/agricultural/Inside/Inside' })
  await phone.see('找不到大棚id，数据错误', '大棚还没有添加设备')
  // Without an id there is nothing to ask for, so neither the greenhouse nor its running orders
  // are requested.
  expect([...phone.sent(getGreenhouse), ...phone.sent(listRunningRelayOrders)]).toEqual([])
  await phone.tap('去添加')
  await phone.isAt('/pages/wlServices/wlindex/wlIndexNew')
})

test('the demo greenhouse shows everything and moves nothing', async () => {
  const phone = await openPhone({ at: '/pages/wlServices/agricultural/ExampleInside/ExampleInside' })
  await phone.see('西村大棚', '5分钟前', /空气温度\n27.9℃/)
  await phone.tap('开启浇水')
  await phone.see('本页面为示例页面，您不对设备进行操作')
  await phone.tap('配置')
  await phone.see('本页面为示例页面，您不可进入配置设备页面')
  expect([...phone.sent(getGreenhouse), ...phone.sent(sendRelayCommand)]).toEqual([])
})
