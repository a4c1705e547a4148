import { desc, eq, type SQL } from 'drizzle-orm'
import type { Database } from '../../database'
import { products } from '../standards/tables'
import { continueQuotes } from './demoMarkets'
import { markets, quotes } from './tables'

/** What each market quoted last for some crops: crop by crop, the market at home first. */
export async function latestQuotes(db: Database, which: SQL) {
  await continueQuotes(db)
  return db
    .selectDistinctOn([quotes.productId, quotes.marketId], {
      crop: products.name,
      market: markets.name,
      day: quotes.day,
      price: quotes.average,
    })
    .from(quotes)
    .innerJoin(markets, eq(markets.id, quotes.marketId))
    .innerJoin(products, eq(products.id, quotes.productId))
    .where(which)
    .orderBy(quotes.productId, quotes.marketId, desc(quotes.day))
}

/** What a kilogram of a crop of the catalogue costs on average at the home market, in yuan; 0 if nobody quotes it. */
export async function latestPrice(db: Database, crop: number): Promise<number> {
  const [atHome] = await latestQuotes(db, eq(products.id, crop))
  return atHome?.price ?? 0
}
