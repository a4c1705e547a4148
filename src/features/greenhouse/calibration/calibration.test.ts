/*
 * Runs the calibration page on a simulated phone and compares its display with the relays that run
 * on the servers and the times they store. The clock's `Date` is faked and moved by hand, while
 * the page keeps a motor going through short renewals. Time therefore has to pass in small steps,
 * with the network answering in between. Runs and stored times are reset before each test, since
 * all of them use the same controller.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { eq } from 'drizzle-orm'
import { demoUser } from '../../../../server/demo'
import { demoGreenhouses } from '../../../../server/features/greenhouse/demo'
import { readDefaults } from '../../../../server/features/greenhouse/defaults'
import { relayDefaults, relayRuns } from '../../../../server/features/greenhouse/tables'
import { sessions } from '../../../../server/tables'
import { pass } from '../../../../tests/harness/clock'
import { forgetRuns, running } from '../../../../tests/harness/greenhouse'
import { eventually, openPhone, type Phone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { listRelayDefaults, saveRelayDefault, sendRelayCommand } from '../operations'

const did = 'QL2503000101'
const route = `/pages/wlServices/agricultural/device/device?did=${did}&dpId=${demoGreenhouses.tomatoes}`
const openCalibration = (mode = '') => openPhone({ signedIn: true, at: route + mode })

/**
 * Gives a number for a single travel time, a string of three for relay `09`, and undefined where
 * nothing is stored.
 */
const stored = async (relay: string) => (await readDefaults(db, did)).find((entry) => entry.relay === relay)?.time

beforeEach(async () => {
  await forgetRuns()
  // Without a row for `07`, 通风3 starts as not recorded.
  await db.delete(relayDefaults).where(eq(relayDefaults.relay, '07'))
  // Puts the blind's time back where a test has deleted it and leaves an existing row alone. Its
  // 175 seconds are the 00:02:55 that the tests look for.
  await db.insert(relayDefaults).values({ controller: did, relay: '01', time: '175' }).onConflictDoNothing()
  // Three watering plans in minutes: 20, 90 and 60 appear as 0时20分, 1时30分 and 1时0分.
  await db.update(relayDefaults).set({ time: '20,90,60' }).where(eq(relayDefaults.relay, '09'))
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-07-01T08:00:00+08:00') })
})

/** Time in which the page is open and the network answers. */
async function watch(phone: Phone, seconds: number) {
  // A run is granted for 20 seconds and renewed every 5. A single jump of 60 would land beyond its
  // end, and the page would report the motor as stopped.
  for (let passed = 0; passed < seconds; passed += 5) {
    pass(5)
    await phone.rest()
  }
}

function lockScreen(isLocked: boolean) {
  // `document.hidden` can't be assigned, so its getter is replaced. The value stays until the next
  // call, so a test that locks the screen has to unlock it again.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(isLocked)
  document.dispatchEvent(new Event('visibilitychange'))
}

test('a vent runs until the farmer records how long it took, also over a reload', async () => {
  const phone = await openCalibration()
  await phone.see(/卷帘 已记录\n00:02:55/, /通风3 未记录\n00:00:00/, /方案三 1时0分/)
  await phone.tap('通风3开始')
  await phone.see(/通风3 未记录\n00:00:0\d\n记录/)
  // The command asks for just 20 seconds. The longer run comes from the renewals.
  expect(phone.sent(sendRelayCommand)[0]!.fields).toMatchObject({ zhiling: '07', time: '20' })

  await phone.tap('卷帘开始')
  await phone.see('请先设置完成记录后，设置下一个设备')
  expect(await running()).toMatchObject([{ relay: '07' }])

  await watch(phone, 60)
  // The run is kept in the phone's storage with its start, so after the reload the count goes on
  // from about one minute instead of zero.
  await phone.restart()
  await phone.see(/通风3 未记录\n00:01:0\d\n记录/)
  await watch(phone, 30)
  expect(await running()).toMatchObject([{ relay: '07' }])

  await phone.tap('通风3记录')
  await phone.see(/通风3 已记录\n00:01:3\d\n开始/)
  expect(await running()).toEqual([])
  // 60 seconds before the reload and 30 after it make at least 90.
  expect(await stored('07')).toBeGreaterThanOrEqual(90)
})

test.each([
  ['loses its network', (phone: Phone) => (phone.network.offline = true)],
  ['is locked', () => lockScreen(true)],
])('a motor stops by itself soon after the phone %s', async (_, fallSilent) => {
  const phone = await openCalibration('&mode=1')
  await phone.tap('卷帘开始')
  await phone.control('卷帘记录')
  await watch(phone, 30)
  expect(await running()).toMatchObject([{ relay: '01' }])
  fallSilent(phone)
  // 25 seconds outlast the 20 that the last renewal can have granted, so the motor must stand
  // still by then without any stop command arriving.
  await watch(phone, 25)
  expect(await running()).toEqual([])

  phone.network.offline = false
  lockScreen(false)
  // An interrupted run measures nothing, so the earlier 175 seconds are still shown.
  await phone.see('卷帘已停下', /已记录\n00:02:55/)
  // Two more renewal periods show that the page, now back, doesn't start the motor again.
  await watch(phone, 10)
  expect(await running()).toEqual([])
})

test('a motor that another phone has stopped is not started again', async () => {
  const phone = await openCalibration('&mode=1')
  await phone.tap('卷帘开始')
  await phone.control('卷帘记录')
  await db.update(relayRuns).set({ endsAt: new Date() })
  // Ten seconds are fewer than the page believes are left, so it is the answer to a renewal, not
  // the page's own clock, that ends the run.
  await watch(phone, 10)
  await phone.see('卷帘已停下')
  expect(await running()).toEqual([])
})

