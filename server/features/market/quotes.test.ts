/*
 * Checks that prices agree wherever they are shown, that they keep up with the calendar, and that
 * none appear without markets. The tests ask the operations as the demo farmer would and look into
 * the same database directly where no operation tells enough. One moves the clock forward, which
 * makes the next reading of prices write the days that are missing.
 */
import { isNull } from 'drizzle-orm'
import { afterEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { products } from '../standards/tables'
import { latestPrice } from './quotes'
import { markets, quotes } from './tables'
import {
  countRegionalQuotes,
  getMarketHome,
  getProductPriceDetail,
  listMarketPrices,
  listNearbyMarkets,
  listProvinceQuotes,
  searchQuotesByName,
  type QuoteCategory,
} from '@/features/market/operations'
import { loadPlantingCropCounters } from '@/features/plantings/operations'
import { searchAll } from '@/features/search/operations'
import { ask, fetchResult } from '@/shell/ask'
import { dateText } from '@/shell/dates'

// Runs after a failed test too, so a shifted date can't reach the next one.
afterEach(() => void vi.useRealTimers())

const day = 24 * 60 * 60 * 1000
const tomato = { name: '番茄', product_id: 29, product_type: '1', plant_info_id: 101 }

const search = async (keyWord: string) => (await fetchResult(searchAll, { type: 0, keyWord, size: 20, start: 0 }))!
const priceIn = (categories: QuoteCategory[]) =>
  categories.flatMap(({ quotClasslist }) => quotClasslist).find(({ type2name }) => type2name === '番茄')?.price

test('markets quote every day, and every page names the same prices', async () => {
  // Only the date is faked; timers keep running, since requests and the database may wait on them.
  vi.useFakeTimers({ toFake: ['Date'] })
  await askAsDemoFarmer()
  for (const days of [0, 3, 60]) {
    // The steps add up, as Date.now() already gives the shifted date: the rounds stand at 0, 3 and
    // 63 days. The second fills a short gap, the third one longer than the 30 days that are kept.
    vi.setSystemTime(Date.now() + days * day)
    const { alldetails, shengnei } = (await fetchResult(getProductPriceDetail, {
      market: '山东',
      type2name: '西红柿',
    }))!
    const [best] = alldetails.classDatils
    expect(best!.datetime).toBe(`${dateText()} 00:00:00`)
    // No town is sent, so no market is moved ahead and the first must be the dearest.
    expect(best!.price).toBe(Math.max(...alldetails.classDatils.map(({ price }) => price)))

    const { mySubscribe, quotClass } = (await fetchResult(getMarketHome))!
    const [found] = (await fetchResult(searchQuotesByName, { typeName: '西红柿' }))!.resourceMap
    // A search can rank markets by distance, so the row is picked by its market and not by its
    // position.
    const listed = (await search('西红柿')).marketPriceresult.find(({ market }) => market === best!.market)
    const named = [mySubscribe[0]!.zzprices[0]!.price, priceIn(quotClass), found!.price, Number(listed!.price)]
    // Five ways to the same figure: the subscription, the home's categories, the search by name,
    // the general search and latestPrice.
    expect([...named, await latestPrice(db, 29)]).toEqual(Array(5).fill(best!.price))

    const { sheng } = (await fetchResult(listProvinceQuotes, { sheng: '山东' }))!
    expect(priceIn(sheng)).toBe(shengnei.classDatils[0]!.price)

    const [nearest] = (await fetchResult(listNearbyMarkets, { pageIndex: 0, myj: 118.8, myw: 36.9 }))!.marKetMap
    const { marketClass } = (await fetchResult(listMarketPrices, { market: nearest!.name }))!
    const there = marketClass[0]!.zzprices.find(({ type2value }) => type2value === '番茄')!
    const atHome = shengnei.classDatils.find(({ market }) => market === '寿光蔬菜批发市场')!
    // A market's own page shows yuan per 斤, hence the doubling. Quotes go in steps of 0.1 or 0.02,
    // so half of one still fits two decimals and nothing is lost.
    expect(there.price * 2).toBeCloseTo(atHome.price)

    const month = alldetails.marketcount || undefined
    const prices = alldetails.classDatils.map(({ price }) => price)
    expect(month!.max_price).toBeGreaterThanOrEqual(best!.price)
    // The month is made of daily averages and includes today, so its range must enclose every
    // price listed now.
    expect(month!.min_price).toBeLessThanOrEqual(Math.min(...prices))
    // No day's price strays far from those of today, and neither may these.
    expect(month!.max_price / best!.price).toBeLessThan(1.25)
    // The counters of a planting show the month's average, not today's best price.
    expect((await ask(loadPlantingCropCounters, tomato)).data.price).toBe(month!.price)
  }
  // After months without a request the last 30 days are there, too, and older ones are deleted.
  expect(await db.$count(db.selectDistinct({ day: quotes.day }).from(quotes).as('days'))).toBe(30)
})

test('everything that can be followed has a price, and no market more than two channels', async () => {
  await askAsDemoFarmer()
  const everything = await db.select({ name: products.name }).from(products).where(isNull(products.ownerId))
  const { quotClass } = (await fetchResult(getMarketHome))!
  const quoted = quotClass.flatMap(({ quotClasslist }) => quotClasslist.map(({ type2name }) => type2name))
  // Both sides are sorted because the home groups by kind. Equal lists mean that no product is
  // missing and none appears twice.
  expect(quoted.sort()).toEqual(everything.map(({ name }) => name).sort())

  const { shengMapList } = (await fetchResult(countRegionalQuotes))!
  for (const { name, province } of await db.select().from(markets)) {
    const { marketClass } = (await fetchResult(listMarketPrices, { market: name }))!
    expect([1, 2], name).toContain(marketClass.length)
    // The products listed for a province must be as many as the regional count says, even where
    // several of its markets quote the same one.
    const { sheng } = (await fetchResult(listProvinceQuotes, { sheng: province }))!
    expect(
      sheng.flatMap(({ quotClasslist }) => quotClasslist),
      name,
    ).toHaveLength(shengMapList[province]!)
  }
})

test('where no market reports, no price is made up', async () => {
  await askAsDemoFarmer()
  // Prices are read through a join with the markets, so without these no quote can be found.
  await db.delete(markets)
  expect(await latestPrice(db, 29)).toBe(0)
  expect((await search('番茄')).marketPriceresult).toEqual([])
  const { alldetails } = (await fetchResult(getProductPriceDetail, { market: '山东', type2name: '番茄' }))!
  // An empty month gives an empty string here, not an object full of nulls.
  expect(alldetails).toEqual({ classDatils: [], marketcount: '' })
  // The product stays among those followed, with an empty list and the text 'null' for its price.
  expect((await fetchResult(getMarketHome))!.mySubscribe[0]).toMatchObject({ zzprices: [], price: 'null' })
})
