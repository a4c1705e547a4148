/*
 * Handles requests for help texts, notices and device help topics, which are articles of two
 * channels. Searching is left to searchArticles, which gets the request's fields whole, and
 * noticeOf shapes what it returns. Device help bypasses both and sends all help texts as
 * unrendered Markdown.
 */
import { desc, eq } from 'drizzle-orm'
import { marked } from 'marked'
import {
  listDeviceHelpTopics,
  listHelpNotices,
  listNotices,
  type Notice,
} from '../../../src/features/home/notices/operations'
import { dateText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import type { Database } from '../../database'
import { shared } from '../../own'
import { keepArticles } from './reference'
import { searchArticles } from './searchArticles'
import { articles } from './tables'

export const noticeHandlers = [
  handle(listHelpNotices, async ({ fields, db }) => ({
    myhelp: searchArticles(await readHelp(db), fields).map(noticeOf),
  })),

  handle(listNotices, async ({ fields, db }) => {
    // Awaited first, so the query below sees the table as keepArticles leaves it.
    await keepArticles(db)
    const notices = shared(db).select().from(articles).where(eq(articles.channel, 'notice'))
    // The newest 500 are taken before the search, so an older match is not found.
    const all = await notices.orderBy(desc(articles.releasedAt)).limit(500)
    return { qvguild_gongGao: searchArticles(all, fields).map(noticeOf) }
  }),

  handle(listDeviceHelpTopics, async ({ db }) => ({
    firstList: (await readHelp(db)).map(({ title, text }) => ({ title, content: text })),
  })),
]

const readHelp = (db: Database) =>
  shared(db).select().from(articles).where(eq(articles.channel, 'help')).orderBy(articles.id)

const noticeOf = ({ title, text, releasedAt }: typeof articles.$inferSelect): Notice => ({
  title,
  sendDate: dateText(releasedAt),
  content: marked.parse(text, { async: false }),
  product_name: '稷岚云',
})
