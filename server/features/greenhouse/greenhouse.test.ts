/*
 * Exercises relays, readings, rules and stored run times through the same operations that the
 * phone calls, against a real database whose tables it also reads and changes directly. Time is
 * simulated: each test starts at the same moment and moves the clock itself, so that runs end and
 * rules act without waiting. Runs and the memory of rules are cleared before each test, but rules
 * and run times stay as earlier tests left them. The order of the tests therefore matters.
 */
import { desc, eq, inArray } from 'drizzle-orm'
import { beforeEach, expect, test, vi } from 'vitest'
import { askAs, askAsDemoFarmer, newIdempotencyKey, registerStranger } from '../../../tests/harness/farmer'
import { forgetRuns } from '../../../tests/harness/greenhouse'
import { db } from '../../../tests/harness/servers'
import { demoGreenhouses } from './demo'
import { samples } from './samples'
import { automationRules, controllers, relayRuns, wateringRules } from './tables'
import {
  createWateringRuleLegacy,
  getGreenhouse,
  getGreenhouseReadings,
  getRelayDefault,
  listAutomationRules,
  listRelayDefaults,
  listRunningRelayOrders,
  saveAutomationRule,
  saveRelayDefault,
  sendRelayCommand,
  setAutomationRuleEnabled,
  setGreenhouseAutoMode,
  updateWateringRuleLegacy,
} from '@/features/greenhouse/operations'
import { endTimeAfter } from '@/features/greenhouse/relays'
import { listGreenhouses } from '../../../src/features/greenhouse/list/operations'
import { ask, fetchResult } from '@/shell/ask'
import { dateText, readDateTime } from '@/shell/dates'

const { tomatoes, strawberries, cucumbers, seedlings } = demoGreenhouses
/**
 * The seedlings are missing here because they have no controller, so command and running can't be
 * used for them.
 */
const controllerOf = { [tomatoes]: 'QL2503000101', [strawberries]: 'QL2503000102', [cucumbers]: 'QL2503000103' }

const setClock = (time: string) => vi.setSystemTime(readDateTime(time).toDate())
/**
 * Counts from the simulated time, so several calls add up: pass(29) and then pass(1) make half an
 * hour.
 */
const pass = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000)

const stranger = await registerStranger()

// Only Date is simulated. Real timers keep running, which requests and database calls may depend
// on, and performance.now still measures real time.
beforeEach(async () => {
  await forgetWhatRan()
  vi.useFakeTimers({ toFake: ['Date'] })
  setClock('2027-07-01 06:00')
  await askAsDemoFarmer()
})

async function forgetWhatRan() {
  await forgetRuns()
  // Without heardUntil, letRulesActAndLook can't return early and has to let the rules act again.
  await db.update(controllers).set({ heardUntil: null })
  await db.update(automationRules).set({ hasActed: false })
}

/**
 * Gives back the whole answer instead of throwing on a refusal, so that tests can compare code and
 * msg. Here t is the moment at which the phone sent the command, in milliseconds; most tests leave
 * it out.
 */
async function command(greenhouse: number, status: 1 | 2, zhiling: string, seconds = 0, t?: number) {
  const { data } = await ask(sendRelayCommand, {
    ghId: greenhouse,
    deviceId: controllerOf[greenhouse]!,
    status,
    time: seconds,
    zhiling,
    order: '测试',
    endTime: status === 1 ? endTimeAfter(seconds) : '',
    t,
  })
  return data
}

async function running(greenhouse: number) {
  const orders = await fetchResult(listRunningRelayOrders, { did: controllerOf[greenhouse]! })
  return orders!.mapList.map(({ relay }) => relay)
}

/**
 * The exclamation mark only quiets the type checker: a greenhouse without a controller yields
 * undefined here, and a test below relies on that.
 */
const reading = async (greenhouse: number) => (await fetchResult(getGreenhouseReadings, { dpId: greenhouse }))![0]!

test('a relay runs for its time and stops by itself, and another phone sees it run', async () => {
  expect(await command(tomatoes, 1, '09', 1800)).toMatchObject({ code: 1, result: '2027-07-01 06:30:00' })
  await askAsDemoFarmer()
  pass(29)
  expect(await running(tomatoes)).toEqual(['09'])
  // After exactly 30 minutes, the 1800 seconds are over: the end itself no longer counts as
  // running.
  pass(1)
  expect(await running(tomatoes)).toEqual([])
})

