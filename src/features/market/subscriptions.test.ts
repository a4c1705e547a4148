/*
 * Cancels both of the demo user's subscriptions and then follows one product anew. Index 1 is the
 * second button, counted from 0, so 黄瓜 goes first and 番茄 after it.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('a subscription that was cancelled is gone, and a new one stands there at once', async () => {
  const phone = await openPhone({ at: '/pages/my/subscribe/subscribe', signedIn: true })
  await phone.see('番茄', '黄瓜')
  await phone.tap('取消订阅', 1)
  await phone.dontSee('黄瓜')
  await phone.tap('取消订阅')
  await phone.see('您暂时没有订阅')

  await phone.tap('添加订阅')
  await phone.isAt('/pages/plant/plantSelect/plantSelectLevelThree')
  await phone.tap('黄瓜')
  await phone.isAt('/pages/my/subscribe/subscribe')
  await phone.see('黄瓜')
})
