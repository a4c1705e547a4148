import { randomInt } from 'node:crypto'
import { and, desc, eq } from 'drizzle-orm'
import { recordCashPayment } from '../../../src/features/wallet/operations'
import { shanghai } from '../../../src/shell/dates'
import { createPaymentOrder, queryPaymentResult } from '../../../src/shell/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { signOrder } from '../../phone/payments'
import { settlePayments } from './settle'
import { packages, paymentOrders } from './tables'

export const paymentAnswers = [
  answer(createPaymentOrder, async ({ fields, user, db }) => {
    const { id: packageId, price: money } = await findPackage(db, fields.setmealid)
    const number = shanghai().format('YYYYMMDDHHmmss') + String(randomInt(1e10)).padStart(10, '0')
    const { subject } = fields
    await db.insert(paymentOrders).values({ number, userId: user, packageId, subject, money, createdAt: new Date() })
    const order = { out_trade_no: number, subject, money: money.toFixed(2) }
    return { orderPay: await signOrder(db, order), out_trade_no: number }
  }),

  answer(queryPaymentResult, async ({ fields, user, db }) => {
    await settlePayments(db, user)
    const order = await own(db, user, paymentOrders).find(fields.orderon)
    throw order?.settledAt ? new Refusal(114, '支付成功') : new Refusal(113, '订单未支付')
  }),

  answer(recordCashPayment, async ({ fields, user, db }) => {
    await demandPaid(db, user, wholeNumber(fields.consumereturnversionid))
    return ''
  }),
]

/** What is bought for cash. Its price decides, and not the amount that the app names. */
async function findPackage(db: Database, id: string) {
  const isSold = and(eq(packages.id, Number(id) || 0), eq(packages.currency, 'yuan'))
  const [found] = await shared(db).select().from(packages).where(isSold)
  if (!found) throw new Refusal(0, '没有找到这个套餐')
  return found
}

/**
 * The app reports each payment, from several pages and in several ways. What was bought has come without that, so the
 * servers only say whether they know of it.
 */
export async function demandPaid(db: Database, user: number, packageId: number) {
  await settlePayments(db, user)
  const [newest] = await own(db, user, paymentOrders)
    .list(eq(paymentOrders.packageId, packageId), 1)
    .orderBy(desc(paymentOrders.createdAt))
  if (!newest?.settledAt) throw new Refusal(0, '订单未支付')
}
