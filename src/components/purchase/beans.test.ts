/*
 * Charges beans against the test servers, from a balance written straight into the database. Some
 * tests count the requests as well as the outcomes, because a repeated tap or a second look at an
 * item must not ask again.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { demoUser } from '../../../server/demo'
import { balances } from '../../../server/features/wallet/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { chargeBeans } from '@/shell/operations'

async function openWith(beans: number) {
  await db.update(balances).set({ beans }).where(eq(balances.userId, demoUser.id))
  const phone = await openPhone({ signedIn: true })
  return { phone, ...(await import('./PayHelper')) }
}

// Both taps start before any answer, so the second finds its item under way and is rejected
// without a request. Three beans pay for one use but not two, hence the 701 at the end.
test('two taps on a paid view take its beans once, the next use takes them again', async () => {
  const { phone, PayHelper } = await openWith(3)
  const taps = [1, 2].map(() => PayHelper.validateNongBeanStock('channel_look_bean_add'))
  expect((await Promise.allSettled(taps)).map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
  expect(phone.sent(chargeBeans)).toHaveLength(1)
  expect(await PayHelper.validateNongBeanStock('channel_look_bean_add')).toBe(701)
})

// The first charge leaves 0 beans, and that 0 is stored as the day's flag. It must count as
// present, or the second look would be refused.
test('an item is charged once a day, also when that took the last bean', async () => {
  const { phone, PayHelper } = await openWith(1)
  const openPrice = () => PayHelper.validateNongBean('market_quotation_home_del', 'market_quotation_home_del_白菜')
  expect([await openPrice(), await openPrice()]).toEqual([1, 1])
  expect(phone.sent(chargeBeans)).toHaveLength(1)

  // The flag contains the date, so a day later the item is charged anew, and nothing is left to
  // pay with.
  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000)
  expect(await openPrice()).toBe(701)
})

test.each([
  ['no reply', undefined],
  ['a success without a balance', { code: 1, msg: '', result: '' }],
  ['an unknown code', { code: 5, msg: '', result: '' }],
])('%s leaves the charge without an outcome', async (_, reply) => {
  const { phone, PayHelper } = await openWith(9)
  if (reply) phone.answers(chargeBeans, reply)
  else phone.fails(chargeBeans)
  await expect(PayHelper.validateNongBeanStock('experts_question_add')).rejects.toThrow()
})

test('a paid page opens once its beans are taken, and stays closed without any', async () => {
  const { phone } = await openWith(0)
  const { $validateNongBean } = await import('./beans')
  const openPrices = () => $validateNongBean('market_quotation_home_del', '黄瓜', '/pages/index/message')
  // A refusal stores no flag, so the same call charges again once there is a bean.
  await openPrices()
  await phone.isAt('/pages/index/cloudDevice')
  await db.update(balances).set({ beans: 1 }).where(eq(balances.userId, demoUser.id))
  await openPrices()
  await phone.isAt('/pages/index/message')
})
