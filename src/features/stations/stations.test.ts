/*
 * Walks through the station pages as a farmer would, on a simulated phone against demo servers,
 * and checks what the screen says. Replies can be made to fail, to get lost or to be replaced,
 * until `recovers` ends that. The tests build on each other's data: a station that one renames is
 * opened by its new name in the next, so their order matters. The last test calls the reading
 * functions directly.
 */
import { and, eq, isNull } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { messages } from '../../../server/features/messages/tables'
import { sampleFieldStations } from '../../../server/features/stations/demo'
import { fieldWarningSettings } from '../../../server/features/stations/tables'
import { pass } from '../../../tests/harness/clock'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import {
  bindFieldStation,
  checkFieldStationCode,
  getFieldStationHistory,
  getWeatherForecast,
  saveFieldWarningSetting,
  updateFieldStation,
} from './operations'
import { verdictOn, windFrom } from './readings'
import { shanghai } from '@/shell/dates'

/**
 * Opens a station from the list. Waiting for the pressure label means that readings have arrived,
 * and it holds only while the station's pressure is from 990 to below 1040, where `verdictOn` says
 * 正常.
 */
async function openStation(name: string | RegExp) {
  const phone = await openPhone({ signedIn: true })
  await phone.tap('青畴')
  await phone.tap(name)
  await phone.see('大气压：正常')
  return phone
}

test('a farmer scans a new station, says where it stands, and finds it in the list', async () => {
  const [code = ''] = sampleFieldStations.free
  const phone = await openPhone({ signedIn: true, at: `/pages/qingchou/device/addDevice?id=${code}` })
  await phone.tap('保存')
  await phone.see('请选择地址')
  await phone.tap(/请选择位置/)
  await phone.type(/地址/, '山东省潍坊市寿光市孙家集街道')
  await phone.tap('确定')
  await phone.see('孙家集街道')
  await phone.type('设备名称', '南坡梨园')
  await phone.tap('梨')
  // The servers carry out the binding although the phone sees an error, so the next save meets a
  // station that is already bound to this user.
  phone.losesReply(bindFieldStation)
  await phone.tap('保存')
  await phone.see('请求失败，请稍后重试')
  phone.recovers(bindFieldStation)
  // The repeat is a new request: the station was bound, but the reply got lost.
  await phone.type('设备名称', '南坡老梨园')
  await phone.tap('保存')
  await phone.see('创建成功')
  await phone.tap('青畴')
  await phone.tap(/南坡老梨园/)
  await phone.see('孙家集街道', '10亩')
  await phone.tap('预警信息')
  await phone.tap('预警设置')
  await phone.see('空气温度提醒')
  // A station that was just bound has its settings already, with one control for each direction.
  expect(phone.controls(/^空气温度提醒 (低于|高于)$/)).toHaveLength(2)
})

test('the front home shows one station after the other, and adds one by its code', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/qingchou/index/index' })
  await phone.see('苹果', '18亩')
  await phone.type('搜索设备', '葡萄')
  await phone.tap(/^河东葡萄园/)
  await phone.see('6.5亩')
  await phone.tap('添加设备')
  await phone.tap('手动输入设备码')
  await phone.type('设备编号', sampleFieldStations.taken)
  await phone.tap('确定')
  await phone.see('这台设备已经是您的了')
  // The words of a refusal must reach the farmer as the server sent them, here with status 429.
  phone.answers(checkFieldStationCode, { code: 3, msg: '操作太频繁，请稍后再试' }, 429)
  await phone.tap('添加设备')
  await phone.tap('手动输入设备码')
  await phone.type('设备编号', sampleFieldStations.unknown)
  await phone.tap('确定')
  await phone.see('操作太频繁，请稍后再试')
  phone.recovers(checkFieldStationCode)
  await phone.tap('关闭')
  await phone.tap('添加设备')
  await phone.tap('手动输入设备码')
  // Takes the last free code, because the test before has bound the first.
  await phone.type('设备编号', sampleFieldStations.free.at(-1)!)
  await phone.tap('确定')
  await phone.isAt('/pages/qingchou/device/addDevice')
})