// Relays 01 and 02 move the same actuator in opposite directions, so one blocks the other until it
// is stopped. Relay 03 belongs to another actuator and runs alongside.
test('an actuator goes one way at a time', async () => {
  await command(tomatoes, 1, '02', 170)
  expect(await command(tomatoes, 1, '01', 170)).toMatchObject({ code: 0, msg: '卷帘正在反向运行，请先停止' })
  await command(tomatoes, 1, '03', 60)
  expect(await running(tomatoes)).toEqual(['02', '03'])

  // The same command once more doesn't add to the first one.
  pass(2)
  // The new end counts from this command: 06:02:00 plus 170 seconds is 06:04:50. Added to the
  // first run, which ends at 06:02:50, it would be 06:05:40.
  expect(await command(tomatoes, 1, '02', 170)).toMatchObject({ result: '2027-07-01 06:04:50' })
  await command(tomatoes, 2, '02')
  // The stop ended relay 02, and relay 03 had finished its 60 seconds by itself.
  expect(await running(tomatoes)).toEqual([])
  expect(await command(tomatoes, 1, '01', 170)).toMatchObject({ code: 1 })
})

test('on a slow network a stop is always carried out, and no start that was sent before it', async () => {
  const [start, stop] = [1, 2] as const
  const sent = (secondsAgo: number) => Date.now() - secondsAgo * 1000
  expect(await command(tomatoes, start, '09', 1800, sent(0))).toMatchObject({ code: 1 })
  pass(5)
  // This stop was on its way for two minutes and still counts.
  expect(await command(tomatoes, stop, '09', 0, sent(120))).toMatchObject({ code: 1 })
  expect(await running(tomatoes)).toEqual([])

  // The stop that was sent later arrives first. A start sent 5 seconds ago lies between the two
  // and is refused, so the latest sending time decides, not the latest arrival.
  expect(await command(tomatoes, stop, '09', 0, sent(3))).toMatchObject({ code: 1 })
  expect(await command(tomatoes, stop, '09', 0, sent(9))).toMatchObject({ code: 1 })
  const overtaken = { code: 0, msg: '设备刚刚被停止，没有开启，需要时请重试' }
  expect(await command(tomatoes, start, '09', 1800, sent(5))).toMatchObject(overtaken)
  expect(await command(tomatoes, start, '09', 1800, sent(16))).toMatchObject({ code: 0 })
  // A negative age puts the sending time a minute ahead of the clock; such a start is refused as
  // well.
  expect(await command(tomatoes, start, '09', 1800, sent(-60))).toMatchObject({ code: 0 })
  expect(await running(tomatoes)).toEqual([])

  expect(await command(tomatoes, start, '03', 60, sent(5)), 'another actuator').toMatchObject({ code: 1 })
  // Sent 2 seconds ago, so after the newest stop, which was sent 3 seconds ago.
  expect(await command(tomatoes, start, '09', 1800, sent(2))).toMatchObject({ code: 1 })
})

test('a command that nothing can carry out is refused with the reason', async () => {
  expect(await command(cucumbers, 1, '09', 600)).toMatchObject({ code: 0, msg: '设备离线，请检查设备的电源和网络' })
  // The demo data has no run time for relay 07, and the command brings none either.
  expect(await command(tomatoes, 1, '07', 0)).toMatchObject({ code: 0, msg: '请先记录通风3的运行时间' })
  expect(await command(tomatoes, 1, '10', 60)).toMatchObject({ code: 0 })
  expect(await command(tomatoes, 1, '03', 60 * 60), 'a vent travels a minute').toMatchObject({ code: 0 })
})

test('readings follow the day and what runs', async () => {
  setClock('2027-07-01 03:00')
  const night = await reading(tomatoes)
  setClock('2027-07-01 12:00')
  const noon = await reading(tomatoes)
  expect(night.sun).toBe(0)
  expect(noon.awd).toBeGreaterThan(night.awd + 5)
  // Asking twice at the same moment must give the same values, so readings can't contain fresh
  // chance on each call.
  expect(await reading(tomatoes)).toEqual(noon)

  for (const vent of ['03', '05', '07']) await command(tomatoes, 1, vent, 60)
  await command(tomatoes, 1, '09', 1800)
  // Long enough for the vents' 60 seconds and the 30 minutes of watering to be over, so the
  // readings show their effect afterwards.
  pass(35)
  const later = await reading(tomatoes)
  expect(later.awd).toBeLessThan(noon.awd - 3)
  expect(later.lsd).toBeGreaterThan(noon.lsd + 3)
})

// The lost controller keeps showing the time of its last report, not the time of asking.
test('a controller without contact leaves its last reading, and a greenhouse without a controller none', async () => {
  const { data_online, datetime } = await reading(cucumbers)
  expect(data_online).toBe(-1)
  expect(readDateTime(datetime).isBefore('2027-07-01')).toBe(true)
  expect(await reading(seedlings)).toBeUndefined()
})

