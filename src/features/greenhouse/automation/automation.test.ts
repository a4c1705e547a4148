/*
 * Drives the rule list and the rule editor on a simulated phone, and checks both what the farmer
 * reads and which rows the servers store. The tests share one database, so the rules and the auto
 * mode of two greenhouses are put back before each of them. Failures are staged per operation on
 * the phone, which leaves the other requests answered as usual.
 */
import { eq } from 'drizzle-orm'
import { beforeEach, expect, test, vi } from 'vitest'
import { demoGreenhouses } from '../../../../server/features/greenhouse/demo'
import { greenhouses } from '../../../../server/features/greenhouse/tables'
import { automationRules, relayRuns } from '../../../../server/features/greenhouse/tables'
import { pass } from '../../../../tests/harness/clock'
import { askAsDemoFarmer } from '../../../../tests/harness/farmer'
import { openPhone, type Phone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import {
  getGreenhouse,
  getGreenhouseReadings,
  listAutomationRules,
  saveAutomationRule,
  setAutomationRuleEnabled,
  setGreenhouseAutoMode,
} from '../operations'
import { fetchResult } from '@/shell/ask'

const { tomatoes, strawberries } = demoGreenhouses
const list = '/pages/wlServices/agricultural/Intelligent/Intelligent'
const editor = '/pages/wlServices/agricultural/addRule/addRule'

/**
 * `gh_is_auto` in the address is just what the page shows at first. Once the list has loaded, the
 * servers' value replaces it.
 */
const openList = (greenhouse: number, isAutomatic: 0 | 1, offline = false) =>
  openPhone({ signedIn: true, offline, at: `${list}?id=${greenhouse}&gh_is_auto=${isAutomatic}` })

/**
 * The order by id makes `.at(-1)` the rule with the highest id, which the tests below rely on.
 */
const rulesOf = (greenhouse: number) =>
  db.select().from(automationRules).where(eq(automationRules.greenhouseId, greenhouse)).orderBy(automationRules.id)

async function setThreshold(phone: Phone, name: string, value: number) {
  const slider = (await phone.control(name, 1)) as HTMLInputElement
  slider.value = String(value)
  // Setting `value` from code fires no event, so the page would not hear of the new threshold
  // without this one.
  slider.dispatchEvent(new Event('input'))
}

/**
 * Read once while the module loads, before a test can change the table. This copy is what gets
 * restored.
 */
const demoRules = await db.select().from(automationRules)

beforeEach(async () => {
  await db.delete(automationRules)
  // The stored ids are inserted again as they were, which an identity column accepts only with
  // this override.
  await db.insert(automationRules).overridingSystemValue().values(demoRules)
  await db.update(greenhouses).set({ isAutomatic: false }).where(eq(greenhouses.id, tomatoes))
  await db.update(greenhouses).set({ isAutomatic: true }).where(eq(greenhouses.id, strawberries))
})

test('a farmer makes a rule, switches it on, and it waters by itself', async () => {
  // Only `Date` is faked. Real timers go on, so the page's own waiting still ends.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-07-01T12:00:00+08:00') })
  const phone = await openList(tomatoes, 0)
  await phone.see('要管理智能规则，请开启青庐智能规则')
  await phone.tap('青庐智能规则')
  await phone.see('该大棚没有关于 浇水 的智能规则，请创建')

  await phone.tap('添加规则')
  await phone.isAt(`${editor}?id=${tomatoes}`)
  await phone.tap('土壤湿度')
  // A threshold of 0 with "above" is a condition that can't fail, and the editor says so when it
  // is confirmed. The panel stays open, so the next taps correct the same condition.
  await setThreshold(phone, '土壤湿度', 0)
  await phone.tap('高于')
  await phone.tap('确定')
  await phone.see('“土壤湿度 > 0 %”一直成立')
  await phone.tap('低于')
  await setThreshold(phone, '土壤湿度', 29)
  // One tap raises 29 by one step, hence the `< 30 %` below.
  await phone.tap('调高')
  await phone.tap('确定')
  await phone.tap('温度')
  await setThreshold(phone, '温度', 5)
  await phone.tap('确定')
  await phone.see('< 30 %', '> 5 °C')
  await phone.tap('浇水')
  await phone.tap('半小时')
  await phone.tap('完成配置')
  await phone.see('规则创建成功，打开它的开关后才会执行', '浇水半小时\n温度 > 5 °C 且 土壤湿度 < 30 %')
  // Conditions come first, joined by `&&` because all are needed, then `$` and the action.
  // Temperature leads although soil moisture was chosen first: the editor holds its conditions in
  // the order of `measures`, not of the taps.
  expect(await rulesOf(tomatoes)).toMatchObject([
    { name: '浇水半小时', text: 'wd>5&&trsd<30$09-0', needsAll: true, isOn: false },
  ])

  await phone.seeSwitch('启用浇水半小时', false)
  await phone.tap('启用浇水半小时')
  await phone.seeSwitch('启用浇水半小时', true)
  pass(10 * 60)
  await askAsDemoFarmer()
  // The run is looked for after ten minutes and a request for the readings. Its relay `09` is the
  // one named after the `$` in the rule's text.
  await fetchResult(getGreenhouseReadings, { dpId: tomatoes })
  const [run] = await db.select().from(relayRuns).where(eq(relayRuns.controller, 'QL2503000101'))
  expect(run).toMatchObject({ relay: '09' })
})

test('the rules stand by actuator, and a stored one is changed', async () => {
  const phone = await openList(strawberries, 1)
  await phone.see('浇水半小时')
  await phone.dontSee('通风1全开')
  await phone.tap('通风2')
  await phone.dontSee('浇水半小时')
  await phone.tap(/^通风2全开/)
  await phone.see('修改智能规则', '> 25 °C', '> 60 RH%', '全开')

  // The phone may close the app at any time, and the rule is still there afterwards.
  await phone.restart()
  await phone.see('修改智能规则', '> 25 °C')
  // The tap turns "all conditions" off, so the stored text joins with `||` and `needsAll` is
  // false.
  await phone.tap('满足全部条件')
  await phone.tap('湿度')
  await phone.tap('光照')
  await setThreshold(phone, '光照', 30_000)
  await phone.tap('确定')
  // A rule has one actuator. Another can't be picked until the chosen one is tapped again to
  // release it, as the next taps do.
  await phone.tap('通风1')
  await phone.see('已经选择了一个执行设备，请取消选中的设备后添加')
  await phone.tap('通风2')
  await phone.tap('通风1')
  await phone.tap('全关')
  await phone.tap('完成配置')
  await phone.see('规则更新成功')
  expect((await rulesOf(strawberries)).at(-1)).toMatchObject({
    name: '通风1全关',
    text: 'wd>25||gz>30000$04-1',
    needsAll: false,
    isOn: false,
  })
})

test('new conditions are stored, also where the rule does what it did', async () => {
  const phone = await openList(strawberries, 1)
  await phone.tap('通风2')
  await phone.tap(/^通风2全开/)
  // Humidity was chosen already, so this tap drops it and `wd>25` remains. Name and action stay
  // the same, and the change must be stored all the same.
  await phone.tap('湿度')
  await phone.tap('完成配置')
  await phone.see('规则更新成功')
  expect((await rulesOf(strawberries)).at(-1)).toMatchObject({ name: '通风2全开', text: 'wd>25$05-0' })
})

test('a rule needs a condition and an action, and what was closed counts for nothing', async () => {
  const phone = await openPhone({ signedIn: true, at: `${editor}?id=${tomatoes}` })
  await phone.tap('完成配置')
  await phone.see('没有选择触发条件')
  await phone.tap('温度')
  // Closing a panel discards the choice, while 确定 keeps it. That is why the next attempt still
  // lacks a condition, although two panels were opened.
  await phone.tap('关闭')
  await phone.tap('浇水')
  await phone.tap('关闭')
  await phone.tap('完成配置')
  await phone.see('没有选择触发条件')
  await phone.tap('温度')
  await phone.tap('确定')
  await phone.tap('完成配置')
  await phone.see('没有选择执行设备')
  // Both checks come before the request, so none of the three attempts reaches the servers.
  expect(phone.sent(saveAutomationRule)).toEqual([])
})

test('one rule is made, however often the button is tapped and whether or not the reply arrives', async () => {
  const phone = await openPhone({ signedIn: true, at: `${editor}?id=${tomatoes}` })
  await phone.tap('温度')
  await phone.tap('确定')
  await phone.tap('卷帘')
  await phone.tap('全开')

  phone.answers(saveAutomationRule, { code: 0, msg: '请稍后再试', result: '' })
  await phone.tap('完成配置')
  await phone.see('规则创建失败。错误信息：请稍后再试')
  phone.answers(saveAutomationRule, {}, 502)
  await phone.tap('完成配置')
  await phone.see('网络请求错误，错误代码：502')

  // After this the farmer can't know whether the rule was made. The retry must not add a second
  // one, which the single row at the end proves.
  phone.losesReply(saveAutomationRule)
  await phone.tap('完成配置')
  await phone.see('网络连接失败，请稍后重试')

  let reply = () => {}
  phone.network.answer(saveAutomationRule, async (askServers) => {
    // Holds the answer back until `reply()` is called, so that the second tap falls into the time
    // when the first request is still under way.
    await new Promise<void>((resolve) => (reply = resolve))
    return askServers()
  })
  const tapped = phone.sent(saveAutomationRule).length
  await phone.tap('完成配置')
  await phone.tap('完成配置')
  expect(phone.sent(saveAutomationRule)).toHaveLength(tapped + 1)
  reply()
  // What the devices tab says while it loads may take the place of the success.
  await phone.isAt('/pages/index/cloudDevice')
  // Nobody set 28: it is the threshold a measure starts with until the slider is moved. The array
  // must match in length too, so a duplicate rule would fail here.
  expect(await rulesOf(tomatoes)).toMatchObject([{ text: 'wd>28$01-0' }])
})

test('a switch shows what the servers have', async () => {
  const phone = await openList(strawberries, 1)
  await phone.see('浇水半小时')

  phone.fails(setAutomationRuleEnabled)
  await phone.tap('启用浇水半小时')
  await phone.see('网络连接失败，请稍后重试')
  // The switch turns at the tap, before the servers answer, and has to go back when the request
  // fails.
  await phone.seeSwitch('启用浇水半小时', true)

  // A refusal arrives as a normal reply with code 0, not as a network error. The rules stay in
  // view because the main switch returns to on.
  phone.answers(setGreenhouseAutoMode, { code: 0, msg: '', result: '' })
  await phone.tap('青庐智能规则')
  await phone.see('关闭操作失败', '浇水半小时')

  // Another phone has switched everything off meanwhile.
  await db.update(greenhouses).set({ isAutomatic: false }).where(eq(greenhouses.id, strawberries))
  // The address still says `gh_is_auto=1` after the restart, so the text below can only come from
  // the servers' answer.
  await phone.restart()
  await phone.see('要管理智能规则，请开启青庐智能规则')
})

test('a rule whose actuator has no run time is not switched on', async () => {
  // Written straight into the table, because the test is about switching a rule on and not about
  // making it.
  const rule = { greenhouseId: tomatoes, name: '通风3全开', text: 'wd>30$07-0', isOn: false, needsAll: true }
  await db.insert(automationRules).values(rule)
  await db.update(greenhouses).set({ isAutomatic: true }).where(eq(greenhouses.id, tomatoes))
  const phone = await openList(tomatoes, 1)
  await phone.tap('通风3')
  await phone.tap('启用通风3全开')
  await phone.see('更新失败 请先记录通风3的运行时间')
  await phone.seeSwitch('启用通风3全开', false)
})

test('the list says why it is empty', async () => {
  const offline = await openList(strawberries, 1, true)
  await offline.see('请求错误。请检查网络连接', '智能规则没有加载出来')
  offline.network.offline = false
  await offline.tap('重新加载')
  await offline.see('浇水半小时')

  offline.answers(listAutomationRules, {}, 500)
  await offline.restart()
  await offline.see('请求错误。错误代码：500')

  // Without an id the load ends before it asks for anything, so neither the greenhouse nor its
  // rules are requested.
  const nameless = await openPhone({ signedIn: true, at: list })
  await nameless.see('找不到大棚id，数据错误')
  expect([...nameless.sent(getGreenhouse), ...nameless.sent(listAutomationRules)]).toEqual([])
})
