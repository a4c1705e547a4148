import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { users } from '../../tables'
import { invitations } from '../login/tables'
import { tell } from '../messages/tell'
import { move } from './ledger'
import type { packages } from './tables'

/** The code by which friends name who invited them. */
export const promotionCodeOf = (userId: number) => userId.toString(36).toUpperCase()

/** In coins, for a friend's first payment. */
export const friendReward = 5

/** Thanks whoever invited a buyer, once for the friend's first payment and once for their first membership. */
export async function rewardInviter(
  transaction: Database,
  buyer: number,
  { kind, price }: typeof packages.$inferSelect,
  paidAt: Date,
) {
  const inviter = await inviterOf(transaction, buyer)
  if (!inviter) return
  const rewards = [
    { kind: 'friend', text: '好友注册奖励', coins: friendReward },
    { kind: 'cashback', text: '好友开通会员返现', coins: kind === 'membership' ? Math.floor(price / 10) : 0 },
  ] as const
  for (const { coins, ...reward } of rewards) {
    if (!coins || !(await move(transaction, inviter, { ...reward, coins, ref: String(buyer) }, paidAt))) continue
    const message = { title: reward.text, content: `您邀请的好友为您带来了${coins}岚币，可在推广收益中查看。` }
    await tell(transaction, inviter, { kind: 'tag_extension_info', ...message }, paidAt)
  }
}

async function inviterOf(db: Database, userId: number): Promise<number | undefined> {
  const [invitation] = await db.select().from(invitations).where(eq(invitations.userId, userId))
  const code = invitation?.code.toUpperCase() ?? ''
  const inviter = parseInt(code, 36)
  // Whoever came later can't have invited them: a code that was guessed ahead rewards nobody.
  if (promotionCodeOf(inviter) !== code || inviter >= userId) return undefined
  return (await db.$count(users, eq(users.id, inviter))) ? inviter : undefined
}
