/*
 * Drives the control page as a farmer would, by tapping and reading, and checks the outcome on two
 * sides: the commands that the phone sent and the runs that the servers hold. Each test begins
 * without runs at 08:00 in Shanghai and skips ahead with pass, in seconds. Replies are delayed,
 * lost or made to fail through the phone object. A second phone is played by sending a command
 * directly, past the page under test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { demoGreenhouses } from '../../../../server/features/greenhouse/demo'
import { pass } from '../../../../tests/harness/clock'
import { askAsDemoFarmer } from '../../../../tests/harness/farmer'
import { forgetRuns, running } from '../../../../tests/harness/greenhouse'
import { eventually, openPhone } from '../../../../tests/harness/phone'
import { fetchResult } from '@/shell/ask'
import { getGreenhouse, listRelayDefaults, listRunningRelayOrders, sendRelayCommand } from '../operations'

const { tomatoes, cucumbers, seedlings } = demoGreenhouses
const did = 'QL2503000101'

const openControl = (greenhouse: number | '' = tomatoes, offline = false) =>
  openPhone({ signedIn: true, offline, at: `/pages/wlServices/agricultural/Inside/newInside?id=${greenhouse}` })

/**
 * Leaves the open page unaware of the change: it learns of it only when it asks the servers again,
 * so tests restart the phone or fire the online event afterwards.
 */
async function commandFromAnotherPhone(status: 1 | 2, zhiling: string, time: number) {
  await askAsDemoFarmer()
  const command = { ghId: tomatoes, deviceId: did, status, time, zhiling, order: '', endTime: '' }
  await fetchResult(sendRelayCommand, command)
}

// Only Date is faked, so intervals and timeouts still fire by themselves and the page notices when
// the clock has jumped. The offset in the start time keeps the expected 08:00 and 08:40
// independent of the machine's time zone.
beforeEach(async () => {
  await forgetRuns()
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-07-01T08:00:00+08:00') })
})

test('a farmer waters for a plan, and the switch goes off when the time is over', async () => {
  const phone = await openControl()
  await phone.see('1号番茄棚', /空气温度\n[\d.]+℃/, /数据更新于：\d+(秒|分钟)前/)
  await phone.tap('浇水')
  await phone.see('浇水 设备控制')
  // The second tap must not become a second command, which is why exactly one is expected below.
  await phone.tapTwice('40分钟', '浇水')
  await phone.dontSee('浇水 设备控制')
  await phone.seeSwitch('浇水', true)
  expect(phone.sent(sendRelayCommand)).toHaveLength(1)
  // The plan of 40 minutes travels as 40 × 60 = 2400 seconds, and 08:00:00 plus that gives
  // 08:40:00. The pattern leaves up to nine seconds for the taps before it.
  expect(phone.sent(sendRelayCommand)[0]!.fields).toMatchObject({
    ghId: String(tomatoes),
    time: '2400',
    zhiling: '09',
    order: '浇水40分钟开启',
    endTime: expect.stringMatching(/^2027-07-01 08:40:0\d$/),
  })
  const [run] = await running()
  expect(run!.endsAt.getTime() - run!.startedAt.getTime()).toBe(2400_000)

  // After 2350 of 2400 seconds the run still has 50 to go. The restart drops what the page held,
  // so the switch can be on only because the servers told of the run.
  pass(2350)
  await phone.restart()
  await phone.seeSwitch('浇水', true)
  pass(50)
  await phone.seeSwitch('浇水', false)
})

test('the blind goes the way that was chosen, and stops', async () => {
  const phone = await openControl()
  await phone.tap('卷帘')
  await phone.tap('下卷')
  await phone.seeSwitch('卷帘', true)
  await eventually(async () => expect(await running()).toMatchObject([{ relay: '02', order: '卷帘下卷开启' }]))
  await phone.tap('卷帘')
  await phone.seeSwitch('卷帘', false)
  // A stop names the relay that is running, here 02 for the way down, and not merely the blind.
  expect(phone.sent(sendRelayCommand)[1]!.fields).toMatchObject({ status: '2', zhiling: '02', order: '卷帘关闭' })
  await eventually(async () => expect(await running()).toEqual([]))
})

