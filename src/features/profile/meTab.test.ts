/*
 * Checks the tab with the user's own profile: signing out, what is kept of the profile between
 * visits, and the ways on to other pages. Replies are scripted per operation, and going to another
 * tab and back is how the tests make the page ask again.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { users } from '../../../server/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { listCameras } from '@/features/cameras/operations'
import { ask } from '@/shell/ask'
import { rememberUser } from '@/shell/user'
import { getUserProfile } from './operations'

const at = '/pages/my/cloud_me'
/**
 * Has to equal the key under which the page keeps the profile, or the checks for null below would
 * pass without proving anything.
 */
const profileKey = `my_${demoUser.id}`

test('signing out ends the session on the server as well', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see('王建国', 'VIP2', /\d{4}-\d\d-\d\d到期/)

  await phone.tap('退出登录')
  await phone.tap('取消')
  expect(phone.stored('uid')).toBeTruthy()
  await phone.tap('退出登录')
  // The button in the dialog of leave() bears the same label as the one on the page, so place 1
  // picks the second of them.
  await phone.tap('退出登录', 1)
  await phone.isAt('/pages/login/login')
  expect([phone.stored('uid'), phone.stored(profileKey)]).toEqual([null, null])

  await phone.tap('返回')
  await phone.see('点击登录', '您还未开通VIP会员')
  expect(phone.controls('退出登录')).toHaveLength(0)
  await phone.tap('设置')
  await phone.isAt('/pages/login/login')

  // Puts the id back on the phone as if nobody had signed out. The 401 can then only come from the
  // session that ended on the server.
  rememberUser(String(demoUser.id))
  expect(await ask(listCameras)).toMatchObject({ statusCode: 401 })
})

test('a profile that never came is asked for again, and a refusal is not kept in its place', async () => {
  const phone = await openPhone({ at, signedIn: true, offline: true })
  await phone.see('个人资料获取失败')

  phone.network.offline = false
  phone.answers(getUserProfile, { code: 0, msg: '服务器忙', result: '' })
  await phone.tap('设备')
  await phone.isAt('/pages/index/cloudDevice')
  await phone.tap('我的')
  await phone.see('稷岚用户')
  // The refusal came with code 0 and an empty result; stored, it would stand in for the profile at
  // the next visit.
  expect(phone.stored(profileKey)).toBeNull()

  // An end date alone makes no member: with is_vip '0' the page must say that there is no
  // membership. The renewed account further down sends is_vip as a number, so both forms have to
  // work.
  const account = { is_vip: '0', vip_endtime: '2026-01-31' }
  phone.answers(getUserProfile, { code: 1, msg: '', result: { baseinfo: { uname: '李秀兰' }, account } })
  await phone.tap('设备')
  await phone.isAt('/pages/index/cloudDevice')
  await phone.tap('我的')
  await phone.see('李秀兰', 'VIP0', '您还未开通VIP会员')

  // What has arrived stands there at once, and gives way to what is true by now.
  const renewed = { is_vip: 1, vip_level: 1, vip_endtime: '2027-01-31' }
  // While the request fails, the name after the restart can only come from what the phone has
  // stored.
  phone.fails(getUserProfile)
  await phone.restart()
  await phone.see('李秀兰', '您还未开通VIP会员')
  phone.answers(getUserProfile, { code: 1, msg: '', result: { baseinfo: { uname: '李秀兰' }, account: renewed } })
  await phone.tap('设备')
  await phone.isAt('/pages/index/cloudDevice')
  await phone.tap('我的')
  await phone.see('VIP1', '2027-01-31到期')
})

test('the farmer comes from here to the services, and administrators to what they ship', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.tap('农事服务')
  await phone.isAt('/pages/index/index')
  expect(phone.controls('追溯码发货')).toHaveLength(0)

  // The right is granted while the phone stays signed in, and going back to the tab is enough for
  // the control to appear.
  await db.update(users).set({ isAdministrator: true }).where(eq(users.id, demoUser.id))
  await phone.tap('返回')
  await phone.tap('追溯码发货')
  await phone.isAt('/pages/system/traceCode/traceCodeBuyList/traceCodeBuyList')
})
