import { and, gte, inArray, lt, sum, type SQL } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { friendReward, friendsOf } from './invitations'
import { movements, withdrawals } from './tables'
import { readWallet } from './wallet'

/** Movements that invited friends brought. */
export const whereEarned = inArray(movements.kind, ['friend', 'cashback'])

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
    withdrawable: Math.max(0, Math.min(coins, all - (paidOut?.coins ?? 0))),
  }
}