test('a choice that is closed moves nothing', async () => {
  const phone = await openControl()
  await phone.tap('浇水')
  await phone.tap('关闭')
  await phone.seeSwitch('浇水', false)
  expect(phone.sent(sendRelayCommand)).toEqual([])
})

test('what another phone starts and stops shows here too', async () => {
  await commandFromAnotherPhone(1, '06', 60)
  const phone = await openControl()
  await phone.seeSwitch('通风2', true)
  await phone.seeSwitch('通风1', false)

  await commandFromAnotherPhone(2, '06', 0)
  await phone.restart()
  await phone.seeSwitch('通风2', false)
})

test('a vent opens or closes as it was told, whatever it did before', async () => {
  const phone = await openControl()
  await phone.tap('通风2')
  await phone.see('通风2 设备控制', '设备控制设置')
  await phone.tap('全关')
  await phone.seeSwitch('通风2', true)
  await phone.dontSee('通风2 设备控制')
  await phone.tap('通风1')
  await phone.tap('全开')
  await phone.dontSee('通风1 设备控制')
  // Both vents run at once: starting one replaces only the run of the same actuator, so the other
  // stays in the list.
  await phone.see(/通风1 正在打开/, /通风2 正在关闭/)
  expect(await running()).toMatchObject([{ relay: '06' }, { relay: '03', order: '通风1全开开启' }])

  await phone.tap('通风2')
  // Tapping a running vent stops it. It closed for far less than its measured travel time, so it
  // counts as not quite shut. After the 60 seconds below, the other vent has run its full time and
  // counts as fully open; 08:00 is when that run began, not when it ended.
  await phone.see(/通风2 现在：没关严\n08:00/)
  pass(60)
  await phone.see(/通风1 现在：全开\n08:00/)
  await phone.seeSwitch('通风1', false)
})

test('a switch changes once its command is accepted', async () => {
  const phone = await openControl()
  await phone.tap('通风1')
  await phone.see('通风1 设备控制')
  await phone.seeSwitch('通风1', false)
  // This runs while the command is under way, so the switch is seen still off before the servers
  // have answered. The controller changes its orders only on a reply with code 1.
  phone.network.answer(sendRelayCommand, async (askServers) => {
    await phone.seeSwitch('通风1', false)
    return askServers()
  })
  await phone.tap('全开')
  await phone.seeSwitch('通风1', true)
})

test('a vent whose run time nobody measured leads to where that is done', async () => {
  const phone = await openControl()
  await phone.tap('通风3')
  await phone.tap('全开')
  await phone.see('您尚未设置设备执行时间，请前往设置页面进行设置')
  pass(2)
  await phone.isAt(`/pages/wlServices/agricultural/device/device?did=${did}&dpId=${tomatoes}&mode=4`)
  expect(phone.sent(sendRelayCommand)).toEqual([])
})

test.each(['newInside', 'Inside'])('%s starts nothing before the run times have arrived, but stops', async (page) => {
  await commandFromAnotherPhone(1, '06', 60)
  const phone = await openPhone({ signedIn: true, at: `/pages/wlServices/agricultural/Inside/${page}?id=${tomatoes}` })
  // The run times arrived at the first opening, so the restart is needed to make the page ask
  // again and fail.
  phone.fails(listRelayDefaults)
  await phone.restart()
  for (const name of [/浇水/, /通风1/]) {
    await phone.tap(name)
    await phone.see('设备运行时间还没有加载出来，请稍后再试')
    await phone.dontSee(/\d+ ?分钟\n/, '全开', '上卷')
  }
  // Stopping needs no run time, so it works although the choices above were refused.
  await phone.tap(/通风2/)
  await eventually(async () => expect(await running()).toEqual([]))

  phone.recovers(listRelayDefaults)
  // Requests that failed are counted too, so the wait is for one more than there were before the
  // network came back.
  const asked = phone.sent(listRelayDefaults).length
  window.dispatchEvent(new Event('online'))
  await eventually(() => expect(phone.sent(listRelayDefaults).length).toBeGreaterThan(asked))
  await phone.rest()
  await phone.tap(/浇水/)
  await phone.see(/20 ?分钟/)
})

