/*
 * Handles requests for one article or for a page of them, for the kinds news, policy and
 * technical. The handlers differ only in the kind they pass on; findArticle and listArticles turn
 * it into a condition on the channel. Rows come from the shared readArticles together with their
 * crop, and inFull gives them the shape the app receives.
 */
import { and, eq, inArray } from 'drizzle-orm'
import { marked } from 'marked'
import {
  articleChannels,
  getNewsArticle,
  getPolicyArticle,
  getTechnicalArticle,
  listNewsArticles,
  listPolicyArticles,
  listTechnicalArticles,
  type Article,
  type ArticleKind,
} from '../../../src/features/home/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { cloudPicture } from '../../../src/shell/pictures'
import { handle, type Received } from '../../handler'
import { rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { shared } from '../../own'
import { readArticles } from './readArticles'
import { articles } from './tables'

const pageSize = 10

interface Asked {
  fields: Received<{ id: string }>
  db: Database
}
interface AskedForPage {
  fields: Received<{ channel: string; page: number }>
  db: Database
}

// A single article first: its path would pass for that of a channel's page.
export const articleHandlers = [
  handle(getNewsArticle, (question) => findArticle('news', question)),
  handle(getPolicyArticle, (question) => findArticle('policy', question)),
  handle(getTechnicalArticle, (question) => findArticle('technical', question)),
  handle(listNewsArticles, (question) => listArticles('news', question)),
  handle(listPolicyArticles, (question) => listArticles('policy', question)),
  handle(listTechnicalArticles, (question) => listArticles('technical', question)),
]

/**
 * The channels are copied into a new array for the query, so the shared list in articleChannels is
 * only read.
 */
const whereKind = (kind: ArticleKind) => inArray(articles.channel, [...articleChannels[kind]])

async function findArticle(kind: ArticleKind, { fields, db }: Asked) {
  // Both conditions must hold: an id that exists under another kind gives no row and ends in the
  // refusal below.
  const [article] = await readArticles(db, and(whereKind(kind), eq(articles.id, wholeNumber(fields.id))), 1, 0)
  if (!article) throw new Refusal(0, '没有找到这篇文章')
  return inFull(article)
}

async function listArticles(kind: ArticleKind, { fields, db }: AskedForPage) {
  const channel = articleChannels[kind].find((channel) => channel === fields.channel)
  // An unknown channel, or one of another kind, widens the list to all channels of this kind
  // instead of failing.
  const whereListed = channel ? eq(articles.channel, channel) : whereKind(kind)
  const found = await readArticles(db, whereListed, pageSize, rowsBefore(fields.page, pageSize, 1))
  // Pages are counted over the same condition as the rows, so 10 matches make 1 page and 11 make
  // 2.
  return {
    pages: Math.ceil((await shared(db).$count(articles, whereListed)) / pageSize),
    records: found.map(inFull),
  }
}

/**
 * The parameter type follows from what readArticles returns, so a change there shows up here when
 * types are checked. An article without a crop still gets a label.
 */
const inFull = ({ article, crop }: Awaited<ReturnType<typeof readArticles>>[number]): Article => ({
  id: article.id,
  title: article.title,
  headImg: cloudPicture(article.picture),
  plant: crop ?? '未分类',
  releaseDate: dateTimeText(article.releasedAt),
  contentHtml: marked.parse(article.text, { async: false }),
})