test('the inbox tells of a frost, and leads to the station that warns of it', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/services/alerts/alerts' })
  // A January morning in Shanghai time, set before the restart so that the app starts anew in the
  // frost.
  vi.setSystemTime('2027-01-10T09:00:00+08:00')
  await phone.restart()
  await phone.see(/气象站预警\n.*(北坡苹果园|河东葡萄园)：空气温度-.*防冻/)
  await phone.tap(/气象站预警/)
  await phone.see(/北坡苹果园|河东葡萄园/, '预警信息')
  await phone.tap('返回')
  await phone.rest()
  // Counts in the table itself and for all users: no station warning may be left unread once the
  // message was opened.
  expect(await db.$count(messages, and(eq(messages.kind, 'tag_field_info'), isNull(messages.readAt)))).toBe(0)
})

test('a station subscribes a package once', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/qingchou/pro/pro' })
  await phone.tap(/葡萄/)
  await phone.see('环境提醒', '供参考，不会自动提醒')
  await phone.tap('光照提醒')
  // The limit ends in three zeros and carries its unit: 20000lux would match, 20lux would not.
  await phone.see(/适宜光照\s*最高：\d+000lux/)
  await phone.tap('关闭')
  await phone.tap('订阅套餐')
  await phone.tap(/河东葡萄园/)
  await phone.see('订阅成功')
  await phone.tap('订阅套餐')
  await phone.see('北坡苹果园')
  // A station that has the package is no longer offered, while the one without it still is.
  await phone.dontSee('河东葡萄园')
})

test('what was changed of a station stands everywhere, and no later visit takes it back', async () => {
  const phone = await openStation(/河东葡萄园/)
  await phone.tap('设备信息')
  await phone.type('设备名称', '')
  // Tapping a crop is what saves the form, so the empty name is refused here and the crop has to
  // be tapped again below.
  await phone.tap('草莓')
  await phone.see('请输入青畴名称')
  await phone.type('设备名称', '东头大棚')
  await phone.tap('草莓')
  await phone.see('青畴数据更新成功')
  await phone.restart()
  await phone.tap('返回')
  await phone.see('东头大棚', '草莓')
  // This second visit changes the crop alone. The name from the first visit must survive it.
  await phone.tap('设备信息')
  await phone.tap('西瓜')
  await phone.see('青畴数据更新成功')
  await phone.tap('返回')
  await phone.see('东头大棚', '西瓜')
})

test('a name that is typed just before a crop is tapped is kept, and so is what could not be sent', async () => {
  const phone = await openStation(/东头大棚/)
  await phone.tap('设备信息')
  // The area of 8 is typed while saving fails and is never typed again. The later save has to
  // carry it along with the new name and crop, as the last line checks.
  phone.fails(updateFieldStation)
  await phone.type('地块面积', '8')
  await phone.tap('梨')
  await phone.see('网络连接失败')
  phone.recovers(updateFieldStation)
  await phone.type('设备名称', '河东果园')
  await phone.tap('草莓')
  await phone.see('青畴数据更新成功')
  await phone.dontSee('没有保存')
  await phone.tap('返回')
  await phone.see('河东果园', '草莓', '8亩')
})

