/*
 * Reads a slice of the articles, each with its crop's name, after making sure that the table is up
 * to date for the day. Callers give the filter, the size of the slice and how many rows to skip,
 * and may replace the order.
 */
import { desc, eq, type SQL } from 'drizzle-orm'
import type { Database } from '../../database'
import { products } from '../standards/tables'
import { keepArticles } from './reference'
import { articles } from './tables'

/**
 * The id breaks ties between equal release times; without it, slices taken by limit and offset
 * could repeat or miss a row.
 */
export const newestFirst = [desc(articles.releasedAt), desc(articles.id)]

/** Articles with the names of the crops of which they speak. */
export async function readArticles(
  db: Database,
  which: SQL | undefined,
  most: number,
  after: number,
  order = newestFirst,
) {
  // This must finish before the query below, or the first reader of a day could get yesterday's
  // dates.
  await keepArticles(db)
  // The left join keeps articles that speak of no crop; their crop is null.
  return db
    .select({ article: articles, crop: products.name })
    .from(articles)
    .leftJoin(products, eq(products.id, articles.productId))
    .where(which)
    .orderBy(...order)
    .limit(most)
    .offset(after)
}
