/*
 * Pairs each imported market operation with example fields, either none or a few fixed values such
 * as a province, a crop or a page index.
 */
import {
  countRegionalQuotes,
  getMarketHome,
  getMarketIntro,
  getProductPriceDetail,
  listDefaultProvinceQuotes,
  listMarketPrices,
  listNationalMarkets,
  listNearbyMarkets,
  listProvinceMarkets,
  listProvinceQuotes,
  listQuoteFootprints,
  recordQuoteFootprint,
  searchQuotesByName,
  subscribeProductQuotes,
  unsubscribeProductQuotes,
} from '../../../src/features/market/operations'
import { sample } from '../../sample'

/**
 * Shared by the last two samples, which ask for the prices and the introduction of the same
 * market.
 */
const name = '寿光蔬菜批发市场'

/**
 * Following a product goes by its id, here 202, while unfollowing goes by its name, as the two
 * handlers expect.
 */
export const samples = [
  sample(getMarketHome, {}),
  sample(listProvinceQuotes, { sheng: '山东' }),
  sample(listDefaultProvinceQuotes, {}),
  sample(countRegionalQuotes, {}),
  sample(searchQuotesByName, { typeName: '番茄' }),
  sample(getProductPriceDetail, { market: '山东', type2name: '番茄' }),
  sample(recordQuoteFootprint, { name: '茄子', address: '山东' }),
  sample(listQuoteFootprints, {}),
  sample(subscribeProductQuotes, { pid: 202 }),
  sample(unsubscribeProductQuotes, { name: '黄瓜' }),
  sample(listNearbyMarkets, { pageIndex: 0, myj: 118.8, myw: 36.9 }),
  sample(listProvinceMarkets, { pageIndex: 0, marketname: '山东' }),
  sample(listNationalMarkets, { pageIndex: 0, marketname: '全国' }),
  sample(listMarketPrices, { market: name }),
  sample(getMarketIntro, { name }),
]