test('a warning keeps the limits that a farmer sets, and a switch that was not saved returns', async () => {
  const phone = await openStation(/北坡苹果园/)
  await phone.tap('预警信息')
  await phone.tap('预警设置')
  phone.fails(saveFieldWarningSetting)
  await phone.tap('空气温度提醒 低于')
  await phone.see('网络连接失败')
  await phone.rest()
  // The change never reached the servers, so the switch goes back to on.
  await phone.seeSwitch('空气温度提醒 低于', true)
  // It takes no tap before the servers have said how it stands.
  await expect.poll(() => document.querySelector('.van-switch--loading')).toBeNull()
  phone.recovers(saveFieldWarningSetting)
  // Unlike the failure above, this save does arrive and only its reply is lost, so the switch must
  // end up off.
  phone.losesReply(saveFieldWarningSetting)
  await phone.tap('空气温度提醒 低于')
  await phone.seeSwitch('空气温度提醒 低于', false)
  phone.recovers(saveFieldWarningSetting)

  await phone.tap(/空气温度提醒 值/)
  await phone.tap('高于')
  // Meanwhile, another phone sets the value.
  await db.update(fieldWarningSettings).set({ limit: 3 }).where(eq(fieldWarningSettings.id, 1))
  // Only the direction was changed on this phone. The result has to join it with the other phone's
  // limit: 高于 from here, 3 from there.
  await phone.tap('确定')
  await phone.see('设置保存成功', '高于3℃')
  // Until the sheet has gone, its buttons are there to be tapped.
  await phone.dontSee('起始时间')
  await phone.dontSee('起始时间')
  await phone.tap(/空气温度提醒 值/)
  await phone.tap('低于')
  await phone.tap('确定')
  await phone.see('低于3℃')
})

test('a day whose readings did not arrive shows those of no other day', async () => {
  const phone = await openStation(/北坡苹果园/)
  await phone.tap('历史记录')
  await phone.control(/./)
  await phone.see('℃')
  // The day tapped next can't load. The readings of the day before must go from the screen, or
  // they would pass for those of the new day.
  phone.fails(getFieldStationHistory)
  await phone.tap(/\d\d\/\d\d/)
  await phone.see('网络连接失败')
  await phone.dontSee('℃')
  phone.recovers(getFieldStationHistory)
  await phone.tap('重新加载')
  await phone.see('℃')
})

test('the weather is that of the district where the station stands', async () => {
  const phone = await openStation(/北坡苹果园/)
  await phone.tap('天气预报')
  await phone.see('寿光市', '今天', '明天', '后天', '6天后')
})

test('on a page that stands open over midnight, today is the new day', async () => {
  // Fixed before the clock moves, so that the expected days don't shift along with it.
  const [first, second, third] = [0, 1, 2].map((days) => shanghai().add(days, 'day'))
  const phone = await openStation(/北坡苹果园/)
  async function sleep() {
    // Time passes in seconds: a whole day first, then one more minute for the page to notice the
    // date.
    pass(24 * 60 * 60)
    await phone.see('日')
    // Pages look at the date once a minute.
    pass(60)
  }
  await phone.tap('天气预报')
  await phone.see(first!.format('MM月DD日 今天'))
  // Without a new forecast, the page has to move 今天 to the second day by itself and drop the day
  // that is over.
  phone.fails(getWeatherForecast)
  await sleep()
  await phone.see(second!.format('MM月DD日 今天'))
  await phone.dontSee(first!.format('MM月DD日'))
  await phone.tap('返回')
  await phone.tap('历史记录')
  await phone.see(second!.format('YYYY年MM月DD日'))
  await sleep()
  await phone.see(third!.format('YYYY年MM月DD日'))
})

test('words stand only beside readings that bear them out', () => {
  // The limits count from their value on: 3 is below 10, 16 lies from 10 to below 30, and 33 is
  // above. Missing or unreadable values get no word.
  expect([3, 16, 33, undefined, '-'].map((value) => verdictOn('awd', value))).toEqual(['偏低', '适宜', '偏高', '', ''])
  // Code 7 gives index 1 * 2 + 1 = 3, 南风, and 14 gives 3 * 2 + 0 = 6, 西北风. Anything outside 0 to
  // 14, or no number at all, falls to 北风.
  expect([2, '3', 7, 11, 14, 15, 16, -1, ''].map(windFrom)).toEqual([
    '东北风',
    '东风',
    '南风',
    '西风',
    '西北风',
    '北风',
    '北风',
    '北风',
    '北风',
  ])
})
