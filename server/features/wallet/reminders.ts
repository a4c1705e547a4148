/*
 * Sends a user a message when their membership ends within the coming week.
 */
import { between } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { sendMessage } from '../messages/sendMessage'
import { memberships } from './tables'

/** Before a membership ends, once for each last day. */
export async function remind(db: Database, user: number) {
  // Both ends count: on the 1st this finds last days from the 1st to the 8th. A membership that
  // has already ended isn't found.
  const whereEnding = between(memberships.lastDay, dateText(), dateText(shanghai().add(7, 'day')))
  const ending = await own(db, user, memberships).find(whereEnding)
  if (!ending) return
  const content = `您的会员有效期至${ending.lastDay}。现在续费，新的天数从到期那天接着算。`
  await sendMessage(db, user, {
    kind: '1',
    title: '会员即将到期',
    content,
    link: '/pages/currency/members/members',
    about: `ends ${ending.lastDay}`,
  })
}