test('rules act when their conditions become true, however often anybody looks', async () => {
  const start = '2027-10-05 00:00'
  const acted = () =>
    db.select({ relay: relayRuns.relay, at: relayRuns.startedAt }).from(relayRuns).orderBy(relayRuns.startedAt)

  setClock(start)
  await reading(strawberries)
  const atFirst = await acted()
  // Three days pass with nobody looking. The list must not evaluate rules, while the readings
  // after it have to catch up on the whole period.
  pass(3 * 24 * 60)
  await fetchResult(listGreenhouses)
  expect(await acted(), 'a list starts no relay').toEqual(atFirst)
  // Eight phones ask at once. If two of them worked through the same three days separately, runs
  // would appear twice and differ from the stepwise pass below.
  await Promise.all(Array.from({ length: 8 }, () => reading(strawberries)))
  const atOnce = await acted()

  await forgetWhatRan()
  setClock(start)
  // The same 72 hours again, now looked at every 4 hours, which makes 19 readings. The runs must
  // have the same relays and the same starting times as after the single long catch-up.
  for (let hours = 0; hours <= 72; hours += 4, pass(240)) await reading(strawberries)
  expect(await acted()).toEqual(atOnce)

  const opened = atOnce.find(({ relay }) => relay === '03')!
  await forgetWhatRan()
  // Goes back to one minute before the vent opened. The rule 'wd>28$03-0' has to act in the very
  // minute in which the temperature passes 28, not at the time when somebody looked.
  vi.setSystemTime(opened.at.getTime() - 60_000)
  expect((await reading(strawberries)).awd).toBeLessThanOrEqual(28)
  pass(1)
  expect((await reading(strawberries)).awd).toBeGreaterThan(28)
  expect(await running(strawberries)).toContain('03')
})

test('for two days rules start, stop and contradict each other, and none waters while one forbids it', async () => {
  // Two rules overlap on purpose: with soil moisture between 30 and 40, one asks for watering and
  // the other forbids it, and the one that forbids must win.
  const rules = ['gz>10000$09-2', 'trsd<40$09-0', 'trsd>30$09-3', 'gz<1000$02-1', 'gz>2000$01-0']
  const rule = { greenhouseId: strawberries, name: '', isOn: true, needsAll: true }
  await db.delete(automationRules).where(eq(automationRules.greenhouseId, strawberries))
  await db.insert(automationRules).values(rules.map((text) => ({ ...rule, text })))
  setClock('2027-01-02 00:00')

  for (let minutes = 0; minutes < 48 * 60; minutes += 30, pass(30)) {
    const { lsd, sun, datetime } = await reading(strawberries)
    const runs = await running(strawberries)
    if (lsd > 30) expect(runs, `${datetime}: ${lsd} %`).not.toContain('09')
    const [lastOfBlind] = await db
      .select()
      .from(relayRuns)
      .where(inArray(relayRuns.relay, ['01', '02']))
      .orderBy(desc(relayRuns.id))
      .limit(1)
    // Between 1000 and 2000 lux neither rule for the blind applies, so whatever moved last is
    // accepted; the value is then compared with itself.
    expect(lastOfBlind?.relay, `${datetime}: ${sun} lux`).toBe(
      sun > 2000 ? '01' : sun < 1000 ? '02' : lastOfBlind?.relay,
    )
  }
  const watered = await db.select().from(relayRuns).where(eq(relayRuns.relay, '09'))
  const days = watered.map(({ startedAt }) => dateText(startedAt))
  // Shows that the ban doesn't suppress watering altogether: it started on both days.
  expect(days).toEqual(expect.arrayContaining(['2027-01-02', '2027-01-03']))
})

