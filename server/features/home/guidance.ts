import { and, desc, eq, sql, type SQL } from 'drizzle-orm'
import { marked } from 'marked'
import type { GuidanceArticle } from '../../../src/features/home/guidance/operations'
import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import type { Search } from '../../search'
import { products } from '../standards/tables'
import { articles } from './tables'

export const whereGuidance = eq(articles.channel, 'technical')

const newestFirst = [desc(articles.releasedAt), desc(articles.id)]

/** Finds articles by their crop and by whatever stands in them. */
export function findGuidance({ db, matches, order, most, after }: Search) {
  const title = sql`concat(${products.name}, ' ', ${articles.title})`
  const about = sql`concat(${title}, ' ', ${articles.text})`
  return readGuidance(db, matches(about, title), most, after, order(title, ...order(about, ...newestFirst)))
}

/** Articles on how to grow crops. */
export async function readGuidance(
  db: Database,
  which: SQL | undefined,
  most: number,
  after: number,
  order = newestFirst,
): Promise<GuidanceArticle[]> {
  const found = await db
    .select({ article: articles, crop: products.name })
    .from(articles)
    .leftJoin(products, eq(products.id, articles.productId))
    .where(and(whereGuidance, which))
    .orderBy(...order)
    .limit(most)
    .offset(after)
  return found.map(({ article: { id, title, picture, text, releasedAt }, crop }) => ({
    id,
    title,
    img_content: picture,
    product_name: crop ?? '',
    sendDate: dateText(releasedAt),
    content: marked.parse(text, { async: false }),
  }))
}
