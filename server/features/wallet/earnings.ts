import { and, eq, gte, inArray, lt, min, notInArray, sql, sum, type SQL } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { friendReward, friendsOf } from './invitations'
import type { MovementKind } from './tables'
import { movements, withdrawals } from './tables'
import { readWallet } from './wallet'

const rewards: MovementKind[] = ['friend', 'cashback']

/** Movements that invited friends brought. */
export const whereEarned = inArray(movements.kind, rewards)

/** What a user's invitations brought until now, in coins. */
export async function readEarnings(db: Database, user: number) {
  const { coins } = await readWallet(db, user)
  const total = async (which?: SQL) => {
    const [earned] = await own(db, user, movements).select(
      { coins: sum(movements.coins).mapWith(Number) },
      and(whereEarned, which),
    )
    return earned?.coins ?? 0
  }
  const today = shanghai().startOf('day')
  const whereYesterday = and(
    gte(movements.createdAt, today.subtract(1, 'day').toDate()),
    lt(movements.createdAt, today.toDate()),
  )
  const all = await total()
  const [paidOut] = await own(db, user, withdrawals).select({ coins: sum(withdrawals.coins).mapWith(Number) })
  return {
    all,
    yesterday: await total(whereYesterday),
    pending: friendReward * (await friendsOf(db, user, { isPending: true })).length,
    /** Only such coins are paid out, and none that were spent. */
    withdrawable: Math.max(0, Math.min(coins, all - (paidOut?.coins ?? 0) - (await countSpent(db, user)))),
  }
}

/**
 * How many coins from friends a user has spent. Purchases take other coins first: what these didn't cover at some time was
 * paid with rewards, and coins that came later don't make up for it.
 */
async function countSpent(db: Database, user: number): Promise<number> {
  const others = db
    .select({ left: sql<number>`sum(${movements.coins}) over (order by ${movements.id})`.as('left_over') })
    .from(movements)
    .where(and(eq(movements.userId, user), notInArray(movements.kind, [...rewards, 'withdrawal'])))
    .as('others')
  const [lowest] = await db.select({ left: min(others.left) }).from(others)
  return Math.max(0, -Number(lowest?.left ?? 0))
}
