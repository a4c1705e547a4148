import { openOperation, personalOperation } from '@/shell/operation'

// Prices are yuan per kilogram, and products go by their names.

/** What a product brings now where it brings most. */
export interface MarketQuote {
  type2name: string
  price: number
  datetime: string
}

/** The products of one kind, such as vegetables. */
export interface QuoteCategory {
  type1name: string
  quotClasslist: MarketQuote[]
}

/** A product whose prices the user follows. */
export interface QuoteSubscription {
  type2value: string
  /** A path among the catalogue's pictures. */
  img: string
  /** Where it brings most; empty if no market quotes it. */
  zzprices: { price: number }[]
  /** The same as a text; "null" is none. */
  price: string
}

/** A product whose prices the user looked at lately. */
export interface QuoteFootprint {
  name: string
}

export interface MarketHome {
  mySubscribe: QuoteSubscription[]
  /** Of the whole country. */
  quotClass: QuoteCategory[]
}

/** What the markets of the country or of a province pay for a product. */
export interface ScopePrices {
  /** Markets in the town that was asked for, then the others; of both the best price first. */
  classDatils: { market: string; price: number; datetime: string; isNear: boolean }[]
  /** The average, the highest and the lowest of the last 30 days. */
  marketcount: { price: number; max_price: number; min_price: number } | ''
}

const quotes = { server: 'app', path: '/quot/api' } as const

/** Guests may look, too; they follow nothing. */
export const getMarketHome = openOperation<object, MarketHome>({ ...quotes, key: 70, user: 'uid' })

/** Of a province by its short name; nothing where no market quotes anything. */
export const listProvinceQuotes = openOperation<{ sheng: string }, { sheng: QuoteCategory[] }>({ ...quotes, key: 71 })
export const listDefaultProvinceQuotes = openOperation<object, { quotClass: QuoteCategory[] }>({
  ...quotes,
  key: 700101,
})

/** How many products have a price, by the short names of the provinces. */
export const countRegionalQuotes = openOperation<object, { shengMapList: Record<string, number> }>({
  ...quotes,
  key: 700203,
})

export type FoundPrice = Pick<MarketQuote, 'type2name' | 'price'>

/** Every product whose name holds a text. */
export const searchQuotesByName = openOperation<{ typeName: string }, { resourceMap: FoundPrice[] }>({
  ...quotes,
  key: '700204',
})

/** In the whole country, and in the province that `market` names. `town` is a province with its city. */
export const getProductPriceDetail = openOperation<
  { market: string; type2name: string; town?: string },
  { alldetails: ScopePrices; shengnei: ScopePrices }
>({ ...quotes, key: '7001' })

export const recordQuoteFootprint = personalOperation<{ name: string; address: string }, string>({
  ...quotes,
  key: 700105,
  user: 'userid',
  changes: 'repeatable',
})

/** The latest one first. */
export const listQuoteFootprints = personalOperation<object, { myfoot: { result: QuoteFootprint[] } }>({
  ...quotes,
  key: 700106,
  user: 'userid',
})

/** Refused with another code than 1 when the user follows them already. */
export const subscribeProductQuotes = personalOperation<{ pid: number | string }, QuoteSubscription>({
  server: 'app',
  path: '/personal/api',
  key: 50113,
  user: 'id',
  changes: 'once',
})

/** Ends it for the product of this name. */
export const unsubscribeProductQuotes = personalOperation<{ name: string }, string>({
  server: 'app',
  path: '/personal/api',
  key: 5011303,
  user: 'uid',
  changes: 'repeatable',
})

export interface WholesaleMarket {
  name: string
  /** Its address. */
  place: string
  /** The name of a picture of the catalogue. */
  thumb: string
}

export interface NearbyMarket extends WholesaleMarket {
  /** In kilometres. */
  distance: string
}

/** `myj` and `myw` are the phone's longitude and latitude. Pages count from 0. */
export const listNearbyMarkets = openOperation<
  { pageIndex: number; myj: number; myw: number },
  { marKetMap: NearbyMarket[] }
>({ ...quotes, key: '700107' })

/** All at once. */
export const listProvinceMarkets = openOperation<{ pageIndex: 0; marketname: string }, { market: WholesaleMarket[] }>({
  ...quotes,
  key: '700201',
})

export const listNationalMarkets = openOperation<
  { pageIndex: number; marketname: '全国' },
  { nationalMarket: WholesaleMarket[] }
>({ ...quotes, key: '700202' })

/** One part of what a market trades. */
export interface MarketChannel {
  type1name: string
  /** Yuan for half a kilogram: these alone. */
  zzprices: { type2value: string; price: number; datetime: string }[]
}

export const listMarketPrices = openOperation<{ market: string }, { marketClass: MarketChannel[] }>({
  ...quotes,
  key: '700104',
})

export interface MarketIntro extends WholesaleMarket {
  description: string
}

export const getMarketIntro = openOperation<{ name: string }, { marketInfo: MarketIntro }>({
  ...quotes,
  key: '700205',
})
