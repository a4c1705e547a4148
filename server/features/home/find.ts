import { and, inArray, isNull, or, sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { products } from '../standards/tables'
import { readGuidance } from './guidance'
import { newestFirst } from './readArticles'
import { articles } from './tables'

/** Finds articles on growing by their crop and by whatever stands in them. */
export function findGuidance({ db, query, matches, order, most, after }: Search) {
  const title = sql`concat(${products.name}, ' ', ${articles.title})`
  const about = sql`concat(${title}, ' ', ${articles.text})`
  // Doses for one crop may harm another.
  const isFit = query.advised.length ? or(isNull(products.name), inArray(products.name, query.advised)) : undefined
  return readGuidance(db, and(isFit, matches(about, title)), most, after, order(title, ...order(about, ...newestFirst)))
}
