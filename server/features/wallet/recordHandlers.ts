/*
 * Answers the record lists of a wallet: cash payments from settled orders, and coin and bean
 * movements through one shared reader. Each list settles open payments before it reads, so that a
 * payment just made shows up in it, and each stops at the same row limit, latest first.
 */
import { desc, eq, isNotNull, ne } from 'drizzle-orm'
import { listBeanRecords, listCashRecords, listCoinRecords } from '../../../src/features/wallet/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import type { Database } from '../../database'
import { own } from '../../own'
import { settlePayments } from './settle'
import { movements, packages, paymentOrders } from './tables'

/** The app asks for a single page, which has to hold everything that a user may look for. */
const mostRecords = 200

export const recordHandlers = [
  handle(listCashRecords, async ({ user, db }) => {
    await settlePayments(db, user)
    // Orders that were never settled stay out, so `paidAt` isn't null in these rows.
    const paid = await own(db, user, paymentOrders)
      .select(
        { name: packages.name, money: paymentOrders.money, paidAt: paymentOrders.settledAt },
        isNotNull(paymentOrders.settledAt),
      )
      .innerJoin(packages, eq(packages.id, paymentOrders.packageId))
      .orderBy(desc(paymentOrders.settledAt))
      .limit(mostRecords)
    return paid.map(({ name, money, paidAt }) => ({
      consume_info: name,
      consume_value: money,
      consume_time: dateTimeText(paidAt),
    }))
  }),

  handle(listCoinRecords, async ({ user, db }) => ({ recordsConsume: await readMovements(db, user, 'coins') })),
  handle(listBeanRecords, ({ user, db }) => readMovements(db, user, 'beans')),
]

/** What moved a user's coins or beans, the latest first. */
async function readMovements(db: Database, user: number, currency: 'coins' | 'beans') {
  await settlePayments(db, user)
  // A sign-in with 5 beans and 0 coins shows among the beans only. The id decides between
  // movements with the same time.
  const moved = await own(db, user, movements)
    .list(ne(movements[currency], 0))
    .orderBy(desc(movements.createdAt), desc(movements.id))
    .limit(mostRecords)
  // The sign becomes the type: -50 reads as 'consume' with the value 50.
  return moved.map(({ text, createdAt, [currency]: count }) => ({
    info: text,
    type: count < 0 ? ('consume' as const) : ('product' as const),
    value: Math.abs(count),
    time: dateTimeText(createdAt),
  }))
}
