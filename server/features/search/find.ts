import { isNull } from 'drizzle-orm'
import { searchLists, type SearchKind, type SearchResults } from '../../../src/features/search/operations'
import { limited } from '../../fields'
import type { Database } from '../../database'
import type { Search } from '../../search'
import { readGuidance } from '../home/guidance'
import { products } from '../standards/tables'
import { finders } from './finders'
import { readQuery, type SearchQuery } from './query'
import { interpretationsOf } from './interpretations'

type Page = Pick<Search, 'most' | 'after'>

/** What somebody wants to know, whether they say it in a word or a sentence, and the crops that there are. */
export async function understand(db: Database, text: string) {
  const crops = await db.select({ name: products.name }).from(products).where(isNull(products.ownerId))
  const catalogue = crops.map(({ name }) => name)
  return { query: readQuery(limited(text, 100), catalogue), catalogue }
}

/** What each of these kinds of content has to say to a query. */
export async function find(db: Database, text: string, kinds: SearchKind[], page: Page) {
  const { query, catalogue } = await understand(db, text)
  for (const reading of interpretationsOf(query, catalogue)) {
    const look = (page: Page) =>
      Promise.all(kinds.map((kind) => (mayAnswer(kind, query) ? finders[kind]({ db, ...reading, ...page }) : [])))
    const found = await look(page)
    // Behind the last page there is nothing more, and nothing else either.
    if (hasRows(found) || (page.after > 0 && hasRows(await look({ most: 1, after: 0 })))) return found
  }
  return kinds.map(() => [])
}

/** "价格" by itself asks for all prices, and for nothing else. */
const mayAnswer = (kind: SearchKind, { crops, topic, words }: SearchQuery) =>
  crops.length + words.length > 0 || topic === kind

const hasRows = (lists: unknown[][]) => lists.some(({ length }) => length)

const everyKind = Object.keys(searchLists).map(Number) as SearchKind[]

/**
 * All kinds at once. The app says that nothing was found unless there are prices, standards or guidance, so with anything
 * else comes the article that fits it best.
 */
export async function findAll(db: Database, text: string, page: Page): Promise<SearchResults> {
  const lists = await find(db, text, everyKind, page)
  const found = Object.fromEntries(
    everyKind.map((kind, place) => [searchLists[kind], lists[place]]),
  ) as never as SearchResults
  const { marketPriceresult, stardandresult, technologyresult, ...others } = found
  if (hasRows([marketPriceresult, stardandresult, technologyresult]) || !hasRows(Object.values(others))) return found
  const [fitting = []] = await find(db, text, [2], { most: 1, after: 0 })
  return {
    ...found,
    technologyresult: fitting.length ? fitting : await readGuidance(db, undefined, 1, 0),
  } as SearchResults
}
