/*
 * Buys packages through buyForCash, from the order through the payment sheet to the server's
 * confirmation. The tests break one step at a time and check three things: whether the buyer got
 * the package, what was reported, and which message was shown.
 */
import { expect, test } from 'vitest'
import { payments } from '../../../server/phone/tables'
import { newIdempotencyKey } from '../../../tests/harness/farmer'
import { pass } from '../../../tests/harness/clock'
import { eventually, openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { payOrder } from '@/runtime/phone/operations'
import { fetchResult } from '@/shell/ask'
import { createPaymentOrder, queryPaymentResult } from '@/shell/operations'

const month = 101

/** A buyer's phone; `buy` tells whether they got the package, and `reported` what the servers heard of the payment. */
async function openShop() {
  const phone = await openPhone({ signedIn: true })
  const { buyForCash } = await import('./cash')
  const reported: boolean[] = []
  const buy = (packageId = month) =>
    buyForCash({ packageId, price: 0.01, text: '稷岚app 购买会员', provider: 'wxpay' }, (isPaid) => {
      // Stands in for the servers' books and accepts every report, so a purchase here fails only
      // for reasons that lie before it.
      reported.push(isPaid)
      return Promise.resolve(true)
    })
  return { phone, reported, buy }
}

test('a package is paid once the user agrees and the server confirms it', async () => {
  const { phone, reported, buy } = await openShop()
  const isBought = buy()
  // The sheet asks for 30 yuan although the purchase names a price of 0.01: the app's price
  // doesn't decide what is paid.
  await phone.see('¥30.00', '微信支付 · 稷岚app 购买会员')
  expect(phone.sent(createPaymentOrder)[0]!.fields).toMatchObject({ setmealid: '101', consumeType: '2' })
  await phone.tap('确认支付')
  expect(await isBought).toBe(true)
  expect(reported).toEqual([true])
})

test('after a cancelled payment the next tap asks for payment again, also where an order’s state is unknown', async () => {
  const { phone, reported, buy } = await openShop()
  // A cancelled order is forgotten, so the second tap has nothing to check and opens the sheet
  // again. Were it still remembered, this failing query would end that tap as unconfirmed.
  phone.fails(queryPaymentResult)
  for (let time = 1; time <= 2; time++) {
    const isBought = buy()
    await phone.tap('取消')
    expect(await isBought).toBe(false)
    await phone.see('支付失败,原因为: 用户取消支付')
  }
  expect([reported, phone.sent(queryPaymentResult)]).toEqual([[], []])
})

// Both failures come before the payment sheet, so the user reads the reason for the missing order
// and no word of a failed payment.
test('without an order no payment opens, and the user reads what was wrong', async () => {
  const { phone, buy } = await openShop()
  expect(await buy(1)).toBe(false)
  await phone.see('没有找到这个套餐')
  phone.fails(createPaymentOrder)
  expect(await buy()).toBe(false)
  await phone.see('网络连接失败，请稍后重试')
  await phone.dontSee('支付失败')
})

test('a purchase arrives once its payment went through, even if the user gave up waiting', async () => {
  const { phone, buy } = await openShop()
  // The payment is made but its answer is lost. Cancelling afterwards must not count as unpaid, so
  // the result is still queried, and the purchase completes.
  phone.losesReply(payOrder)
  const isBought = buy()
  await phone.tap('确认支付')
  await phone.see('网络连接失败，请稍后重试')
  await phone.tap('取消')
  expect(await isBought).toBe(true)
})

test('a confirmation that gets lost is asked for again, one that says no is believed', async () => {
  const { phone, reported, buy } = await openShop()
  let asked = 0
  // Queries 1 and 2 get lost, the third says paid (114), and each later one says unpaid (113). The
  // first purchase therefore needs three attempts, while the second believes its first answer and
  // doesn't retry.
  phone.network.answer(queryPaymentResult, () => {
    if (++asked < 3) throw new TypeError('Failed to fetch')
    return Response.json({ code: asked === 3 ? 114 : 113, msg: '', result: '' })
  })
  for (const outcome of [true, false]) {
    const isBought = buy()
    await phone.tap('确认支付')
    await eventually(() => {
      // The third query comes only after pauses of 0, 500 and 1000 ms, so time has to move on
      // between the checks.
      pass(1)
      expect(asked).toBeGreaterThanOrEqual(3)
    })
    expect(await isBought).toBe(outcome)
  }
  await phone.see('添加失败')
  expect(reported).toEqual([true, false])
})

test('the payment service takes an order once, and only one that our server signed', async () => {
  await openPhone({ signedIn: true })
  const { askPhoneServer } = await import('@/runtime/phone/server')
  const fields = { setmealid: month, money: 30, body: '会员', subject: '会员', buytime: 30, consumeType: 1 } as const
  const { orderPay } = (await fetchResult(createPaymentOrder, { ...fields, IP: '127.0.0.1' }, newIdempotencyKey()))!
  const pay = (order: string) => askPhoneServer(payOrder, { provider: 'alipay', order })

  // Changing the amount inside the signed order makes it invalid. The same order, unchanged, is
  // then paid twice at once and adds a single row.
  await expect(pay(orderPay.replace('money=30.00', 'money=0.01'))).rejects.toThrow('订单无效')
  const before = await db.$count(payments)
  await Promise.all([pay(orderPay), pay(orderPay)])
  expect(await db.$count(payments)).toBe(before + 1)
})
