import { expect, test, vi } from 'vitest'
import { demoUser } from '../../../server/demo'
import { sessions } from '../../../server/tables'
import { registerStranger } from '../../../tests/harness/farmer'
import { openPhone, type Phone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { listCameras } from '@/features/cameras/operations'

const greenhouse = '/pages/wlServices/agricultural/Inside/newInside?id=101'
const loginPage = '/pages/login/login'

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

  const undecided = await openPhone({ at: greenhouse })
  await undecided.isAt(loginPage)
  await undecided.tap('返回')
  await undecided.isAt('/pages/index/cloudDevice')
})

test('a command after the session has ended leads to the login page and back', async () => {
  const phone = await openPhone({ signedIn: true, at: greenhouse })
  await phone.see('1号番茄棚')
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
  await phone.see(...shows)
  await phone.dontSee('请先登录')
})

/** Has the open devices tab ask once more; the reply arrives when the test says so. */
async function askSlowly(phone: Phone) {
  let arrive = () => {}
  phone.network.answer(listCameras, async (askServers) => {
    const reply = await askServers()
    await new Promise<void>((resolve) => (arrive = resolve))
    return reply
  })
  document.dispatchEvent(new Event('visibilitychange'))
  await vi.waitFor(() => expect(phone.sent(listCameras)).toHaveLength(2))
  phone.recovers(listCameras)
  return arrive
}

test('a late reply shows nobody what was the last user’s', async () => {
  const stranger = await registerStranger()
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  const arriveLate = await askSlowly(phone)

  await phone.tap('我的')
  await phone.tap('退出登录')
  await phone.tap('退出登录', 1)
  await signIn(phone, { ...demoUser, ...stranger })
  await phone.tap('设备')
  await phone.see('还没有青瞭设备')
  arriveLate()
  await phone.rest()
  await phone.dontSee('一号棚番茄')
})

test('a refusal from the ended session that arrives late signs out nobody who has logged in again', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.see('一号棚番茄')
  await db.delete(sessions)
  const arriveLate = await askSlowly(phone)

  await phone.tap('我的')
  await phone.tap('设置')
  await signIn(phone)
  await phone.see('农场地址')
  arriveLate()
  await phone.rest()
  await phone.see('农场地址')
  expect(phone.stored('uid')).toBeTruthy()
})
