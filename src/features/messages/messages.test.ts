/*
 * Follows messages from what causes them to the inbox, their read state and the pages that they
 * lead to. The tests mix taps on a simulated phone with direct requests and database queries,
 * which show what the servers hold whatever the screen says.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { messages } from '../../../server/features/messages/tables'
import { posts } from '../../../server/features/experts/tables'
import { memberships } from '../../../server/features/wallet/tables'
import { askAs, newIdempotencyKey, registerStranger } from '../../../tests/harness/farmer'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { commentOnPost } from '@/features/experts/operations'
import { ask, fetchResult } from '@/shell/ask'
import { dateText, shanghai } from '@/shell/dates'
import { getMessageOverview, markCategoryRead } from './operations'

const inbox = '/pages/services/alerts/alerts'

test('a farmer reads what others said, and the badge goes once it has arrived', async () => {
  // The comment has to come from somebody else, as the message tells the demo user what others
  // did. The request below is sent as this stranger.
  await askAs(await registerStranger())
  const [post] = await db.select().from(posts).where(eq(posts.authorId, demoUser.id))
  await ask(commentOnPost, { infoId: String(post!.id), comment: '叶子发黄先看根', typeId: 2 }, newIdempotencyKey())

  const phone = await openPhone({ at: '/pages/my/cloud_me', signedIn: true })
  await phone.tap('消息')
  await phone.isAt(inbox)
  await phone.tap(/互动消息/)
  await phone.see(/陌生人评论了您的/, /叶子发黄先看根/)
  // Marking the list as read is a request of its own; the overview below would be too early
  // without this pause.
  await phone.rest()
  await phone.tap('返回')
  const overview = await fetchResult(getMessageOverview)
  // Category 2 holds what other users did, and `is_view` counts the unread. If the overview or the
  // category were missing, the value would be undefined and the test would fail.
  expect(overview?.message_userinfo_category.find(({ category }) => category === '2')?.is_view).toBe(0)
})

test('on a thin network, messages that never arrived stay unread', async () => {
  const phone = await openPhone({ at: inbox, signedIn: true })
  // Cut off only after the inbox has been opened, so that it is the list itself that can't arrive.
  phone.network.offline = true
  await phone.tap(/系统通知/)
  await phone.see(/网络/)
  expect(phone.sent(markCategoryRead)).toEqual([])
})

test('today’s work and an ending membership are told once', async () => {
  // Three days from today by the Shanghai calendar, near enough to the end for a reminder. Without
  // a condition, this changes every membership in the table.
  await db.update(memberships).set({ lastDay: dateText(shanghai().add(3, 'day')) })
  await openPhone({ at: inbox, signedIn: true })
  await fetchResult(getMessageOverview)
  // Asked again on purpose: a repeated request must not add a second reminder.
  await fetchResult(getMessageOverview)
  const told = await db.select().from(messages).where(eq(messages.userId, demoUser.id))
  const titles = told.map(({ title }) => title)
  // Counting by title in the table finds a duplicate, which a search for the text on the screen
  // could miss.
  expect(titles.filter((title) => title === '会员即将到期')).toHaveLength(1)
  expect(titles.filter((title) => title === '今天的农事')).toHaveLength(1)
})

test('a message leads to what it tells of: today’s work, or a planting project that has opened', async () => {
  const phone = await openPhone({ at: inbox, signedIn: true })
  await phone.tap(/种植管理/)
  await phone.tap('查看今天的农事')
  await phone.isAt('/pages/task/todayTask')
  await phone.tap('返回')
  // The first step back left the day's work for the list, and this one leaves the list for the
  // inbox.
  await phone.tap('返回')
  await phone.tap(/活动消息/)
  await phone.tap(/^查看种植项目开抢/)
  await phone.isAt('/pages/Question/gitrich/details')
  await phone.see('每亩投入')
})
