/*
 * Tests what becomes of a user's page, typed text and data when the session is missing, ends on
 * the servers or belongs to somebody else. Several tests empty the `sessions` table while the
 * phone still holds its user id, and then act as if nothing had happened. `signIn` takes them
 * through the login page, and `askSlowly` holds back one reply about cameras so that it lands
 * after another login.
 */
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { sessions } from '../../../server/tables'
import { registerStranger } from '../../../tests/harness/farmer'
import { eventually, openPhone, type Phone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { listCameras } from '@/features/cameras/operations'

const greenhouse = '/pages/wlServices/agricultural/Inside/newInside?id=101'
const loginPage = '/pages/login/login'

/**
 * Waits for the login page first, so each call also checks that the app led there. The number is
 * renamed because `phone` already means the device here; without a second argument the demo user
 * signs in.
 */
async function signIn(phone: Phone, { phone: number, password } = demoUser) {
  await phone.isAt(loginPage)
  await phone.type('请输入手机号', number)
  await phone.type('请输入密码', password)
  await phone.tap('登录')
}

test('a shared link to a page that needs a user leads there by way of the login page', async () => {
  const phone = await openPhone({ at: greenhouse })
  await signIn(phone)
  await phone.isAt(greenhouse)
  await phone.see('1号番茄棚')

  // This user turns the login down. Going back has to end at the devices tab, since the greenhouse
  // page would need a user again.
  const undecided = await openPhone({ at: greenhouse })
  await undecided.isAt(loginPage)
  await undecided.tap('返回')
  await undecided.isAt('/pages/index/cloudDevice')
})

test('a command after the session has ended leads to the login page and back', async () => {
  const phone = await openPhone({ signedIn: true, at: greenhouse })
  await phone.see('1号番茄棚')
  // Ends the session on the servers alone; the phone finds out with its next request.
  await db.delete(sessions)
  await phone.tap('浇水')
  await phone.tap('20分钟')
  await signIn(phone)
  await phone.isAt(greenhouse)
  await phone.see('1号番茄棚')
})

test.each([
  { at: '/pages/task/todayTask', tap: /番茄滴灌/, shows: ['操作参数', '农事详情'] },
  { at: '/pages/my/cloud_me', tap: '设置', shows: ['农场地址'] },
])('what $tap shows comes by itself after the login that an ended session asked for', async ({ at, tap, shows }) => {
  const phone = await openPhone({ signedIn: true, at })
  await phone.see(tap)
  await db.delete(sessions)
  await phone.tap(tap)
  await signIn(phone)
  // Nobody taps a second time: the tap from before the login has to bring this about.
  await phone.see(...shows)
  await phone.dontSee('请先登录')
})

/** Has the open devices tab ask once more; the reply arrives when the test says so. */
async function askSlowly(phone: Phone) {
  // The returned function reads this variable when it is called, so it gets the real resolver even
  // if the servers answer after `askSlowly` has returned.
  let arrive = () => {}
  phone.network.answer(listCameras, async (askServers) => {
    // The servers answer at once, by the session that is valid at that moment; only the delivery
    // waits. With the sessions deleted, the held reply is therefore a refusal.
    const reply = await askServers()
    await new Promise<void>((resolve) => (arrive = resolve))
    return reply
  })
  document.dispatchEvent(new Event('visibilitychange'))
  // One request from opening the tab and one from the event above make 2.
  await eventually(() => expect(phone.sent(listCameras)).toHaveLength(2))
  // Requests after this one are answered as usual, so the list can load after the new login while
  // the held reply is still waiting.
  phone.recovers(listCameras)
  // The servers may still be about to answer.
  return () => arrive()
}

test('a late reply shows nobody what was the last user’s', async () => {
  const stranger = await registerStranger()
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  const arriveLate = await askSlowly(phone)

  await phone.tap('我的')
  await phone.tap('退出登录')
  // The same words stand on the page twice now; index 1 takes the second match, counted from 0.
  await phone.tap('退出登录', 1)
  await signIn(phone, { ...demoUser, ...stranger })
  await phone.tap('设备')
  // The new user's empty list must be on the screen before the old reply lands, or the last check
  // would prove little.
  await phone.see('还没有青瞭设备')
  arriveLate()
  // Lets the late reply take effect first; a check made at once could pass too early.
  await phone.rest()
  await phone.dontSee('一号棚番茄')
})

test('a refusal from the ended session that arrives late signs out nobody who has logged in again', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  await db.delete(sessions)
  const arriveLate = await askSlowly(phone)

  await signIn(phone)
  await phone.see('一号棚番茄')
  arriveLate()
  await phone.rest()
  await phone.see('一号棚番茄')
  // A late refusal that cleared the user id would sign out the session that has just begun.
  expect(phone.stored('uid')).toBeTruthy()
})

test('goods are still there when their buyer’s session ends, and so is the address that they typed', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/index/connect' })
  await phone.tap(/大棚控制器/)
  await db.delete(sessions)
  await phone.tap('立即购买')
  await phone.isAt(loginPage)
  await phone.tap('返回')
  await phone.see('￥2680')
  await phone.tap('立即购买')
  await signIn(phone)

  await phone.tap('立即购买')
  await phone.tap(/选择地址/)
  await phone.tap('添加地址')
  const typed = { 收货人: '赵六', 手机号码: '13700137001', 详细地址: '幸福路 2 号', 邮政编码: '262700' }
  for (const [field, text] of Object.entries(typed)) await phone.type(field, text)
  await phone.tap(/^地区信息/)
  await phone.tap('确定')

  // The form is filled in but not saved yet, so it is the saving that gets refused.
  await db.delete(sessions)
  await phone.tap('保存地址')
  await phone.see('登录已过期，请重新登录')
  // Phones may restart the app while the user reads a text message.
  await phone.restart()
  await signIn(phone)
  await phone.see('￥2680')
  await phone.tap('立即购买')
  await phone.tap(/选择地址/)
  await phone.tap('添加地址')
  // Nothing is typed this time: the text has to have outlived both the refusal and the restart.
  await phone.tap('保存地址')
  await phone.see('赵六 13700137001')
})

test('a phone whose user isn’t the one that the servers know asks them to log in', async () => {
  // The phone is signed in, but the user id that it stores is made to differ from the session's.
  const phone = await openPhone({ signedIn: true, storage: { uid: '999' }, at: '/pages/wlServices/wlindex/wlIndexNew' })
  await signIn(phone)
  await phone.see('1号番茄棚')
})