test('a new blind is rolled down before anybody has measured it', async () => {
  await db.delete(relayDefaults).where(eq(relayDefaults.relay, '01'))
  const phone = await openCalibration('&mode=1')
  await phone.tap('卷帘下卷')
  await phone.control('卷帘停止')
  await watch(phone, 60)
  // Rolling down uses the blind's closing relay, `02`. Only opening is measured, so stopping it
  // stores no time under `01`.
  expect(await running()).toMatchObject([{ relay: '02' }])
  await phone.tap('卷帘停止')
  await phone.control('卷帘开始')
  expect(await running()).toEqual([])
  expect(await stored('01')).toBeUndefined()
})

test('the machine stops at the tap, and that time is stored as soon as the servers can', async () => {
  const phone = await openCalibration('&mode=4')
  await phone.see('在完成记录以前，请不要关闭本页面。')
  await phone.dontSee('卷帘\n')
  await phone.tap('通风3开始')
  await phone.control('通风3记录')
  // The stop command still works while saving fails, so the motor rests but its time is not stored
  // yet.
  phone.fails(saveRelayDefault)
  await watch(phone, 20)
  await phone.tap('通风3记录')
  await phone.see('网络请求失败')
  expect(await running()).toEqual([])
  // These 20 seconds must not count. The first tap fixed the end of the run, so the retry stores
  // about 20 seconds and not 40.
  pass(20)
  phone.recovers(saveRelayDefault)
  await phone.tap('通风3记录')
  await phone.see('已记录')
  expect(await stored('07')).toBeOneOf([20, 21, 22, 23])
})

test('who taps again at once has changed their mind, and the old time stays', async () => {
  const phone = await openCalibration('&mode=1')
  await phone.tapTwice('卷帘开始')
  await phone.tap('卷帘记录')
  // A run of under three seconds is taken as a mistake: it is stopped, nothing is saved, and the
  // old time shows again.
  await phone.see('已取消', /已记录\n00:02:55/)
  expect(await running()).toEqual([])
  expect(phone.sent(saveRelayDefault)).toEqual([])
})

test('a run stops with the page that began it, and one that began elsewhere can be stopped', async () => {
  const phone = await openCalibration('&mode=4')
  await phone.tap('通风3开始')
  await phone.tap('返回')
  // The second command is the stop that the page sends as it closes. Nothing waits for it there,
  // so the test has to look repeatedly.
  await eventually(() => expect(phone.sent(sendRelayCommand)).toHaveLength(2))
  await eventually(async () => expect(await running()).toEqual([]))

  // A run this page didn't begin, on the closing relay of 通风3. The page offers to stop it but
  // doesn't time it.
  await db.insert(relayRuns).values({
    controller: did,
    relay: '08',
    order: '通风3全关开启',
    stoodAt: 1,
    startedAt: new Date(),
    endsAt: new Date(Date.now() + 60_000),
  })
  const other = await openCalibration('&mode=4')
  await other.tap('通风3停止')
  await other.see('开始\n')
  expect(await running()).toEqual([])
})

test('a start whose reply was lost is timed from when it began', async () => {
  const phone = await openCalibration('&mode=4')
  // The servers carry out the start, ten seconds go by, and then the reply is lost.
  phone.network.answer(sendRelayCommand, async (askServers) => {
    await askServers()
    pass(10)
    throw new TypeError('Failed to fetch')
  })
  await phone.tap('通风3开始')
  // The start is worked out as the run's end minus 20 seconds, kept between the tap and now.
  // Counting from the late answer would show about zero.
  await phone.see(/00:00:1\d\n记录/)
})

test('the watering plans are changed one at a time, and another phone changes the others', async () => {
  const phone = await openCalibration('&mode=0')
  await phone.tap(/方案二/)
  // Another phone changes the first plan after this page has loaded its 20 minutes.
  await db.update(relayDefaults).set({ time: '25,90,60' }).where(eq(relayDefaults.relay, '09'))
  await phone.tap('2时')
  await phone.tap('45分')
  await phone.tap('确定')
  await phone.see(/方案二 2时45分/)
  await phone.see(/方案一 0时25分/)
  // 2时45分 is 165 minutes. The first plan keeps the other phone's 25, so saving must not write back
  // the values that this page loaded earlier.
  expect(await stored('09')).toBe('25,165,60')

  phone.answers(saveRelayDefault, { code: 0, msg: '设备忙', result: '' })
  await phone.tap(/方案三/)
  await phone.tap('确定')
  // The refused change isn't shown: plan three stays at its stored hour.
  await phone.see('设备忙', /方案三 1时0分/)
})

test('nothing is measured or planned before the stored times have arrived', async () => {
  const phone = await openPhone({ signedIn: true, offline: true, at: route })
  await phone.see('网络连接失败')
  phone.network.offline = false
  await phone.tap('重新加载')
  await phone.see(/卷帘 已记录/, /方案一 0时20分/)

  phone.answers(listRelayDefaults, { code: 0, msg: '服务器繁忙', result: '' })
  await phone.restart()
  await phone.see('服务器繁忙')
  // Times that failed to load must not look like times never measured, so neither the actuators
  // nor the plans appear.
  await phone.dontSee('未记录', '方案一')
})

test('after a login in between, the stored times are there', async () => {
  const phone = await openCalibration()
  await phone.see(/卷帘 已记录/)
  // With its session gone, the reloaded page leads to the login and has to come back to the same
  // address with its times loaded.
  await db.delete(sessions)
  await phone.restart()
  await phone.isAt('/pages/login/login')
  await phone.type('请输入手机号', demoUser.phone)
  await phone.type('请输入密码', demoUser.password)
  await phone.tap('登录')
  await phone.isAt(route)
  await phone.see(/卷帘 已记录\n00:02:55/, /方案一 0时20分/)
})
