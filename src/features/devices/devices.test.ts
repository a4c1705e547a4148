/*
 * Checks the device lists and the adding of devices by scanned code, for guests, signed-in users
 * and failing networks. The tests replace single server answers on a simulated phone and then look
 * at the page and the requests sent. Several of them turn on the difference between an empty list
 * and an answer that says nothing about devices, which must leave the known list standing.
 */
import { describe, expect, test } from 'vitest'
import { listCameras } from '@/features/cameras/operations'
import { fetchControllerRegistration } from '@/features/greenhouse/binding/operations'
import { sampleCameras } from '../../../server/features/cameras/demo'
import { sampleControllers } from '../../../server/features/greenhouse/demo'
import { sampleFieldStations } from '../../../server/features/stations/demo'
import { openPhone } from '../../../tests/harness/phone'

test('a guest sees empty lists, and finds the devices after signing in', async () => {
  const phone = await openPhone()
  await phone.see('还没有青瞭设备')
  // For a guest the empty list is shown without asking the servers.
  expect(phone.sent(listCameras)).toHaveLength(0)

  await phone.tap('消息列表')
  await phone.type('请输入手机号', '13800138000')
  await phone.type('请输入密码', 'demo2027')
  await phone.tap('登录')

  await phone.isAt('/pages/index/message')
  await phone.tap('返回')
  await phone.see('一号棚番茄')
})

test('a list that was asked for while the app was on its way is nothing for somebody who has signed in meanwhile', async () => {
  const phone = await openPhone({ signedIn: true })
  phone.network.answer(listCameras, (askServers) => {
    // The user changes while the early request is under way. The stored value is JSON, hence the
    // inner quotes.
    localStorage.setItem('uid', '"7"')
    return askServers()
  })
  await phone.restart()
  // One request came from the first start, one went out early in the restart, and the third
  // replaces the early answer, which belongs to another user.
  await expect.poll(() => phone.sent(listCameras)).toHaveLength(3)
  await phone.dontSee('一号棚番茄')
})

test('greenhouses stand in two sections, by whether their controller reports', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.tap('青庐')
  await phone.see(/在线设备[^]+离线设备/)
})

test('without a network the page offers to load again', async () => {
  const phone = await openPhone({ signedIn: true, offline: true })
  await phone.see('设备没有加载出来')
  phone.network.offline = false
  await phone.tap('重新加载')
  await phone.see('一号棚番茄')
})

const [freeCamera] = sampleCameras.free
const [freeFieldStation] = sampleFieldStations.free

test('a server that breaks down takes no device off the list', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  // The body alone would read as an empty list; the status of 500 is what makes `answerTo` throw
  // instead.
  phone.answers(listCameras, { code: 0, msg: '服务器出错了', result: '' }, 500)
  await phone.tap('我的')
  await phone.isAt('/pages/my/cloud_me')
  await phone.tap('设备')
  // Without waiting for the second request, the old list would pass the check below before the
  // failure had even happened.
  await expect.poll(() => phone.sent(listCameras)).toHaveLength(2)
  await phone.dontSee('请稍候')
  await phone.see('一号棚番茄')
})

test('the login page of a network takes no device off the list, and is none when the app starts', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  // This reply has status 200 but isn't JSON, so looking at the status is not enough to reject it.
  phone.network.answer(listCameras, () => new Response('<html>请登录无线网络</html>'))
  await phone.tap('我的')
  await phone.tap('设备')
  await phone.rest()
  await phone.see('一号棚番茄')
  // After a restart there is no earlier list to keep, so the same reply now has to show the
  // failure.
  await phone.restart()
  await phone.see('设备没有加载出来')
  phone.recovers(listCameras)
  await phone.tap('重新加载')
  await phone.see('一号棚番茄')
})

describe('adding a device by its code', () => {
  // A row is checked for what it has: a message, a page or both. The taken controller has both,
  // since its greenhouse is named and then opened.
  test.each([
    {
      kind: '青瞭',
      code: freeCamera,
      page: `/pages/wlServices/photoIndex/sxtresult/sxtresult?deviceId=${freeCamera}&dpid=`,
    },
    { kind: '青瞭', code: sampleCameras.taken, says: '这台设备已经是您的了' },
    { kind: '青瞭', code: sampleCameras.unknown, says: '找不到设备' },
    { kind: '青庐', code: '../secret', says: '无法绑定设备,请检查设备是否通电,或者稍后重试' },
    { kind: '青庐', code: sampleControllers.taken, says: '这台设备已在「2号草莓棚」', page: 'Inside/newInside?id=102' },
    { kind: '青畴', code: freeFieldStation, page: `/pages/qingchou/device/addDevice?id=${freeFieldStation}` },
    { kind: '青畴', code: sampleFieldStations.taken, says: '这台设备已经是您的了' },
    { kind: '青卫', code: 'QW1', says: '很抱歉,暂不支持添加青卫设备' },
  ])('$kind $code', async ({ kind, code, page, says }) => {
    // Some labels show a code in groups, or in small letters.
    const scans = code?.toLowerCase().replace(/(?<=^.{4})/, ' ')
    // Puts the code in small letters with a space after the fourth character, which `deviceCode`
    // has to undo. A code shorter than four, such as QW1, just becomes qw1.
    const phone = await openPhone({ signedIn: true, scans })
    await phone.see('一号棚番茄')
    await phone.tap('添加设备')
    await phone.tap(new RegExp(`^${kind}`), 1)
    if (says) await phone.see(says)
    if (page) await phone.isAt(page)
  })

  test('a lookup says what keeps it, and opens nothing over the page to which the farmer has gone meanwhile', async () => {
    const scans = sampleControllers.free[2]!
    // The code is part of the path of this lookup, so the path is filled in for the stubs below to
    // match the request.
    const lookup = { ...fetchControllerRegistration, path: `/api/wlw/json/${scans}.json` }
    const phone = await openPhone({ signedIn: true, scans })
    const add = async () => {
      await phone.tap('添加设备')
      await phone.tap(/^青庐/, 1)
    }
    phone.fails(lookup)
    await add()
    await phone.see('网络连接失败')
    // With a status below 500 the farmer reads the server's own message instead of the one for a
    // broken connection.
    phone.answers(lookup, { code: 3, msg: '操作太频繁，请稍后再试', result: '' }, 429)
    await add()
    await phone.see('操作太频繁，请稍后再试')

    let arrive = () => {}
    const arrival = new Promise<void>((resolve) => (arrive = resolve))
    // The answer waits until `arrive` is called, which leaves time to change the page during the
    // lookup.
    phone.network.answer(lookup, (askServers) => arrival.then(askServers))
    await add()
    await phone.see('请稍候')
    await phone.tap('我的')
    // The code is found now, but the current page is no longer the one where the scan began, so
    // the way to the next page isn't taken.
    arrive()
    await phone.see('退出登录')
    await phone.dontSee('请稍候')
    // The loading message is gone and the farmer is still on the page they chose.
    expect(phone.page).toContain('cloud_me')
  })
})
