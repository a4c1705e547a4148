/*
 * Serves the inbox: an overview of the newest message of each business kind with unread counts,
 * the messages of one kind, and marking a kind as read. A message's kind is either a category from
 * '1' to '4' or a business tag, and both sorts share one table, so list and markRead serve both. A
 * message is unread while its readAt is null. Opening the overview first runs the reminders, which
 * makes it more than a plain read.
 */
import { and, count, desc, eq, isNull, max } from 'drizzle-orm'
import * as asked from '../../../src/features/messages/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { loadReminders } from '../../features'
import { own } from '../../own'
import { messages, type MessageKind } from './tables'

/** The pages of the kinds of business, and how the inbox shows them. */
const businesses: { tag: asked.BusinessTag; typeid: number; type: string; page: string; picture: string }[] = [
  {
    tag: 'vip_order_notic',
    typeid: 5,
    type: '会员提醒',
    page: 'Member_to_remind/Member_to_remind',
    picture: 'membership',
  },
  {
    tag: 'tag_expert_info',
    typeid: 6,
    type: '专家问答',
    page: 'Experts_question/Experts_question',
    picture: 'experts',
  },
  {
    tag: 'tag_plant_info',
    typeid: 7,
    type: '种植管理',
    page: 'Plant_management/Plant_management',
    picture: 'plantings',
  },
  {
    tag: 'tag_extension_info',
    typeid: 8,
    type: '推广提醒',
    page: 'toma_kemoney/tom_kemoney_info',
    picture: 'promotion',
  },
  // Its messages name the page of their station.
  { tag: 'tag_field_info', typeid: 9, type: '气象站预警', page: '', picture: 'stations' },
]

/**
 * The overview reports each of these, with 0 where nothing is unread, whereas a business kind
 * appears only once it has a message.
 */
const categories = ['1', '2', '3', '4'] as const

export const handlers = [
  handle(asked.getMessageOverview, async ({ user, db }) => {
    // Reminders are awaited one after another before anything is counted, so what they write shows
    // in this same answer. The optional prepare gets the plain db, while remind works on the
    // transaction that catchUp passes.
    for (const { prepare, remind } of await loadReminders()) {
      await prepare?.(db, user)
      await catchUp(db, (transaction) => remind(transaction, user))
    }
    const unread = await countUnread(db, user)
    const newest = await readNewest(db, user)
    return {
      message_userinfo: newest.flatMap(({ kind, title, link, createdAt }) => {
        const business = businesses.find(({ tag }) => tag === kind)
        // Messages of the four categories have no entry in businesses. They are dropped here and
        // appear only as counts further down.
        if (!business) return []
        const { typeid, type, page, picture } = business
        return {
          type,
          typeid,
          title,
          sendDate: dateTimeText(createdAt),
          is_view: unread.get(kind) ?? 0,
          link_url: page ? `/pages/services/alerts/${page}` : link,
          pic_head: `messages/${picture}.png`,
        }
      }),
      message_userinfo_category: categories.map((category) => ({ category, is_view: unread.get(category) ?? 0 })),
    }
  }),

  handle(asked.listCategoryMessages, async ({ fields, user, db }) => ({
    message_push_byCategory: (await list(db, user, fields.category)).map(({ date, ...text }) => ({
      ...text,
      senDate: date,
    })),
  })),

  handle(asked.listTypeMessages, async ({ fields, user, db }) => ({
    userinfo_bytype_info: (await list(db, user, fields.businesstag)).map(({ date, ...text }) => ({
      ...text,
      sendDate: date,
    })),
  })),

  handle(asked.markCategoryRead, ({ fields, user, db }) => markRead(db, user, fields.catagoryId)),
  handle(asked.markTypeRead, ({ fields, user, db }) => markRead(db, user, fields.businesstag)),
]

/**
 * The cast only satisfies the column's type and checks nothing at run time; an unknown kind simply
 * matches no rows.
 */
const whereKind = (kind: string) => eq(messages.kind, kind as MessageKind)

async function list(db: Database, user: number, kind: string) {
  // The id settles the order of messages written at the same moment, and older ones beyond 200 are
  // left out.
  const found = await own(db, user, messages)
    .list(whereKind(kind))
    .orderBy(desc(messages.createdAt), desc(messages.id))
    .limit(200)
  return found.map(({ title, content, link, createdAt }) => ({ title, content, link, date: dateTimeText(createdAt) }))
}

async function markRead(db: Database, user: number, kind: string): Promise<''> {
  // Restricting the update to unread messages keeps the time at which the others were first read.
  await own(db, user, messages).update(and(whereKind(kind), isNull(messages.readAt))!, { readAt: new Date() })
  return ''
}

async function countUnread(db: Database, user: number) {
  const counts = await own(db, user, messages)
    .select({ kind: messages.kind, of: count() }, isNull(messages.readAt))
    .groupBy(messages.kind)
  // Kinds without unread messages have no group and so no entry, which is why callers fall back to
  // 0.
  return new Map(counts.map(({ kind, of }) => [kind, of]))
}

/** The newest message of each kind, the latest first. */
async function readNewest(db: Database, user: number) {
  // Finds the latest time per kind; the join below then fetches the full messages written at those
  // times.
  const latest = own(db, user, messages)
    .select({ kind: messages.kind, at: max(messages.createdAt).as('at') })
    .groupBy(messages.kind)
    .as('latest')
  const found = await own(db, user, messages)
    .list()
    .innerJoin(latest, and(eq(latest.kind, messages.kind), eq(latest.at, messages.createdAt)))
    .orderBy(desc(messages.createdAt), desc(messages.id))
  const rows = found.map((row) => row.messages)
  // Two messages of one kind can share the latest time and both survive the join. Only the first
  // row of each kind stays: for kinds A, A, B the second A is at place 1 but findIndex gives 0, so
  // it goes.
  return rows.filter(({ kind }, place) => rows.findIndex((row) => row.kind === kind) === place)
}
