import { gte, sum } from 'drizzle-orm'
import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { settlePayments } from './settle'
import { balances, memberships, movements } from './tables'

/** What a user has, with whatever they paid for until now. */
export async function readWallet(db: Database, userId: number) {
  await settlePayments(db, userId)
  const balance = await own(db, userId, balances).find()
  const membership = await own(db, userId, memberships).find()
  const isMember = !!membership && membership.lastDay >= dateText()
  return {
    coins: balance?.coins ?? 0,
    beans: balance?.beans ?? 0,
    points: balance?.points ?? 0,
    isMember,
    /** 0 once the membership has expired. */
    level: isMember ? membership.level : 0,
    /** The membership's last day, also one that has passed. */
    lastDay: membership?.lastDay ?? null,
  }
}

/** How many points a user got since then. */
export async function countPointsSince(db: Database, userId: number, time: Date): Promise<number> {
  const [earned] = await own(db, userId, movements).select(
    { points: sum(movements.points) },
    gte(movements.createdAt, time),
  )
  return Number(earned!.points)
}
