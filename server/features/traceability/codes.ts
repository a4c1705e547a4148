import { max, sql, sum } from 'drizzle-orm'
import type { Database } from '../../database'
import { own } from '../../own'
import { traceActivations, traceOrders } from './tables'

const firstCode = 213018

/**
 * Gives a user the next free codes, once they are paid. Others who buy codes wait until the transaction ends, so
 * this comes last in it.
 */
export async function giveCodes(transaction: Database, userId: number, text: string, count: number, createdAt: Date) {
  await transaction.execute(sql`LOCK TABLE ${traceOrders} IN SHARE ROW EXCLUSIVE MODE`)
  const [last] = await transaction.select({ end: max(traceOrders.end) }).from(traceOrders)
  const start = last?.end ?? firstCode
  await transaction.insert(traceOrders).values({ userId, text, start, end: start + count, createdAt })
}

/** How many codes a user bought, and how many of them already stand on something. */
export async function codesOf(db: Database, userId: number) {
  const [paid] = await own(db, userId, traceOrders).select({
    count: sum(sql`${traceOrders.end} - ${traceOrders.start}`).mapWith(Number),
  })
  const [used] = await own(db, userId, traceActivations).select({
    count: sum(sql`${traceActivations.end} - ${traceActivations.start}`).mapWith(Number),
  })
  const activated = used?.count ?? 0
  return { held: (paid?.count ?? 0) - activated, activated }
}
