import { eq } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { traceActivations, traceMessages, traceOrders, traceScans } from './tables'

/** The peppers that buyers can trace. */
export const tracedBatch = 104
const delistedBatch = 106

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
    { plantingId: delistedBatch, start, end: start + 100, createdAt: daysAgo(59) },
    { plantingId: tracedBatch, start: start + 100, end: start + 300, createdAt: daysAgo(2) },
  ])

  await db.insert(traceScans).values([
    { plantingId: tracedBatch, day: dateText(daysAgo(1)), count: 11 },
    { plantingId: tracedBatch, day: dateText(), count: 3 },
  ])
  await db.insert(traceMessages).values([
    { plantingId: tracedBatch, text: '辣椒皮薄肉厚，炒着很香。请问下周还有货吗？', createdAt: daysAgo(1) },
    {
      plantingId: tracedBatch,
      text: '在寿光早市买的，扫码能看到每次打药的日期，放心给孩子吃。',
      createdAt: shanghai().subtract(70, 'minute').toDate(),
    },
  ])
}
