import { eq } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { traceOrders } from './tables'

/** The farmer's first codes have reached him as printed labels; those that he bought for beans are still to be sent. */
export async function fill(db: Database) {
  const shippedAt = shanghai().startOf('day').subtract(61, 'day').add(14, 'hour').toDate()
  await db.update(traceOrders).set({ shippedAt }).where(eq(traceOrders.text, '500个追溯码'))
}
