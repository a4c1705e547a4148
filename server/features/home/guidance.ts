/*
 * Reads articles of the technical channel and shapes them for the guidance operations. Callers
 * bring their own condition, limit, offset and, if they like, order.
 */
import { and, eq, type SQL } from 'drizzle-orm'
import { marked } from 'marked'
import type { GuidanceArticle } from '../../../src/features/home/guidance/operations'
import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { readArticles } from './readArticles'
import { articles } from './tables'

export const whereGuidance = eq(articles.channel, 'technical')

/** Articles on how to grow crops. */
export async function readGuidance(
  db: Database,
  which: SQL | undefined,
  most: number,
  after: number,
  order?: SQL[],
): Promise<GuidanceArticle[]> {
  // Drizzle's and() skips an undefined condition, so without one the channel alone decides what is
  // read.
  const found = await readArticles(db, and(whereGuidance, which), most, after, order)
  return found.map(({ article: { id, title, picture, text, releasedAt }, crop }) => ({
    id,
    title,
    img_content: picture,
    product_name: crop ?? '',
    sendDate: dateText(releasedAt),
    content: marked.parse(text, { async: false }),
  }))
}
