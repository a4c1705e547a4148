import { isNull } from 'drizzle-orm'
import { searchKinds, type SearchResults } from '../../../src/features/search/operations'
import { limited } from '../../answer'
import type { Database } from '../../database'
import type { Search } from '../../search'
import { readGuidance } from '../home/guidance'
import { products } from '../standards/tables'
import { finders } from './finders'
import { readQuestion, type Question } from './question'
import { readingsOf } from './readings'

type Kind = keyof SearchResults
type Page = Pick<Search, 'most' | 'after'>

/** What these kinds of content have to say to a question, whether it is a word or a sentence. */
export async function find(db: Database, text: string, kinds: readonly Kind[], page: Page): Promise<SearchResults> {
  const crops = await db.select({ name: products.name }).from(products).where(isNull(products.ownerId))
  const catalogue = crops.map(({ name }) => name)
  const question = readQuestion(limited(text, 100), catalogue)
  const asked = kinds.filter((kind) => mayAnswer(kind, question))

  for (const reading of readingsOf(question, catalogue)) {
    const look = (page: Page) => Promise.all(asked.map((kind) => finders[kind]({ db, ...reading, ...page })))
    const found = await look(page)
    // Behind the last page there is nothing more, and nothing else either.
    const isFound = hasRows(found) || (page.after > 0 && hasRows(await look({ most: 1, after: 0 })))
    if (isFound) return inLists(asked, found)
  }
  return inLists([], [])
}

/** "价格" by itself asks for all prices, and for nothing else. */
const mayAnswer = (kind: Kind, { crops, topic, words }: Question) =>
  crops.length + words.length > 0 || searchKinds[topic - 1] === kind

const hasRows = (lists: unknown[][]) => lists.some(({ length }) => length)

const inLists = (kinds: Kind[], found: unknown[][]) =>
  Object.fromEntries(searchKinds.map((kind) => [kind, found[kinds.indexOf(kind)] ?? []])) as unknown as SearchResults

/**
 * All kinds at once. The app says that nothing was found unless there are prices, standards or guidance, so with anything
 * else comes the article that fits it best.
 */
export async function findAll(db: Database, text: string, page: Page): Promise<SearchResults> {
  const found = await find(db, text, searchKinds, page)
  const { marketPriceresult, stardandresult, technologyresult, ...others } = found
  if (hasRows([marketPriceresult, stardandresult, technologyresult]) || !hasRows(Object.values(others))) return found
  const fitting = await find(db, text, ['technologyresult'], { most: 1, after: 0 })
  const isFitting = fitting.technologyresult.length > 0
  return { ...found, technologyresult: isFitting ? fitting.technologyresult : await readGuidance(db, undefined, 1, 0) }
}
