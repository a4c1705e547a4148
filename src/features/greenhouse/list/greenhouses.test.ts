/*
 * Runs the greenhouse lists on a simulated phone: a test opens an address, taps by visible text,
 * then checks the page, the address or the operations that were sent. The first three tests use
 * the newer list, the last one the older list.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { loginWithWeixinCode } from '@/features/login/operations'
import { listGreenhouses } from './operations'

const at = '/pages/wlServices/wlindex/wlIndexNew'

test('greenhouses that report come first, and each opens its own page', async () => {
  const phone = await openPhone({ at, signedIn: true })
  // `[^]+` also spans line breaks, so one pattern proves the order: the offline greenhouse comes
  // after the reporting one and before those without a device.
  await phone.see(/1号番茄棚[^]+2号草莓棚[^]+设备已离线[^]+3号黄瓜棚[^]+未绑定设备[^]+育苗棚/)
  await phone.tap(/3号黄瓜棚/)
  await phone.isAt('/pages/wlServices/agricultural/Inside/newInside?id=103')
  expect(phone.stored('data_update_time')).toBeTruthy()
})

test('a guest sees none, and is asked to sign in before adding one', async () => {
  const phone = await openPhone({ at })
  await phone.see('登录后可以看到您的大棚', '登录')
  expect(phone.sent(listGreenhouses)).toHaveLength(0)
  await phone.tap('添加大棚')
  await phone.isAt('/pages/my/my_login/my_login')
})

test('a list that fails to load can be loaded again, and one that came before stays', async () => {
  const phone = await openPhone({ at, signedIn: true, offline: true })
  await phone.see('网络请求失败', '大棚没有加载出来')
  phone.network.offline = false
  await phone.tap('重新加载')
  await phone.see('1号番茄棚')
  await phone.dontSee('获取大棚列表')

  // The successful reload has cleared `hasFailed`, so this failure is announced again, while
  // `load` leaves `arrived` untouched and the first greenhouse stays on the page.
  phone.answers(listGreenhouses, { code: 0, msg: '', result: '' })
  document.dispatchEvent(new Event('visibilitychange'))
  await phone.see('网络请求失败', '1号番茄棚')
})

test('the older list shows readings, and signs in anew only who came with WeChat', async () => {
  const older = '/pages/wlServices/wlindex/wlIndex'
  const phone = await openPhone({ at: '/pages/my/my_login/my_login' })
  await phone.tap('微信登录')
  await phone.tap('同意')
  await phone.isAt('wlIndexNew')
  // Swaps the address without navigating, so that the restart opens the older list with what the
  // WeChat login stored.
  history.replaceState(null, '', `#${older}`)
  await phone.restart()
  await expect.poll(() => phone.sent(loginWithWeixinCode)).toHaveLength(1)

  const other = await openPhone({ at: older, signedIn: true, storage: { loginState: 2 } })
  await other.see(/1号番茄棚[^]+空气温度 [\d.]+℃/)
  expect(other.sent(loginWithWeixinCode)).toHaveLength(0)
  await other.tap('基地二')
  await other.see('这个基地还没有大棚')
})
