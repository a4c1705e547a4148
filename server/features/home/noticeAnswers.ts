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
import { articles } from './tables'

const pageSize = 10

export const noticeAnswers = [
  answer(listHelpNotices, async ({ fields, db }) => ({ myhelp: pageOf(await readHelp(db), fields) })),

  answer(listNotices, async ({ fields, db }) => {
    const notices = shared(db).select().from(articles).where(eq(articles.channel, 'notice'))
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
  return search(all, title)
    .slice(start, start + pageSize)
    .map(({ title, text, releasedAt }) => ({
      title,
      sendDate: dateText(releasedAt),
      content: marked.parse(text, { async: false }),
      product_name: '稷岚云',
    }))
}

/** Nobody types a title as it stands there: what has most of the typed words comes first, and those in titles count most. */
function search<Article extends { title: string; text: string }>(all: Article[], typed: string): Article[] {
  const words = wordsOf(typed)
  if (!words.length) return all
  const hits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length
  return all
    .filter(({ title, text }) => hits(title + text))
    .sort((one, other) => hits(other.title) - hits(one.title) || hits(other.text) - hits(one.text))
}

const questionWords = /怎么办?|怎样|如何|为什么/
const gaps = /[\s\p{P}]+/u

/** Chinese has no gaps between its words, but most have two characters: any two neighbours may be one. */
const wordsOf = (typed: string) =>
  typed
    .slice(0, 50)
    .toLowerCase()
    .split(questionWords)
    .flatMap((part) => part.split(gaps))
    .flatMap((part) => (part.length < 2 ? part || [] : Array.from(part.slice(1), (next, place) => part[place]! + next)))
