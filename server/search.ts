import { and, ilike, sql, type SQL } from 'drizzle-orm'
import type { Database } from './database'

/** What a search asks of those who keep something that can be found. */
export interface Search {
  db: Database
  /** Whether a text holds what is looked for. Where only part of it tells which crop it is about, that stands beside it. */
  matches: (text: SQL, subject?: SQL) => SQL
  /** Puts first what holds most of it, and the rest as it is said. */
  order: (text: SQL, ...otherwise: SQL[]) => SQL[]
  most: number
  after: number
}

/**
 * For an index that finds a text by any word in it, `index().using('gin', charactersOf(text))`: most Chinese words have
 * two characters, too few for one of longer pieces.
 */
export const charactersOf = (text: SQL) => sql`string_to_array(lower(${text}), NULL)`

/** A "%" or "_" that somebody types means itself. */
export const contains = (keyword: string) => (text: SQL) => ilike(text, `%${keyword.replace(/[\\%_]/g, '\\$&')}%`)

/** The same as a condition, which can use that index. */
export const holds = (keyword: string) => (text: SQL) =>
  and(sql`${charactersOf(text)} @> ${charactersOf(sql`${keyword}`)}`, contains(keyword)(text))!
