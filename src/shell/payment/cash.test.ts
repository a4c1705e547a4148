/*
 * Drives a package purchase through a simulated phone, from the order to the confirmation, against
 * the test servers and their database. A shared helper starts the payment and hands back the phone
 * with the still running outcome, so that each test can tap the payment sheet or replace a
 * server's answer before it awaits the result.
 */
import { expect, test } from 'vitest'
import { payments } from '../../../server/phone/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { payOrder } from '@/runtime/phone/operations'
import { createPaymentOrder, queryPaymentResult } from '@/shell/operations'

const month = 101

async function buyMembership(packageId = month) {
  const phone = await openPhone({ signedIn: true })
  const { PayHelper } = await import('./PayHelper')
  // The outcome travels inside an object because an async function that returned the bare promise
  // would wait for it, and it can't settle before the test taps the sheet. The '0.01' has no
  // effect on the price shown: the sheet says ¥30.00.
  return { phone, outcome: PayHelper.alipayOrder(packageId, '0.01', 'wxpay', '稷岚app 购买会员') }
}

test('a package is paid once the user agrees and the server confirms it', async () => {
  const { phone, outcome } = await buyMembership()
  await phone.see('¥30.00', '微信支付 · 稷岚app 购买会员')
  expect(phone.sent(createPaymentOrder)[0]!.fields).toMatchObject({ setmealid: '101', consumeType: '2' })
  await phone.tap('确认支付')
  expect(await outcome).toBe('paid')
  expect(phone.sent(queryPaymentResult)).toHaveLength(1)
})

test('a payment that the user cancels, or whose order the server refuses, fails with its reason', async () => {
  const cancelled = await buyMembership()
  await cancelled.phone.tap('取消')
  expect(await cancelled.outcome).toBe('cancelled')
  await cancelled.phone.see('支付失败,原因为: 用户取消支付')

  // The refused order arrives as undefined, so an empty order goes to the payment service, which
  // gives the reason.
  const refused = await buyMembership(1)
  expect(await refused.outcome).toBe('cancelled')
  await refused.phone.see('支付失败,原因为: 订单无效')
})

test('a confirmation that gets lost is asked for again, one that says no is believed', async () => {
  const { phone, outcome } = await buyMembership()
  let asked = 0
  phone.network.answer(queryPaymentResult, () => {
    // Asks one and two fail, and the third, after pauses of 0, 500 and 1000 ms, gets 114.
    if (++asked < 3) throw new TypeError('Failed to fetch')
    return Response.json({ code: 114, msg: '', result: '' })
  })
  await phone.tap('确认支付')
  expect(await outcome).toBe('paid')

  const unpaid = await buyMembership()
  unpaid.phone.answers(queryPaymentResult, { code: 113, msg: '', result: '' })
  await unpaid.phone.tap('确认支付')
  expect(await unpaid.outcome).toBe('unpaid')
})

test('the payment service takes an order once, and only one that our server signed', async () => {
  await openPhone({ signedIn: true })
  const { getAlipayOrder } = await import('./cash')
  const { askPhoneServer } = await import('@/runtime/phone/server')
  const { orderPay } = (await getAlipayOrder(month, '30', '稷岚app 购买会员', 'alipay'))!
  const pay = (order: string) => askPhoneServer(payOrder, { provider: 'alipay', order })

  await expect(pay(orderPay.replace('money=30.00', 'money=0.01'))).rejects.toThrow('订单无效')
  const before = await db.$count(payments)
  // Both calls must succeed, yet only one row may be added.
  await Promise.all([pay(orderPay), pay(orderPay)])
  expect(await db.$count(payments)).toBe(before + 1)
})
