import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { users } from '../../tables'
import { invitations } from '../login/tables'
import { move } from './ledger'
import type { packages } from './tables'

/** The code by which friends name who invited them. */
export const promotionCodeOf = (userId: number) => userId.toString(36).toUpperCase()

/** Thanks whoever invited a buyer, once for the friend's first payment and once for their first membership. */
export async function rewardInviter(
  transaction: Database,
  buyer: number,
  { kind, price }: typeof packages.$inferSelect,
  paidAt: Date,
) {
  const inviter = await inviterOf(transaction, buyer)
  if (!inviter) return
  const ref = String(buyer)
  await move(transaction, inviter, { kind: 'friend', ref, text: '好友注册奖励', coins: 5 }, paidAt)
  if (kind !== 'membership') return
  const coins = Math.floor(price / 10)
  await move(transaction, inviter, { kind: 'cashback', ref, text: '好友开通会员返现', coins }, paidAt)
}

async function inviterOf(db: Database, userId: number): Promise<number | undefined> {
  const [invitation] = await db.select().from(invitations).where(eq(invitations.userId, userId))
  const code = invitation?.code.toUpperCase() ?? ''
  const inviter = parseInt(code, 36)
  // Whoever came later can't have invited them: a code that was guessed ahead rewards nobody.
  if (promotionCodeOf(inviter) !== code || inviter >= userId) return undefined
  return (await db.$count(users, eq(users.id, inviter))) ? inviter : undefined
}
