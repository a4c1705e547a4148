import { and, avg, desc, eq, getTableColumns, gt, isNull, max, min, sql, type SQL } from 'drizzle-orm'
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
export const latestQuotes = (db: Database, which?: SQL) => readQuotes(db, which, false)

/** Only the best price of each product. */
export const bestQuotes = (db: Database, which?: SQL) => readQuotes(db, which, true)

async function readQuotes(db: Database, which: SQL | undefined, isBest: boolean) {
  await continueQuotes(db)
  const last = db
    .selectDistinctOn([quotes.productId, quotes.marketId], getTableColumns(quotes))
    .from(quotes)
    .innerJoin(markets, eq(markets.id, quotes.marketId))
    .innerJoin(products, eq(products.id, quotes.productId))
    .where(and(which, whereRecent()))
    .orderBy(quotes.productId, quotes.marketId, desc(quotes.day))
    .as('last')
  const columns = {
    productId: last.productId,
    crop: products.name,
    market: markets.name,
    province: markets.province,
    place: markets.place,
    datetime: sql<string>`${last.day} || ' 00:00:00'`,
    lowest: last.lowest,
    highest: last.highest,
    /** What most of the goods brought. */
    price: last.average,
  }
  const selection = isBest ? db.selectDistinctOn([last.productId], columns) : db.select(columns)
  return selection
    .from(last)
    .innerJoin(markets, eq(markets.id, last.marketId))
    .innerJoin(products, eq(products.id, last.productId))
    .orderBy(last.productId, desc(last.average), last.marketId)
}

/** What a kilogram of a product brings now where it brings most, in yuan; 0 if no market quotes it. */
export async function latestPrice(db: Database, product: number): Promise<number> {
  const [best] = await latestQuotes(db, eq(products.id, product))
  return best?.price ?? 0
}

/**
 * What a kilogram of a product brought in the last 30 days, in yuan; nothing if no market quoted it. All of it comes from the
 * averages, which the latest prices show, too: the best and the poorest goods would promise prices that nothing is sold at.
 */
export async function monthOf(db: Database, which: SQL) {
  await continueQuotes(db)
  const [month] = await db
    .select({ average: avg(quotes.average), highest: max(quotes.average), lowest: min(quotes.average) })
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