test('a refused command leaves the switch as it was', async () => {
  const phone = await openControl(cucumbers)
  await phone.tap('浇水')
  await phone.tap('30分钟')
  await phone.see('请求失败。设备离线，请检查设备的电源和网络')
  await phone.seeSwitch('浇水', false)
})

// Without a reply the controller asks what runs. If the command never arrived, nothing runs and
// the choice stays open; if only the reply was lost, the run is found and counts as success. Two
// taps make two commands, as nothing is sent again automatically.
test('without a reply, and after a lost network, what runs tells whether a command arrived', async () => {
  const phone = await openControl()
  phone.fails(sendRelayCommand)
  await phone.tap('浇水')
  await phone.tap('20分钟')
  await phone.see('网络连接失败，请稍后重试', '浇水 设备控制')

  phone.losesReply(sendRelayCommand)
  await phone.tap('20分钟')
  await phone.dontSee('浇水 设备控制')
  await phone.seeSwitch('浇水', true)
  expect(phone.sent(sendRelayCommand)).toHaveLength(2)

  // Now the question about what runs fails as well, so the stop can't be confirmed and the switch
  // stays on until the servers can be asked again.
  phone.fails(sendRelayCommand)
  phone.fails(listRunningRelayOrders)
  await phone.tap('浇水')
  await phone.see('网络连接失败，请稍后重试')
  await phone.seeSwitch('浇水', true)

  await commandFromAnotherPhone(2, '09', 0)
  window.dispatchEvent(new Event('online'))
  await phone.seeSwitch('浇水', false)
})

test('a stop is carried out however late it arrives, and a start is not once the phone has given up', async () => {
  await commandFromAnotherPhone(1, '06', 600)
  const phone = await openControl()
  // The answer stays in force for both commands: each reaches the servers 16 seconds late and its
  // reply is lost. The run of 600 seconds is long enough not to end by itself meanwhile, so its
  // absence proves that the stop was carried out.
  phone.network.answer(sendRelayCommand, async (askServers) => {
    pass(16)
    await askServers()
    throw new TypeError('Failed to fetch')
  })
  await phone.tap('通风2')
  await phone.seeSwitch('通风2', false)
  expect(await running()).toEqual([])
  await phone.tap('浇水')
  await phone.tap('20分钟')
  await phone.see('网络连接失败，请稍后重试')
  expect(phone.sent(sendRelayCommand)).toHaveLength(2)
  expect(await running()).toEqual([])
})

test('the page says why it has nothing to control', async () => {
  const without = await openControl(seedlings)
  await without.see('大棚还没有添加设备')
  await without.tap('去添加')
  await without.isAt(`/pages/wlServices/agricultural/equipment/equipment?id=${seedlings}`)

  // Without an id there is nothing to ask for, so the page must not send a request at all.
  const nameless = await openControl('')
  await nameless.see('找不到大棚id，数据错误', '加载中')
  expect(nameless.sent(getGreenhouse)).toEqual([])

  const offline = await openControl(tomatoes, true)
  await offline.see('网络连接失败，请稍后重试', '大棚数据没有加载出来')
  offline.network.offline = false
  await offline.tap('重新加载')
  await offline.see('设备控制')
})

test('a fertigation machine is bound from the page of its greenhouse, by the code on it', async () => {
  const phone = await openPhone({
    at: `/pages/wlServices/agricultural/Inside/newInside?id=${tomatoes}`,
    signedIn: true,
    scans: ' sf2607000021',
  })
  await phone.tap('绑定水肥一体化设备')
  await phone.tap('扫码')
  await phone.isAt(`/pages/wlServices/agricultural/Inside/addFertigation?id=SF2607000021&dpid=${tomatoes}`)
  await phone.tap('确认绑定')
  await phone.see('绑定成功', '已绑定：SF2607000021')
})
