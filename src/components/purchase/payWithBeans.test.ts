/*
 * Spends beans through payWithBeans until they run out, then follows each way out of the offer:
 * closing it, paying cash or signing in daily.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { balances } from '../../../server/features/wallet/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { chargeBeans } from '@/shell/operations'

test('a user with too few beans is offered some, and stays on their page after closing the offer', async () => {
  // Two beans cover the first use only; every later charge is refused.
  await db.update(balances).set({ beans: 2 }).where(eq(balances.userId, demoUser.id))
  const phone = await openPhone({ signedIn: true })
  const { payWithBeans } = await import('./payWithBeans')
  expect(await payWithBeans('channel_look_bean_add')).toBe(true)

  // Not awaited yet, because the promise settles only after the dialog has closed.
  const refused = payWithBeans('channel_look_bean_add')
  await phone.see('您的账户余额不足', '您可以通过以下方式来购买农豆')
  await phone.tap('关闭')
  await phone.dontSee('您的账户余额不足')
  expect(await refused).toBe(false)

  void payWithBeans('channel_look_bean_add')
  await phone.tap('现金购买')
  await phone.isAt('/pages/my/topup/topup')

  void payWithBeans('channel_look_bean_add')
  await phone.tap('每日签到，免费领')
  await phone.isAt('/pages/currency/points/points')

  // A charge without an answer says nothing about the balance, so the user gets a message and no
  // offer.
  phone.fails(chargeBeans)
  expect(await payWithBeans('channel_look_bean_add')).toBe(false)
  await phone.see('网络请求失败')
  await phone.dontSee('您的账户余额不足')
})
