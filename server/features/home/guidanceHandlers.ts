/*
 * Handles the guidance tabs, one for each crop with technical articles, and the pages of articles
 * under a tab. Both use whereGuidance, so a crop gets a tab only if its list has something to
 * show.
 */
import { count, desc, eq } from 'drizzle-orm'
import { listGuidanceArticles, listGuidanceTabs } from '../../../src/features/home/guidance/operations'
import { handle } from '../../handler'
import { rowsBefore, wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { shared } from '../../own'
import { products } from '../standards/tables'
import { readGuidance, whereGuidance } from './guidance'
import { articles } from './tables'

const pageSize = 10

export const guidanceHandlers = [
  handle(listGuidanceTabs, async ({ db }) => ({ mysubcirbeds: await readTabs(db) })),

  handle(listGuidanceArticles, async ({ fields, db }) => {
    // Without a chosen crop, the first tab is taken, which is the crop with the most articles. If
    // there are no tabs, the page stays empty.
    const crop = fields.g ? wholeNumber(fields.g) : (await readTabs(db))[0]?.id
    const after = rowsBefore(fields.pageIndex, pageSize, 1)
    // One more than the page holds tells whether there is another.
    const found = crop ? await readGuidance(db, eq(articles.productId, crop), pageSize + 1, after) : []
    // With 11 rows read, 10 are sent and counts is 1; with exactly 10, counts is 0.
    return { qvguild_nongji_product: found.slice(0, pageSize), counts: found.length > pageSize ? 1 : 0 } as const
  }),
]

/** The crops that have articles; the one with the most comes first. */
const readTabs = (db: Database) =>
  shared(db)
    .select({ id: products.id, name: products.name })
    .from(products)
    .innerJoin(articles, eq(articles.productId, products.id))
    .where(whereGuidance)
    .groupBy(products.id)
    .orderBy(desc(count()), products.id)
