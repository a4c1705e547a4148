import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { settlePayments } from './settle'
import { balances, memberships } from './tables'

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
