import { eq } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { traceActivations, traceOrders } from './tables'

const daysAgo = (days: number) => shanghai().startOf('day').subtract(days, 'day').add(14, 'hour').toDate()

/**
 * The farmer's first codes reached him as printed labels, and 300 of them stand on what he harvested. Those that he
 * bought for beans are still to be sent.
 */
export async function fill(db: Database) {
  const [shipped] = await db
    .update(traceOrders)
    .set({ shippedAt: daysAgo(61) })
    .where(eq(traceOrders.text, '500个追溯码'))
    .returning()
  const { start } = shipped!
  await db.insert(traceActivations).values([
    { plantingId: 106, start, end: start + 100, createdAt: daysAgo(59) },
    { plantingId: 104, start: start + 100, end: start + 300, createdAt: daysAgo(2) },
  ])
}
