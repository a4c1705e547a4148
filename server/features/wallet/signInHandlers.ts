import { desc } from 'drizzle-orm'
import { signInDaily } from '../../../src/features/wallet/operations'
import { dateText, shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { Outcome } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { holdBalance, move } from './ledger'
import { signIns } from './tables'
import { readWallet } from './wallet'

/** What a day's sign-in brings everybody, and members besides. */
const beans = 5
const coinsForMembers = 5

export const signInHandlers = [
  handle(signInDaily, async ({ user, db }) => {
    const { isMember } = await readWallet(db, user)
    const coins = isMember ? coinsForMembers : 0
    await holdBalance(db, user)
    const before = await readRun(db, user)
    const run = before.isSignedIn ? before.days : before.days + 1
    // A second sign-in on the same day, perhaps after a lost reply, gets the same answer.
    if (!before.isSignedIn) {
      const day = dateText()
      await db.insert(signIns).values({ userId: user, day, run })
      await move(db, user, { kind: 'sign', ref: day, text: '每日签到', beans, coins })
    }
    throw new Outcome(run > 1 ? 505 : 507, `签到成功，获得${beans}农豆${coins ? `和${coins}岚币` : ''}`)
  }),
]

/** On how many days in a row a user has signed in until now; a missed day ends it. */
export async function readRun(db: Database, user: number) {
  const [last] = await own(db, user, signIns).list().orderBy(desc(signIns.day)).limit(1)
  const isSignedIn = last?.day === dateText()
  const goesOn = isSignedIn || last?.day === dateText(shanghai().subtract(1, 'day'))
  return { isSignedIn, days: goesOn ? last!.run : 0 }
}
