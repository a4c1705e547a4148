import { asc, inArray, sql } from 'drizzle-orm'
import type { Position } from '../../../src/runtime/phone/operations'
import { grouped } from '../../../src/shell/grouped'
import type { Database } from '../../database'
import type { Region } from '../../phone/regions'
import type { Search, SearchQuery } from '../../search'
import { products } from '../standards/tables'
import { latestQuotes } from './quotes'
import { markets } from './tables'

/**
 * Finds what markets pay. The market that was named comes first, or the nearest to the place; without either, the best
 * price of each product.
 */
export async function findPrices({ db, query, most, after }: Search) {
  const { crops, markets: named, ailments, medicines, words, topic } = query
  // A question about a remedy isn't answered with prices.
  if (ailments.length || medicines.length) return []
  const isForAll = topic === 7 && !words.length
  if (!crops.length && !named.length && !isForAll) return []
  const which = crops.length ? inArray(products.name, crops) : named.length ? inArray(markets.name, named) : undefined
  const found = await latestQuotes(db, which)
  const rankOf = await ranksOf(db, query)
  const byCrop = [...grouped(found, ({ crop }) => crop).values()].map((quotes) =>
    quotes.toSorted((one, other) => rankOf(one.market) - rankOf(other.market)),
  )
  const inOrder = [...byCrop.map(([first]) => first!), ...byCrop.flatMap(([, ...others]) => others)]
  return inOrder.slice(after, after + most).map(asFound)
}

type Quote = Awaited<ReturnType<typeof latestQuotes>>[number]

/** A quote as it stands among what a search has found. */
export const asFound = ({ crop, market, price, highest, lowest, datetime }: Quote) => ({
  type2_name: crop,
  market,
  price: String(price),
  max_price: highest,
  min_price: lowest,
  DATETIME: datetime,
})

/** Finds markets by their names and places, and by what is said of their goods. */
export async function findMarkets({ db, query, matches, order, isLoose, most, after }: Search) {
  const { name, place, thumb, description } = markets
  const about = sql`concat_ws(' ', ${name}, ${place}, ${description})`
  const isForAll = query.topic === 8 && (isLoose ? query.place : !query.words.length && !query.crops.length)
  const found = await db
    .select({ name, place, thumb, content: description })
    .from(markets)
    .where(query.markets.length ? inArray(name, query.markets) : isForAll ? undefined : matches(about))
    .orderBy(...order(about, asc(markets.id)))
  const rankOf = await ranksOf(db, query)
  const shown = found.toSorted((one, other) => rankOf(one.name) - rankOf(other.name)).slice(after, after + most)
  if (!query.crops.length || query.topic !== 8) return shown
  const prices = grouped(await latestQuotes(db, inArray(products.name, query.crops)), ({ market }) => market)
  return shown.map((market) => ({ ...market, content: pricesThere(prices.get(market.name)) + market.content }))
}

const pricesThere = (quotes: Quote[] = []) => quotes.map(({ crop, price }) => `${crop}每千克${price}元。`).join('')

/** Orders markets: those that were named, and then by their distance to the place; all alike where there is none. */
async function ranksOf(db: Database, { markets: named, place }: SearchQuery) {
  if (!named.length && !place) return () => 0
  const { name, longitude, latitude } = markets
  const all = await db.select({ name, longitude, latitude }).from(markets)
  const ranks = new Map(
    all.map(({ name, longitude, latitude }) => {
      if (named.includes(name)) return [name, -1]
      return [name, place && longitude !== null && latitude !== null ? distance(place, { longitude, latitude }) : 1e6]
    }),
  )
  return (market: string) => ranks.get(market)!
}

/** In degrees of latitude, which is enough to tell what is nearer. */
const distance = (place: Region, { longitude, latitude }: Position) =>
  Math.hypot((place.longitude - longitude) * Math.cos((latitude * Math.PI) / 180), place.latitude - latitude)
