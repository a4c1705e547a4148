import { and, eq, isNotNull } from 'drizzle-orm'
import type { Database } from '../../database'
import { farmTasks } from './tables'

/** The finished tasks that somebody has not been rewarded for yet; each is given once, and never again. */
export async function claimRewards(transaction: Database, userId: number): Promise<number[]> {
  const isDue = and(eq(farmTasks.userId, userId), isNotNull(farmTasks.signedOffAt), eq(farmTasks.isRewarded, false))
  const claimed = await transaction.update(farmTasks).set({ isRewarded: true }).where(isDue).returning()
  return claimed.map(({ id }) => id)
}
