import { sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { products } from '../standards/tables'
import { readGuidance } from './guidance'
import { newestFirst } from './readArticles'
import { articles } from './tables'

/** Finds articles on growing by their crop and by whatever stands in them. */
export function findGuidance({ db, matches, order, most, after }: Search) {
  const title = sql`concat(${products.name}, ' ', ${articles.title})`
  const about = sql`concat(${title}, ' ', ${articles.text})`
  return readGuidance(db, matches(about, title), most, after, order(title, ...order(about, ...newestFirst)))
}
