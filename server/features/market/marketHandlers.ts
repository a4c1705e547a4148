/*
 * Answers questions about markets themselves: which lie near, which a province or the country has,
 * what one pays and how it introduces itself. Three handlers select straight from the markets
 * table in pages or by province, and one looks up a single market by name. Prices take another
 * path: readCategories brings them by the kilogram and by kind, and they are sorted into two
 * channels and halved here.
 */
import { asc, eq, isNotNull, sql } from 'drizzle-orm'
import {
  getMarketIntro,
  listMarketPrices,
  listNationalMarkets,
  listNearbyMarkets,
  listProvinceMarkets,
  type QuoteCategory,
} from '../../../src/features/market/operations'
import { handle } from '../../handler'
import { degrees, rowsBefore } from '../../fields'
import { shared } from '../../own'
import { produce } from './goods'
import { readCategories, whereIn } from './quotes'
import { markets } from './tables'

const pageSize = 10
const { name, place, thumb, description } = markets

/** Where farmers can sell. */
export const marketHandlers = [
  handle(listNearbyMarkets, async ({ fields, db }) => {
    const [longitude, latitude] = [degrees(fields.myj), degrees(fields.myw)]
    // Without both coordinates there is nothing to measure from, so the answer is an empty string
    // instead of a list.
    if (longitude === null || latitude === null) return ''
    const distance = kilometresTo(longitude, latitude)
    const found = await shared(db)
      .select({ name, place, thumb, distance })
      .from(markets)
      .where(isNotNull(markets.longitude))
      .orderBy(distance)
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    // The database has already sorted by the plain number; as text, "12" would come before "3.4".
    return { marKetMap: found.map((market) => ({ ...market, distance: inWords(market.distance) })) }
  }),

  handle(listProvinceMarkets, async ({ fields, db }) => ({
    market: await shared(db)
      .select({ name, place, thumb })
      .from(markets)
      .where(whereIn(fields.marketname))
      .orderBy(asc(markets.id)),
  })),

  handle(listNationalMarkets, async ({ fields, db }) => ({
    nationalMarket: await shared(db)
      .select({ name, place, thumb })
      .from(markets)
      .orderBy(asc(markets.id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0)),
  })),

  handle(listMarketPrices, async ({ fields, db }) => {
    const categories = await readCategories(db, eq(name, fields.market))
    const channels = {
      果蔬: categories.filter(isProduce),
      其他农产品: categories.filter((one) => !isProduce(one)),
    }
    // A channel without goods is left out, so a market that quotes only fish has just 其他农产品.
    // Prices are halved on the way: 4.5 yuan a kilogram becomes 2.25 a 斤.
    return {
      marketClass: Object.entries(channels)
        .filter(([, categories]) => categories.length)
        .map(([type1name, categories]) => ({ type1name, zzprices: categories.flatMap(pricesPerJin) })),
    }
  }),

  handle(getMarketIntro, async ({ fields, db }) => {
    const [found] = await shared(db)
      .select({ name, place, thumb, description })
      .from(markets)
      .where(eq(name, fields.name))
    return found ? { marketInfo: found } : ''
  }),
]

const isProduce = ({ type1name }: QuoteCategory) => produce.includes(type1name)

/** A 斤 is half a kilogram. */
const pricesPerJin = ({ quotClasslist }: QuoteCategory) =>
  quotClasslist.map(({ type2name, price, datetime }) => ({
    type2value: type2name,
    price: Number((price / 2).toFixed(2)),
    datetime,
  }))

/** Over the globe, from a phone's place to each market. */
function kilometresTo(longitude: number, latitude: number) {
  const there = sql`radians(${markets.latitude})`
  const here = sql`radians(${latitude}::float)`
  const turn = sql`radians(${markets.longitude} - ${longitude}::float)`
  // For a phone standing at the market, rounding can lift the sum just above 1, where acos fails;
  // least holds it at 1. The factor 6371 is the earth's radius in kilometres.
  return sql<number>`6371 * acos(least(1, sin(${here}) * sin(${there}) + cos(${here}) * cos(${there}) * cos(${turn})))`
}

/**
 * One decimal below ten, none from there on: 3.42 becomes "3.4" and 12.6 becomes "13".
 */
const inWords = (kilometres: number) => kilometres.toFixed(kilometres < 10 ? 1 : 0)
