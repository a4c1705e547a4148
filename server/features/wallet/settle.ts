import { and, asc, desc, eq, isNotNull, isNull, notInArray } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own } from '../../own'
import { payments } from '../../phone/tables'
import { giveCodes } from './codes'
import { rewardInviter } from './invitations'
import { prolongMembership } from './membership'
import { holdBalance, move } from './ledger'
import { packages, paymentOrders, vipOrders } from './tables'
import { tellBuyer } from './tellBuyer'

/**
 * Gives a user what they paid for and haven't got yet. Whatever shows or uses a balance asks for it first, so that
 * a buyer loses nothing when their phone dies right after the payment.
 */
export async function settlePayments(db: Database, userId: number) {
  if (!(await findDue(db, userId)).length) return
  await catchUp(db, async (transaction) => {
    // The balance first, like everything else that moves it. A second request waits for the lock, and then finds the orders settled.
    await holdBalance(transaction, userId)
    const due = await findDue(transaction, userId)
    for (const { number, paidAt, bought } of due) {
      const { name: text, coins, beans, points } = bought
      await move(transaction, userId, { kind: 'paid', ref: number, text, coins, beans, points }, paidAt)
      if (bought.kind === 'membership') await prolongMembership(transaction, userId, bought, paidAt)
      else await tellBuyer(transaction, userId, text, number, paidAt)
      await rewardInviter(transaction, userId, bought, paidAt)
      await transaction.update(paymentOrders).set({ settledAt: paidAt }).where(eq(paymentOrders.number, number))
    }
    for (const { paidAt, bought } of due) {
      if (bought.codes) await giveCodes(transaction, userId, bought.name, bought.codes, paidAt)
    }
  })
}

/** As soon as the payment service has taken the money, so that the buyer's inviter gets the reward without waiting for the buyer's next request. */
export async function settleOrder(db: Database, number: string) {
  const [order] = await db.select().from(paymentOrders).where(eq(paymentOrders.number, number))
  if (order) await settlePayments(db, order.userId)
}

const findDue = (db: Database, userId: number) =>
  db
    .select({ number: paymentOrders.number, paidAt: payments.paidAt, bought: packages })
    .from(paymentOrders)
    .innerJoin(payments, eq(payments.orderNumber, paymentOrders.number))
    .innerJoin(packages, eq(packages.id, paymentOrders.packageId))
    .where(and(eq(paymentOrders.userId, userId), isNull(paymentOrders.settledAt)))
    .orderBy(asc(payments.paidAt))

/**
 * The app reports each payment, from several pages and in several ways. What was bought has come without that, so the
 * servers only say whether they know of it.
 */
export async function demandPaid(db: Database, user: number, packageId: number) {
  await settlePayments(db, user)
  if (!(await own(db, user, paymentOrders).count(wherePaid(packageId)))) throw unpaid
}

/** A payment knows the package only. The order that the app reports as paid gets the latest one that no other order has. */
export async function payVipOrder(db: Database, user: number, orderId: string) {
  await settlePayments(db, user)
  // Two phones of the buyer's don't give one payment to two orders.
  await holdBalance(db, user)
  const order = await own(db, user, vipOrders).get(orderId)
  if (order.paymentNumber) return
  const taken = own(db, user, vipOrders).select({ number: vipOrders.paymentNumber }, isNotNull(vipOrders.paymentNumber))
  const [payment] = await own(db, user, paymentOrders)
    .list(and(wherePaid(order.packageId), notInArray(paymentOrders.number, taken)))
    .orderBy(desc(paymentOrders.settledAt))
    .limit(1)
  if (!payment) throw unpaid
  await own(db, user, vipOrders).update(order.id, { paymentNumber: payment.number })
}

const unpaid = new Refusal(0, '订单未支付')
const wherePaid = (packageId: number) => and(eq(paymentOrders.packageId, packageId), isNotNull(paymentOrders.settledAt))
