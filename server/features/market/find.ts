import { asc, sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { products } from '../standards/tables'
import { latestQuotes } from './quotes'
import { markets } from './tables'

/** Finds what each market pays for some goods. Where there are several, the best price of each comes first. */
export async function findPrices({ db, matches, most, after }: Search) {
  const found = await latestQuotes(db, matches(sql`${products.name}`))
  const best = new Set(found.filter(({ crop }, place) => crop !== found[place - 1]?.crop))
  const inOrder = [...best, ...found.filter((quote) => !best.has(quote))]
  return inOrder.slice(after, after + most).map(({ crop, market, price, highest, lowest, datetime }) => ({
    type2_name: crop,
    market,
    price: String(price),
    max_price: highest,
    min_price: lowest,
    DATETIME: datetime,
  }))
}

/** Finds markets by their names, where they are, and what is said of their goods. */
export async function findMarkets({ db, matches, order, most, after }: Search) {
  const { id, name, place, thumb, description } = markets
  const about = sql`concat_ws(' ', ${name}, ${place}, ${description})`
  return db
    .select({ name, place, thumb, content: description })
    .from(markets)
    .where(matches(about))
    .orderBy(...order(about, asc(id)))
    .limit(most)
    .offset(after)
}
