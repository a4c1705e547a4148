import { and, ilike, like, sql, type SQL } from 'drizzle-orm'
import type { SearchKind } from '../src/features/search/operations'
import type { Database } from './database'
import type { Region } from './phone/regions'

/** What a user looks for, in a word or in a whole sentence. */
export interface SearchQuery {
  /** By their names in the catalogue; either would do, as with 青椒, which some call 辣椒 and others 甜椒. */
  crops: string[]
  /** All crops that advice may be for, also where general advice answers, as after hail; none where any may. */
  advised: string[]
  /** Crops of which nothing is known here. What helps others may harm them. */
  unknownCrops: string[]
  /** Diseases, pests and disorders, as they were said: 红蜘蛛. */
  ailments: string[]
  /** By their active ingredients. */
  medicines: string[]
  /** What looks like the name of a pesticide, but is none that is known here. */
  unknownMedicines: string[]
  /** By their whole names. */
  markets: string[]
  /** The place that was named, or else where the farmer lives who asks. */
  place?: Region
  /** The kind of content that answers it; 0 where any may. */
  topic: SearchKind | 0
  /** What else it speaks of, word by word and as it was said. */
  words: string[]
  rest: string
}

/** Whether texts hold what is looked for, and how much of it. */
export interface TextMatch {
  /** Where only part of a text tells which crop it is about, that stands beside it. */
  matches: (text: SQL, subject?: SQL) => SQL
  /** Puts first what holds most of it, and the rest as it is said. */
  order: (text: SQL, ...otherwise: SQL[]) => SQL[]
}

/** What a search asks of the features that keep something that can be found. */
export interface Search extends TextMatch {
  db: Database
  query: SearchQuery
  /** The same match for rows that are read anyway: it is quicker by itself, and uses no index. */
  withoutIndex: TextMatch
  /** Whether a text may lack some of what was asked for. */
  isLoose: boolean
  most: number
  after: number
}

/**
 * For an index that finds a text by any word in it, `index().using('gin', charactersOf(text))`: most Chinese words have
 * two characters, too few for one of longer pieces.
 */
export const charactersOf = (text: SQL) => sql`string_to_array(lower(${text}), NULL)`

/** Escapes the wildcards "%" and "_" of LIKE. */
export function contains(keyword: string) {
  // To ignore case, PostgreSQL converts every text, which takes it twenty times as long. Chinese has none.
  const compare = keyword.toLowerCase() === keyword.toUpperCase() ? like : ilike
  return (text: SQL) => compare(text, `%${keyword.replace(/[\\%_]/g, '\\$&')}%`)
}

/** The same as a condition, which can use that index. */
export const holds = (keyword: string) => (text: SQL) =>
  and(sql`${charactersOf(text)} @> ${charactersOf(sql`${keyword}`)}`, contains(keyword)(text))!
