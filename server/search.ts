import { ilike, type SQL } from 'drizzle-orm'
import type { Database } from './database'

/** What a search asks of those who keep something that can be found. */
export interface Search {
  db: Database
  /** Whether a text holds what is looked for. */
  matches: (text: SQL) => SQL
  most: number
  after: number
}

/** A "%" or "_" that somebody types means itself. */
export const holds = (keyword: string) => (text: SQL) => ilike(text, `%${keyword.replace(/[\\%_]/g, '\\$&')}%`)