// A rule's text has two parts around the dollar sign, and a phone may send just the one that it
// changed. The rule acts at the first reading; saving the same content or switching on what is
// already on must not make it act again.
test('a rule that is saved as it was does not act again, and each phone changes only its own part of it', async () => {
  await db.delete(automationRules).where(eq(automationRules.greenhouseId, strawberries))
  const rule = { greenhouseId: strawberries, name: '浇水半小时', text: 'wd>0$09-0', isOn: true, needsAll: true }
  const [stored] = await db.insert(automationRules).values(rule).returning()
  const save = (rule_config_describe: string) => {
    const fields = { id: stored!.id, ruleGhId: strawberries, create_by: '', update_by: '', create_time: '' }
    return fetchResult(saveAutomationRule, { ...fields, rule_config_describe }, newIdempotencyKey())
  }
  const runs = () => db.$count(relayRuns, eq(relayRuns.relay, '09'))

  await reading(strawberries)
  pass(60)
  await save('$')
  await save('wd>0$09-0')
  await fetchResult(setAutomationRuleEnabled, { ruleId: stored!.id, isUse: 1 })
  await fetchResult(setGreenhouseAutoMode, { id: strawberries, ghIsAuto: 1 })
  pass(10)
  await reading(strawberries)
  expect(await runs()).toBe(1)

  // Each of these replaces one part and keeps the other: 'wd>1$' and then '$09-1' leave
  // 'wd>1$09-1'. The rule has changed, so it may act a second time.
  await save('wd>1$')
  await save('$09-1')
  pass(10)
  await reading(strawberries)
  expect(await runs()).toBe(2)
  expect((await fetchResult(listAutomationRules, { dpId: strawberries }))![0]).toMatchObject({
    rule_config_describe: 'wd>1$09-1',
    rule_config_is_use: 1,
  })
})

test('a farmer writes rules and decides when they may act', async () => {
  const rules = async () => (await fetchResult(listAutomationRules, { dpId: tomatoes })) ?? []
  const save = async (id: number | null, rule_config_describe: string, rule_config_is_use: 0 | 1 = 0) =>
    (
      await ask(
        saveAutomationRule,
        {
          id,
          ruleGhId: tomatoes,
          create_by: '',
          update_by: '',
          create_time: '',
          rule_config_name: '通风3全开',
          rule_config_describe,
          rule_config_is_use,
          rule_config_trigger_type: 1,
          rule_config_operate_device: '07',
          rule_config_open_state: '0',
          rule_config_time: '0',
        },
        newIdempotencyKey(),
      )
    ).data

  // Refused, since it has a condition but no relay to move.
  expect(await save(null, 'wd>60')).toMatchObject({ code: 0 })
  expect(await save(null, 'wd>60$07-0')).toMatchObject({ code: 1 })
  const [{ id } = { id: 0 }] = await rules()

  // The vent's run time hasn't been measured, so the rule couldn't act.
  const refusal = { code: 0, msg: '请先记录通风3的运行时间' }
  expect((await ask(setAutomationRuleEnabled, { ruleId: id, isUse: 1 })).data).toMatchObject(refusal)
  await ask(saveRelayDefault, { ghId: tomatoes, deviceId: controllerOf[tomatoes]!, relay: '07', time: 45 })
  await fetchResult(setAutomationRuleEnabled, { ruleId: id, isUse: 1 })
  await save(id, 'wd>5$07-0', 1)
  expect(await rules()).toMatchObject([{ id, rule_config_describe: 'wd>5$07-0', rule_config_is_use: 1 }])

  pass(5)
  // The rule is on and its condition holds, but the greenhouse isn't automatic yet, so nothing
  // starts.
  expect(await running(tomatoes)).toEqual([])
  await fetchResult(setGreenhouseAutoMode, { id: tomatoes, ghIsAuto: 1 })
  expect((await fetchResult(getGreenhouse, { dpId: tomatoes }))!.dpList.gh_is_auto).toBe(1)
  pass(5)
  // Called for its effect: asking lets the rules act, and the table is read only afterwards.
  await running(tomatoes)
  expect(await db.select().from(relayRuns)).toMatchObject([{ relay: '07', order: '智能规则：通风3全开' }])
})

test('fifty rules that nobody looked after for a week keep nobody waiting, and there are no more', async () => {
  const rule = { greenhouseId: strawberries, name: '通风1', isOn: true, needsAll: true }
  await db.delete(automationRules).where(eq(automationRules.greenhouseId, strawberries))
  // Each pair of them opens and closes a vent whenever the temperature crosses a line.
  const texts = Array.from({ length: 25 }, (_, step) => [`wd>${15 + step}$03-0`, `wd<${15 + step}$04-1`]).flat()
  // 25 steps of two rules make the 50 that are allowed, with limits from 15 to 39 degrees.
  await db.insert(automationRules).values(texts.map((text) => ({ ...rule, text })))
  // Lets the rules act once now, so that the next reading has one week to catch up on.
  await reading(strawberries)
  pass(7 * 24 * 60)
  const start = performance.now()
  await reading(strawberries)
  expect(performance.now() - start).toBeLessThan(1000)
  expect(await db.$count(relayRuns)).toBeGreaterThan(10)

  const { fields } = samples.find(({ operation }) => operation === saveAutomationRule)!
  // An id of null asks for a new rule, which would be the 51st.
  const oneMore = await ask(saveAutomationRule, { ...(await fields(db)), id: null } as never, newIdempotencyKey())
  expect(oneMore.data).toMatchObject({ code: 0, msg: '最多保存50条，请先修改不再需要的' })
})

