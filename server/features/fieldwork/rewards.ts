import { and, eq, isNotNull } from 'drizzle-orm'
import type { Database } from '../../database'
import { farmTasks } from './tables'

/** Counts the finished tasks that somebody has not been rewarded for yet; each is counted once, and never again. */
export async function claimRewards(transaction: Database, userId: number): Promise<number> {
  const isDue = and(eq(farmTasks.userId, userId), isNotNull(farmTasks.signedOffAt), eq(farmTasks.isRewarded, false))
  const claimed = await transaction.update(farmTasks).set({ isRewarded: true }).where(isDue).returning()
  return claimed.length
}
