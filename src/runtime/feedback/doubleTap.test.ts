/*
 * Puts the tap filter to work on real pages, once where it must drop the second tap and once where
 * it must let it through.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('the second of two quick taps answers no question that the first one opened', async () => {
  const phone = await openPhone({ at: '/pages/my/cloud_me', signedIn: true })
  await phone.tapTwice('退出登录', '取消')
  await phone.see('您是否要退出登录？')
  expect(phone.stored('uid')).toBeTruthy()
  // The same button works when tapped by itself.
  await phone.tap('取消')
  await phone.dontSee('您是否要退出登录？')
})

test('who counts up quickly is followed at every tap', async () => {
  const phone = await openPhone({ at: '/gallery?piece=NumberStepper' })
  await phone.tapTwice('减少')
  await phone.see('现在 5')
})
