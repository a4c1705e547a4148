import { and, asc, eq, isNull } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { payments } from '../../phone/tables'
import { rewardInviter } from './invitations'
import { move } from './ledger'
import { memberships, packages, paymentOrders } from './tables'

type Package = typeof packages.$inferSelect

/**
 * Gives a user what they paid for and haven't got yet. Whatever shows or uses a balance asks for it first, so that
 * nothing is lost to whoever's phone dies right after paying.
 */
export async function settlePayments(db: Database, userId: number) {
  const isDue = and(eq(paymentOrders.userId, userId), isNull(paymentOrders.settledAt))
  const due = (source: Database) =>
    source
      .select({ number: paymentOrders.number, paidAt: payments.paidAt, bought: packages })
      .from(paymentOrders)
      .innerJoin(payments, eq(payments.orderNumber, paymentOrders.number))
      .innerJoin(packages, eq(packages.id, paymentOrders.packageId))
      .where(isDue)
      .orderBy(asc(payments.paidAt))
  if (!(await due(db)).length) return

  await db.transaction(async (transaction) => {
    // Whoever comes second waits, and then finds the orders settled.
    for (const { number, paidAt, bought } of await due(transaction).for('update', { of: paymentOrders })) {
      const { name: text, coins, beans, points } = bought
      await move(transaction, userId, { kind: 'paid', ref: number, text, coins, beans, points }, paidAt)
      if (bought.days) await prolongMembership(transaction, userId, bought, paidAt)
      await rewardInviter(transaction, userId, bought, paidAt)
      await transaction.update(paymentOrders).set({ settledAt: paidAt }).where(eq(paymentOrders.number, number))
    }
  })
}

/** A running membership goes on from its last day, and never at a lower level. */
async function prolongMembership(transaction: Database, userId: number, { days, level }: Package, paidAt: Date) {
  const [present] = await transaction.select().from(memberships).where(eq(memberships.userId, userId)).for('update')
  const today = dateText(paidAt)
  const running = present && present.lastDay >= today ? present : undefined
  const membership = {
    level: Math.max(level, running?.level ?? 0),
    lastDay: shanghai(`${running?.lastDay ?? today}T00:00:00+08:00`)
      .add(days, 'day')
      .format('YYYY-MM-DD'),
  }
  await transaction
    .insert(memberships)
    .values({ userId, ...membership })
    .onConflictDoUpdate({ target: memberships.userId, set: membership })
}
