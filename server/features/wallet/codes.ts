import { max, sql, sum, type SQL } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { traceActivations, traceOrders } from '../traceability/tables'
import { holdBalance } from './ledger'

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
  const [paid] = await own(db, userId, traceOrders).select({ count: countOf(traceOrders) })
  const [used] = await own(db, userId, traceActivations).select({ count: countOf(traceActivations) })
  const activated = used?.count ?? 0
  return { held: (paid?.count ?? 0) - activated, activated }
}

type Ranges = typeof traceOrders | typeof traceActivations

export const countOf = ({ start, end }: Ranges) => sum(sql`${end} - ${start}`).mapWith(Number)

/** The first codes of a user that stand on nothing yet, up to where another user's or used ones begin. */
export async function nextCodes(db: Database, userId: number): Promise<{ start: number; end: number } | undefined> {
  const bought = own(db, userId, traceOrders).select({ ranges: joined(traceOrders) })
  const used = own(db, userId, traceActivations).select({ ranges: joined(traceActivations) })
  const [next] = await db
    .select({ start: sql<number>`lower(free)`, end: sql<number>`upper(free)` })
    .from(sql`unnest(${bought} - ${used}) AS free`)
    .orderBy(sql`free`)
    .limit(1)
  return next
}

const joined = ({ start, end }: Ranges): SQL => sql`coalesce(range_agg(int4range(${start}, ${end})), '{}')`

/** Puts the user's next codes on a batch, from `start` up to `end`, without that one. */
export async function activateCodes(
  transaction: Database,
  userId: number,
  { plantingId, start, end }: { plantingId: number; start: number; end: number },
) {
  // A second phone of theirs waits here, and then finds these codes used.
  await holdBalance(transaction, userId)
  const next = await nextCodes(transaction, userId)
  if (!next) throw new Refusal(0, '追溯码余额不足')
  if (start !== next.start) throw new Refusal(0, '这些码已经激活过，请返回后重新进入')
  if (end <= start) throw new Refusal(0, '起始码不能大于结束码')
  if (end > next.end) throw new Refusal(0, `结束码最大可填${next.end - 1}`)
  await transaction.insert(traceActivations).values({ plantingId, start, end, createdAt: new Date() })
}
