/*
 * Maps the routes of market prices, subscriptions and wholesale markets to their components. The
 * components load on demand through dynamic imports, and the `example` queries show which
 * parameters a route takes. Only the subscriptions route is marked as needing a user.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Shared by two examples whose routes name the parameter differently: `name` for the market's
 * page, `marketname` for its introduction.
 */
const market = '寿光蔬菜批发市场'
/**
 * One loader for two routes: the plain search, and the price check whose example already brings a
 * product.
 */
const priceSearch = () => import('./prices/PriceSearchPage.vue')

export const pages = {
  'pages/market/marketList': { title: '市场行情', page: () => import('./MarketHomePage.vue') },
  'pages/my/subscribe/subscribe': {
    title: '我的订阅',
    needsUser: true,
    page: () => import('./SubscriptionsPage.vue'),
  },

  'pages/market/marketDetail/marketDetail': {
    title: '价格详情',
    page: () => import('./prices/PricePage.vue'),
    example: { query: { type2name: '番茄' } },
  },
  'pages/market/marketInfo/marketListInfo': { title: '搜索市场行情', page: priceSearch },
  'pages/services/search/Integratedquery/cropsdiseaseinfo/pricechecking/pricechecking': {
    title: '查价格',
    page: priceSearch,
    example: { query: { type2name: '番茄' } },
  },
  'pages/market/regional/regional': { title: '大区行情', page: () => import('./prices/RegionsPage.vue') },
  'pages/market/quotList/quotList': {
    // No title is fixed here, nor for the market's page below; the query of each carries a name.
    page: () => import('./prices/ProvincePage.vue'),
    example: { query: { name: '山东' } },
  },

  'pages/market/supermarket/supermarket': { title: '行情市场', page: () => import('./markets/MarketsPage.vue') },
  'pages/market/supermarket/marketinfo/marketinfo': {
    page: () => import('./markets/MarketPage.vue'),
    example: { query: { name: market } },
  },
  'pages/market/supermarket/marketinfo/marketInfoBest/marketInfoBest': {
    title: '市场简介',
    page: () => import('./markets/MarketIntroPage.vue'),
    example: { query: { marketname: market } },
  },
} satisfies PageRecords
