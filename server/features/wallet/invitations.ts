import { and, desc, eq, notExists, sql } from 'drizzle-orm'
import type { Database } from '../../database'
import { own } from '../../own'
import { users } from '../../tables'
import { invitations } from '../login/tables'
import { sendMessage } from '../messages/sendMessage'
import { move } from './ledger'
import { movements, type packages } from './tables'

/** In coins, for a friend's first payment. */
export const friendReward = 5

/** Rewards the user who invited a buyer, once for the friend's first payment and once for their first membership. */
export async function rewardInviter(
  transaction: Database,
  buyer: number,
  { kind, price }: typeof packages.$inferSelect,
  paidAt: Date,
) {
  const invitation = await own(transaction, buyer, invitations, invitations.userId).find()
  if (!invitation) return
  const { inviterId } = invitation
  const rewards = [
    { kind: 'friend', text: '好友注册奖励', coins: friendReward },
    { kind: 'cashback', text: '好友开通会员返现', coins: kind === 'membership' ? Math.floor(price / 10) : 0 },
  ] as const
  for (const { coins, ...reward } of rewards) {
    if (!coins || !(await move(transaction, inviterId, { ...reward, coins, ref: String(buyer) }, paidAt))) continue
    const message = { title: reward.text, content: `您邀请的好友为您带来了${coins}岚币，可在推广收益中查看。` }
    await sendMessage(transaction, inviterId, { kind: 'tag_extension_info', ...message }, paidAt)
  }
}

/** Whom a user invited, the latest first; `isPending` leaves out those who have paid for something. */
export function friendsOf(db: Database, user: number, { isPending = false } = {}) {
  const reward = db
    .select()
    .from(movements)
    .where(
      and(
        eq(movements.userId, user),
        eq(movements.kind, 'friend'),
        eq(movements.ref, sql`${invitations.userId}::text`),
      ),
    )
  return own(db, user, invitations, invitations.inviterId)
    .select({ name: users.name, registeredAt: users.createdAt }, isPending ? notExists(reward) : undefined)
    .innerJoin(users, eq(users.id, invitations.userId))
    .orderBy(desc(users.createdAt))
}