test('thousands of commands leave no more than the last runs, and of each actuator how it stands', async () => {
  const run = {
    controller: controllerOf[tomatoes]!,
    startedAt: new Date(0),
    endsAt: new Date(1),
    stoodAt: 0,
    order: '',
  }
  await db.insert(relayRuns).values({ ...run, relay: '01' })
  await db.insert(relayRuns).values(Array.from({ length: 1500 }, () => ({ ...run, relay: '09' })))
  await command(tomatoes, 1, '09', 60)
  // Of 1502 runs, the newest 1000 stay, all of relay 09, and one more: the run of relay 01 is
  // older than these but is the last of its actuator.
  expect(await db.$count(relayRuns)).toBe(1001)
  expect(await db.$count(relayRuns, eq(relayRuns.relay, '01'))).toBe(1)
})

test('run times and watering plans are stored in place of earlier ones', async () => {
  const did = controllerOf[tomatoes]!
  const save = async (relay: string, time: string | number) =>
    (await ask(saveRelayDefault, { ghId: tomatoes, deviceId: did, relay, time })).data
  expect(await save('05', 45)).toMatchObject({ code: 1, result: '45' })
  expect(await save('09', '45,120,600')).toMatchObject({ code: 1 })
  // Watering needs three times above zero and a vent one; relay 11 takes none. The lists read
  // below also prove that a refused value leaves the earlier one in place.
  for (const [relay, time] of [
    ['09', '30'],
    ['05', '-1'],
    ['05', 0],
    ['09', '0,30,60'],
    ['11', 5],
  ] as const) {
    expect(await save(relay, time)).toMatchObject({ code: 0, result: '' })
  }
  const { deviceConf } = (await fetchResult(listRelayDefaults, { deviceId: did }))!
  expect(deviceConf).toContainEqual({ relay: '05', time: 45 })
  expect(deviceConf).toContainEqual({ relay: '09', time: '45,120,600' })
  const plans = await fetchResult(getRelayDefault, { deviceId: did, relay: '09' })
  expect(plans).toEqual({ deviceConf: { relay: '09', time: '45,120,600' } })
})

test('the older editor keeps watering rules that only their farmer changes', async () => {
  const rule = { ruleConfigName: '早上浇水', ruleConfigTriggerType: 1, ruleConfigOpenState: '01' } as const
  const create = { ruleid: '', create_by: '', ruleConfigOperateChannelId: '09', ruleConfigIsUse: 1 } as const
  await fetchResult(createWateringRuleLegacy, { ...rule, ...create, ruleConfigTime: 1800 }, newIdempotencyKey())
  const [{ id } = { id: 0 }] = await db.select().from(wateringRules)

  const change = { ...rule, id: String(id), ruleConfigIsUse: 0, ruleConfigOpenState: '00', ruleConfigTime: '' } as const
  await fetchResult(updateWateringRuleLegacy, change)
  await askAs(stranger)
  // A stranger who knows the id is refused, and the row checked next still has the farmer's name.
  expect((await ask(updateWateringRuleLegacy, { ...change, ruleConfigName: '' })).data.code).toBe(0)
  expect(await db.select().from(wateringRules)).toMatchObject([{ name: '早上浇水', isOn: false, seconds: null }])
})

test('nobody sees or moves what belongs to somebody else', async () => {
  // Read while still asking as the farmer, because the stranger couldn't learn the id. At least
  // one rule must be left over from earlier tests.
  const [rule] = (await fetchResult(listAutomationRules, { dpId: strawberries }))!
  await askAs(stranger)
  expect(await fetchResult(listGreenhouses)).toEqual({ mapList: [] })

  const did = controllerOf[strawberries]!
  const attempts = [
    ask(getGreenhouse, { dpId: strawberries }),
    ask(getGreenhouseReadings, { dpId: strawberries }),
    ask(listRunningRelayOrders, { did }),
    ask(listRelayDefaults, { deviceId: did }),
    ask(saveRelayDefault, { ghId: strawberries, deviceId: did, relay: '03', time: 1 }),
    ask(listAutomationRules, { dpId: strawberries }),
    ask(setGreenhouseAutoMode, { id: strawberries, ghIsAuto: 0 }),
    ask(setAutomationRuleEnabled, { ruleId: rule!.id, isUse: 0 }),
  ]
  for (const { data } of await Promise.all(attempts)) expect(data).toMatchObject({ code: 0, result: '' })
  expect(await command(strawberries, 1, '09', 60)).toMatchObject({ code: 0 })
})
