/*
 * Answers requests for help texts, notices and device help topics, all kept as articles and told
 * apart by their channel. Help and notices are read first, then searched by title and cut into
 * pages in memory by pageOf. Device help skips that step and passes its text on as Markdown.
 */
import { desc, eq, type InferSelectModel } from 'drizzle-orm'
import { marked } from 'marked'
import {
  listDeviceHelpTopics,
  listHelpNotices,
  listNotices,
  type Notice,
} from '../../../src/features/home/notices/operations'
import { dateText } from '../../../src/shell/dates'
import { answer, rowsBefore, type Received } from '../../answer'
import type { Database } from '../../database'
import { shared } from '../../own'
import { searchArticles } from './searchArticles'
import { articles } from './tables'

const pageSize = 10

export const noticeAnswers = [
  answer(listHelpNotices, async ({ fields, db }) => ({ myhelp: pageOf(await readHelp(db), fields) })),

  answer(listNotices, async ({ fields, db }) => {
    const notices = shared(db).select().from(articles).where(eq(articles.channel, 'notice'))
    // The limit applies before the search, so only the 500 newest notices can be found.
    return { qvguild_gongGao: pageOf(await notices.orderBy(desc(articles.releasedAt)).limit(500), fields) }
  }),

  answer(listDeviceHelpTopics, async ({ db }) => ({
    firstList: (await readHelp(db)).map(({ title, text }) => ({ title, content: text })),
  })),
]

const readHelp = (db: Database) =>
  shared(db).select().from(articles).where(eq(articles.channel, 'help')).orderBy(articles.id)

type Asked = Received<{ pageIndex: number; title: string }>

function pageOf(all: InferSelectModel<typeof articles>[], { pageIndex, title }: Asked): Notice[] {
  const start = rowsBefore(pageIndex, pageSize, 1)
  // Searching comes before cutting, so pages count matches only. A page past the end comes out
  // empty.
  return searchArticles(all, title)
    .slice(start, start + pageSize)
    .map(({ title, text, releasedAt }) => ({
      title,
      sendDate: dateText(releasedAt),
      content: marked.parse(text, { async: false }),
      product_name: '稷岚云',
    }))
}
