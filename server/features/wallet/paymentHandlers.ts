/*
 * Opens orders for cash packages and reports whether they are paid. An order is stored under the
 * user with its package and price, then signed for the app; both later handlers ask for
 * settlement, directly or through `demandPaid`.
 */
import { randomInt } from 'node:crypto'
import { eq } from 'drizzle-orm'
import { recordCashPayment } from '../../../src/features/wallet/operations'
import { shanghai } from '../../../src/shell/dates'
import { createPaymentOrder, queryPaymentResult } from '../../../src/shell/operations'
import { handle } from '../../handler'
import { limited, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { signOrder } from '../../phone/payments'
import { countAttempt } from '../../rateLimit'
import { findPackage } from './packages'
import { demandPaid, settlePayments } from './settle'
import { packages, paymentOrders } from './tables'

export const paymentHandlers = [
  handle(createPaymentOrder, async ({ fields, user, db }) => {
    // 24 * 60 minutes are a day, counted for each user apart.
    await countAttempt(db, { name: `orders of ${user}`, most: 100, minutes: 24 * 60 })
    const { id: packageId, price: money } = await findPackage(
      db,
      wholeNumber(fields.setmealid),
      eq(packages.currency, 'yuan'),
    )
    // 14 digits of time and 10 random ones; a draw of 42 is padded to 0000000042, so the number
    // always has 24 digits.
    const number = shanghai().format('YYYYMMDDHHmmss') + String(randomInt(1e10)).padStart(10, '0')
    const subject = limited(fields.subject, 60)
    await db.insert(paymentOrders).values({ number, userId: user, packageId, subject, money, createdAt: new Date() })
    const order = { out_trade_no: number, subject, money: money.toFixed(2) }
    return { orderPay: await signOrder(db, order), out_trade_no: number }
  }),

  handle(queryPaymentResult, async ({ fields, user, db }) => {
    // Settling comes before the read, so that `settledAt` is up to date.
    await settlePayments(db, user)
    const order = await own(db, user, paymentOrders).find(fields.orderon)
    // Both results leave as a `Refusal`: 114 for paid, 113 for unpaid or a number not found among
    // the user's orders.
    throw order?.settledAt ? new Refusal(114, '支付成功') : new Refusal(113, '订单未支付')
  }),

  handle(recordCashPayment, async ({ fields, user, db }) => {
    await demandPaid(db, user, wholeNumber(fields.consumereturnversionid))
    return ''
  }),
]
