import { and, avg, desc, eq, gt, isNull, max, min, type SQL } from 'drizzle-orm'
import type { QuoteCategory } from '../../../src/features/market/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { products } from '../standards/tables'
import { continueQuotes } from './demoQuotes'
import { categories, categoryOf } from './goods'
import { markets, quotes } from './tables'

const whereWithin = (days: number) => gt(quotes.day, dateText(shanghai().subtract(days, 'day')))
/** An older price says nothing of today. */
export const whereRecent = () => whereWithin(7)

/** Whatever farmers call it. */
export const whereProduct = (name: string) => and(eq(products.name, cropNamed(name)), isNull(products.ownerId))!
export const whereIn = (province: string) => eq(markets.province, province)

/** What each market quoted last for some products: product by product, the best price first. */
export async function latestQuotes(db: Database, which?: SQL) {
  await continueQuotes(db)
  const latest = await db
    .selectDistinctOn([quotes.productId, quotes.marketId], {
      productId: quotes.productId,
      crop: products.name,
      market: markets.name,
      province: markets.province,
      day: quotes.day,
      lowest: quotes.lowest,
      highest: quotes.highest,
      /** What most of the goods brought. */
      price: quotes.average,
    })
    .from(quotes)
    .innerJoin(markets, eq(markets.id, quotes.marketId))
    .innerJoin(products, eq(products.id, quotes.productId))
    .where(and(which, whereRecent()))
    .orderBy(quotes.productId, quotes.marketId, desc(quotes.day))
  return latest
    .map(({ day, ...quote }) => ({ ...quote, datetime: `${day} 00:00:00` }))
    .sort((one, other) => one.productId - other.productId || other.price - one.price)
}

/** Of each product, the market that pays best. */
export async function bestQuotes(db: Database, which?: SQL) {
  const found = await latestQuotes(db, which)
  return found.filter(({ productId }, place) => productId !== found[place - 1]?.productId)
}

/** What a kilogram of a product brings now where it brings most, in yuan; 0 if nobody quotes it. */
export async function latestPrice(db: Database, product: number): Promise<number> {
  const [best] = await latestQuotes(db, eq(products.id, product))
  return best?.price ?? 0
}

/** What a kilogram of a product brought in the last 30 days, in yuan; nothing if nobody quoted it. */
export async function monthOf(db: Database, which: SQL) {
  await continueQuotes(db)
  const [month] = await db
    .select({ average: avg(quotes.average), highest: max(quotes.highest), lowest: min(quotes.lowest) })
    .from(quotes)
    .innerJoin(markets, eq(markets.id, quotes.marketId))
    .innerJoin(products, eq(products.id, quotes.productId))
    .where(and(which, whereWithin(30)))
  const { average, highest, lowest } = month!
  return average === null
    ? undefined
    : { average: Number(Number(average).toFixed(2)), highest: highest!, lowest: lowest! }
}

/** The best price of everything that is quoted, by kind. */
export async function readCategories(db: Database, which?: SQL): Promise<QuoteCategory[]> {
  const best = await bestQuotes(db, which)
  const productsOf = (category: string) =>
    best
      .filter(({ crop }) => categoryOf(crop) === category)
      .map(({ crop, price, datetime }) => ({ type2name: crop, price, datetime }))
  return categories
    .map((category) => ({ type1name: category, quotClasslist: productsOf(category) }))
    .filter(({ quotClasslist }) => quotClasslist.length)
}
