import { randomInt } from 'node:crypto'
import { shanghai } from '../../../src/shell/dates'
import { createPaymentOrder, queryPaymentResult } from '../../../src/shell/operations'
import { answer, Refusal } from '../../answer'
import { own } from '../../own'
import { isPaid, signOrder } from '../../phone/payments'
import { paymentOrders } from './tables'

export const paymentAnswers = [
  answer(createPaymentOrder, async ({ fields, user, db }) => {
    const money = priceOf(fields)
    const number = shanghai().format('YYYYMMDDHHmmss') + String(randomInt(1e10)).padStart(10, '0')
    const { setmealid: packageId, subject } = fields
    await db.insert(paymentOrders).values({ number, userId: user, packageId, subject, money, createdAt: new Date() })
    return { orderPay: await signOrder(db, { out_trade_no: number, subject, money }), out_trade_no: number }
  }),

  answer(queryPaymentResult, async ({ fields, user, db }) => {
    const order = await own(db, user, paymentOrders).find(fields.orderon)
    const isSettled = order && (await isPaid(db, order.number))
    throw isSettled ? new Refusal(114, '支付成功') : new Refusal(113, '订单未支付')
  }),
]

/**
 * What the order comes to. There are no packages yet whose price could be looked up under `setmealid`; as soon as
 * there are, their price decides and the amount that the app names doesn't.
 */
function priceOf({ money }: { money: string }): string {
  if (!/^\d{1,7}(\.\d{1,2})?$/.test(money) || Number(money) === 0) throw new Refusal(0, '金额有误')
  return Number(money).toFixed(2)
}
