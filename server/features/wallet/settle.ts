import { and, asc, eq, isNull } from 'drizzle-orm'
import { catchUp } from '../../carryOut'
import type { Database } from '../../database'
import { payments } from '../../phone/tables'
import { rewardInviter } from './invitations'
import { prolongMembership } from './membership'
import { move } from './ledger'
import { packages, paymentOrders } from './tables'
import { giveCodes } from '../traceability/codes'

/**
 * Gives a user what they paid for and haven't got yet. Whatever shows or uses a balance asks for it first, so that
 * nothing is lost to whoever's phone dies right after paying.
 */
export async function settlePayments(db: Database, userId: number) {
  if (!(await findDue(db, userId)).length) return
  await catchUp(db, async (transaction) => {
    // Whoever comes second waits, and then finds the orders settled.
    const due = await findDue(transaction, userId).for('update', { of: paymentOrders })
    for (const { number, paidAt, bought } of due) {
      const { name: text, coins, beans, points } = bought
      await move(transaction, userId, { kind: 'paid', ref: number, text, coins, beans, points }, paidAt)
      if (bought.kind === 'membership') await prolongMembership(transaction, userId, bought, paidAt)
      await rewardInviter(transaction, userId, bought, paidAt)
      await transaction.update(paymentOrders).set({ settledAt: paidAt }).where(eq(paymentOrders.number, number))
    }
    for (const { paidAt, bought } of due) {
      if (bought.codes) await giveCodes(transaction, userId, bought.name, bought.codes, paidAt)
    }
  })
}

const findDue = (db: Database, userId: number) =>
  db
    .select({ number: paymentOrders.number, paidAt: payments.paidAt, bought: packages })
    .from(paymentOrders)
    .innerJoin(payments, eq(payments.orderNumber, paymentOrders.number))
    .innerJoin(packages, eq(packages.id, paymentOrders.packageId))
    .where(and(eq(paymentOrders.userId, userId), isNull(paymentOrders.settledAt)))
    .orderBy(asc(payments.paidAt))
