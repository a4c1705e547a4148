import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { shared } from '../../own'
import { users } from '../../tables'

/** The code by which friends name who invited them. */
export const promotionCodeOf = (userId: number) => userId.toString(36).toUpperCase()

/** The user whose code this is; undefined for a code that no user has. */
export async function userOfCode(db: Database, code: string): Promise<number | undefined> {
  const userId = parseInt(code, 36)
  if (promotionCodeOf(userId) !== code.trim().toUpperCase() || userId > 2 ** 31 - 1) return undefined
  const [found] = await shared(db).select({ id: users.id }).from(users).where(eq(users.id, userId))
  return found?.id
}
