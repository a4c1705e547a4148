import { isNull } from 'drizzle-orm'
import {
  searchLists,
  type SearchKind,
  type SearchReply,
  type SearchResults,
} from '../../../src/features/search/operations'
import type { Database } from '../../database'
import { limited } from '../../fields'
import { findRegion } from '../../phone/regions'
import { contains, type Search, type SearchQuery } from '../../search'
import { markets } from '../market/tables'
import { own } from '../../own'
import { profiles } from '../profile/tables'
import { products } from '../standards/tables'
import { noteOn } from '../knowledge/find'
import { finders } from './finders'
import { textMatch } from './interpretations'
import { knownTroubles, readQuery } from './query'

type Page = Pick<Search, 'most' | 'after'>

/** A question as it was understood, and the crops that there are. */
interface Understood {
  query: SearchQuery
  catalogue: string[]
}

/** Reads a search text with the names in the database. The user's farm address tells which markets are near. */
export async function understand(db: Database, text: string, user: number | null): Promise<Understood> {
  const crops = await db.select({ name: products.name }).from(products).where(isNull(products.ownerId))
  const known = await db.select({ name: markets.name }).from(markets)
  const profile = user === null ? undefined : await own(db, user, profiles).find()
  const catalogue = namesOf(crops)
  const home = profile && findRegion(profile.farmAddress)
  const names = { crops: catalogue, markets: namesOf(known) }
  const said = limited(text, 100)
  const query = readQuery(said, names, home)
  // The dictionary of sounds takes a moment to load, which the start of the servers needn't wait for.
  const { correctNames } = await import('./spelling')
  const parts = query.unknownMedicines.length ? [said] : query.rest.split(' ')
  const wrong = parts.find((part) => correctNames(part, knownTroubles) !== part)
  if (!wrong) return { query, catalogue }
  return { query: readQuery(said.replace(wrong, correctNames(wrong, knownTroubles)), names, home), catalogue }
}

/** What each of these kinds of content has to say to a question. */
export async function find(
  db: Database,
  { query, catalogue }: Understood,
  kinds: SearchKind[],
  page: Page,
): Promise<Found[]> {
  const search = (isLoose: boolean, page: Page): Search => ({
    db,
    query,
    isLoose,
    ...textMatch(query, catalogue, isLoose),
    withoutIndex: textMatch(query, catalogue, isLoose, contains),
    ...page,
  })
  const look = async (kind: SearchKind, isLoose: boolean, page: Page): Promise<Found['rows']> =>
    mayAnswer(kind, query) ? finders[kind](search(isLoose, page)) : []

  /** Whatever has it all, or else what has some of it, where that helps. */
  async function lookWell(kind: SearchKind, mayBeLoose: boolean): Promise<Found> {
    const rows = await look(kind, false, page)
    if (rows.length || !mayBeLoose) return { rows, isExact: true }
    // Behind the last page there is nothing more, and nothing else either.
    if (page.after > 0 && (await look(kind, false, { most: 1, after: 0 })).length) return { rows, isExact: true }
    return { rows: await look(kind, true, page), isExact: false }
  }
  const lookEverywhere = (mayBeLoose: (kind: SearchKind) => boolean) =>
    Promise.all(kinds.map((kind) => lookWell(kind, mayBeLoose(kind))))

  const found = await lookEverywhere((kind) => kinds.length === 1 || answering(query).includes(kind))
  // A note on what is missing is the answer then, and not what only shares a word with the question.
  const isMissing = query.topic === 5 && noteOn(query) !== undefined
  return isMissing || found.some(({ rows }) => rows.length) ? found : lookEverywhere(() => true)
}

interface Found {
  rows: SearchResults[keyof SearchResults]
  /** Whether they have all that was asked for. */
  isExact: boolean
}

/** Articles and answers help, too, when they aren't about exactly that. */
const advice: SearchKind[] = [2, 9]

/** "价格" by itself asks for all prices, and for nothing else. */
const mayAnswer = (kind: SearchKind, { crops, ailments, medicines, markets, words, topic }: SearchQuery) =>
  topic === 9 || [crops, ailments, medicines, markets, words].some(({ length }) => length) || topic === kind

const namesOf = (rows: { name: string }[]) => rows.map(({ name }) => name)

const everyKind = Object.keys(searchLists).map(Number) as SearchKind[]

/** All kinds at once, and which of them answers the question. */
export async function findAll(db: Database, understood: Understood, { most, after }: Page): Promise<SearchReply> {
  // One more than is shown tells whether there is more.
  const found = await find(db, understood, everyKind, { most: most + 1, after })
  const foundOf = (kind: SearchKind) => found[everyKind.indexOf(kind)]!
  const shown = Object.fromEntries(everyKind.map((kind) => [searchLists[kind], foundOf(kind).rows.slice(0, most)]))
  const answers = answering(understood.query).filter((kind) => foundOf(kind).rows.length)
  return {
    ...(shown as never as SearchResults),
    // A standard tells all of how a crop is grown, whatever else was said.
    first: answers.find((kind) => kind === 6 || foundOf(kind).isExact) ?? answers[0],
    more: everyKind.filter((kind) => foundOf(kind).rows.length > most),
    note: understood.query.topic === 5 ? noteOn(understood.query) : undefined,
  }
}

/** What may answer a question, the best first. Only a crop's name is no question. */
function answering({ topic, ailments, medicines, words }: SearchQuery): SearchKind[] {
  if (!topic) return words.length ? [...advice, 3, 1, 4, 8] : []
  // Symptoms only hint at an ailment, so that advice on the crop may still be the answer.
  if (topic === 5) return ailments.length || medicines.length ? [5] : [5, ...advice]
  return otherwise[topic]
}

const otherwise: Record<Exclude<SearchKind, 5>, SearchKind[]> = {
  1: [1, 3, 8],
  2: [2, 6, 9],
  3: [3, 1],
  4: [4],
  6: [6, 2, 9],
  7: [7],
  8: [8],
  9: [9, 2],
}
