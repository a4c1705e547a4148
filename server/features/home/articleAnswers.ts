/*
 * Answers requests for one article or for a page of them, for the kinds news, policy and
 * technical. A kind stands for a set of channels, and each query is confined to that set or to one
 * channel of it. Both paths end in readArticles, which reads the rows with their crop and shapes
 * them for the app, Markdown turned into HTML.
 */
import { and, desc, eq, inArray, type SQL } from 'drizzle-orm'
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
import { answer, Refusal, rowsBefore, wholeNumber, type Received } from '../../answer'
import type { Database } from '../../database'
import { shared } from '../../own'
import { products } from '../standards/tables'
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
export const articleAnswers = [
  answer(getNewsArticle, (question) => findArticle('news', question)),
  answer(getPolicyArticle, (question) => findArticle('policy', question)),
  answer(getTechnicalArticle, (question) => findArticle('technical', question)),
  answer(listNewsArticles, (question) => listArticles('news', question)),
  answer(listPolicyArticles, (question) => listArticles('policy', question)),
  answer(listTechnicalArticles, (question) => listArticles('technical', question)),
]

const whereKind = (kind: ArticleKind) => inArray(articles.channel, [...articleChannels[kind]])

async function findArticle(kind: ArticleKind, { fields, db }: Asked) {
  // The kind is part of the condition, so the id of a news article asked for as a policy is
  // refused as not found.
  const [article] = await readArticles(db, and(whereKind(kind), eq(articles.id, wholeNumber(fields.id))), 1, 0)
  if (!article) throw new Refusal(0, '没有找到这篇文章')
  return article
}

async function listArticles(kind: ArticleKind, { fields, db }: AskedForPage) {
  // A channel outside the kind raises no error: nothing is found here, and the list falls back to
  // the whole kind.
  const channel = articleChannels[kind].find((channel) => channel === fields.channel)
  const whereListed = channel ? eq(articles.channel, channel) : whereKind(kind)
  // Count and rows share one condition, so they agree: 21 matches make ceil(21 / 10) = 3 pages,
  // and no match makes 0.
  return {
    pages: Math.ceil((await shared(db).$count(articles, whereListed)) / pageSize),
    records: await readArticles(db, whereListed, pageSize, rowsBefore(fields.page, pageSize, 1)),
  }
}

async function readArticles(db: Database, which: SQL | undefined, most: number, after: number): Promise<Article[]> {
  // The left join keeps articles without a crop. The id settles ties between equal release times;
  // without it a row could turn up on two pages or on none.
  const found = await shared(db)
    .select({ article: articles, crop: products.name })
    .from(articles)
    .leftJoin(products, eq(products.id, articles.productId))
    .where(which)
    .orderBy(desc(articles.releasedAt), desc(articles.id))
    .limit(most)
    .offset(after)
  return found.map(({ article: { id, title, picture, text, releasedAt }, crop }) => ({
    id,
    title,
    headImg: cloudPicture(picture),
    plant: crop ?? '未分类',
    releaseDate: dateTimeText(releasedAt),
    contentHtml: marked.parse(text, { async: false }),
  }))
}
