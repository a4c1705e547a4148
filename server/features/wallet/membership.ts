/*
 * Works out the new last day and level from the user's locked row and the paid package, stores
 * both, then tells the buyer, all through the caller's `transaction`.
 */
import { dateText, readDateTime } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { sendMessage } from '../messages/sendMessage'
import { memberships, type packages } from './tables'

/** A running membership goes on from its last day, and never at a lower level. */
export async function prolongMembership(
  transaction: Database,
  userId: number,
  bought: typeof packages.$inferSelect,
  paidAt: Date,
) {
  const today = dateText(paidAt)
  const [present] = await own(transaction, userId, memberships).list().for('update')
  // The last day itself still counts as running; a lapsed membership is treated like none, so its
  // level is lost too.
  const running = present && present.lastDay >= today ? present : undefined
  // 30 days on top of June 10 run to July 10.
  const lastDay = dateText(readDateTime(running?.lastDay ?? today).add(bought.days, 'day'))
  const membership = { level: Math.max(bought.level, running?.level ?? 0), lastDay }
  await transaction
    .insert(memberships)
    .values({ userId, ...membership })
    .onConflictDoUpdate({ target: memberships.userId, set: membership })

  const content = `您购买的${bought.name}已生效，会员有效期至${lastDay}。`
  const title = running ? '会员续费成功' : '会员开通成功'
  await sendMessage(transaction, userId, { kind: 'vip_order_notic', title, content }, paidAt)
}
