/*
 * Answers what products cost: by province, by name, or one product in detail. Most answers pass
 * through the readers in quotes, which first bring the demo's quotes up to today and then give the
 * best price first. The detail view runs readScope twice, once for all markets and once for those
 * of one province, so both halves have the same shape.
 */
import { and, countDistinct, eq } from 'drizzle-orm'
import {
  countRegionalQuotes,
  getProductPriceDetail,
  listDefaultProvinceQuotes,
  listProvinceQuotes,
  searchQuotesByName,
  type ScopePrices,
} from '../../../src/features/market/operations'
import { isCropFound } from '../../../src/features/standards/cropNames'
import { handle } from '../../handler'
import type { Database } from '../../database'
import { shared } from '../../own'
import { townOf } from '../../person'
import { bestQuotes, whereIn, whereProduct, whereRecent, latestQuotes, monthOf, readCategories } from './quotes'
import { markets, quotes } from './tables'

/** What markets pay. */
export const quoteHandlers = [
  handle(listProvinceQuotes, async ({ fields, db }) => ({ sheng: await readCategories(db, whereIn(fields.sheng)) })),
  handle(listDefaultProvinceQuotes, async ({ db }) => ({ quotClass: await readCategories(db, whereIn('山东')) })),

  handle(countRegionalQuotes, async ({ db }) => {
    // A product that several markets of a province quote counts once there. Provinces without a
    // quote in the last week don't appear at all.
    const counts = await shared(db)
      .select({ province: markets.province, products: countDistinct(quotes.productId) })
      .from(quotes)
      .innerJoin(markets, eq(markets.id, quotes.marketId))
      .where(whereRecent())
      .groupBy(markets.province)
    return { shengMapList: Object.fromEntries(counts.map(({ province, products }) => [province, products])) }
  }),

  handle(searchQuotesByName, async ({ fields, db }) => {
    const best = await bestQuotes(db)
    // Names are compared here and not in the query, so the best price of each product is read
    // first, whatever was typed.
    const found = best.filter(({ crop }) => isCropFound(crop, fields.typeName))
    return { resourceMap: found.map(({ crop, price }) => ({ type2name: crop, price })) }
  }),

  handle(getProductPriceDetail, async ({ fields, db }) => {
    const whereThis = whereProduct(fields.type2name)
    return {
      alldetails: await readScope(db, whereThis, fields.town),
      shengnei: await readScope(db, and(whereThis, whereIn(fields.market))!, fields.town),
    }
  }),
]

async function readScope(db: Database, which: Parameters<typeof monthOf>[1], town: string): Promise<ScopePrices> {
  const month = await monthOf(db, which)
  // This list reaches back a week but the month's figures 30 days, so it can be empty while those
  // exist.
  const found = (await latestQuotes(db, which)).map(({ market, place, price, datetime }) => ({
    market,
    price,
    datetime,
    isNear: Boolean(town) && townOf(place) === town,
  }))
  // Markets in the farmer's town come first, and within both groups the best price still leads.
  // The first entry is therefore the best of all only if no town is given or none matches.
  return {
    classDatils: [...found.filter(({ isNear }) => isNear), ...found.filter(({ isNear }) => !isNear)],
    marketcount: month ? { price: month.average, max_price: month.highest, min_price: month.lowest } : '',
  }
}
