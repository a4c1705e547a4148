/*
 * Registers the pages for finding dealers and for selling on consignment, by the path under which
 * they are opened. Each record joins a title and display options to a function that imports the
 * component, so a page's code is loaded when that function is called. Pages that depend on a query
 * or a handed-over value carry an example of it.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { tappedSale } from './consignment/handOver'

/**
 * The paths are repeated as plain strings where pages are opened, so renaming a key means changing
 * those calls and tiles too.
 */
export const pages = {
  'pages/services/search/channel/channel': {
    title: '渠道查询',
    barColor: '#ffffff',
    searchField: { placeholder: '请输入搜索内容' },
    buttons: ['搜索'],
    page: () => import('./directory/ChannelPage.vue'),
  },
  'pages/services/search/procurement/selectProcurement': {
    title: '搜索渠道商',
    // `state` is the grade to which the search keeps, as text because it comes from the query.
    page: () => import('./search/DealerSearchPage.vue'),
    example: { query: { state: '1' } },
  },
  'pages/services/search/procurement/procurement': {
    title: '搜索列表',
    page: () => import('./search/TradeListPage.vue'),
    example: { query: { index: '15', type: '3' } },
  },
  'pages/services/search/quickly/quickly': {
    title: '快速查找渠道',
    page: () => import('./search/QuickFinderPage.vue'),
  },
  'pages/services/search/procurement/selectProcurementInfo': {
    title: '经销商详情页',
    titleBar: 'transparent',
    // `openForBeans` imports this same module before it takes beans, so that a failing network
    // can't cost the user anything for a page that doesn't load.
    page: () => import('./DealerPage.vue'),
    example: { query: { id: '101' } },
  },

  // Those whom the user knows
  'pages/services/search/Mycollection/Mycollection': {
    title: '我的收藏',
    needsUser: true,
    page: () => import('./history/CollectionPage.vue'),
  },
  'pages/services/search/browse/browse': {
    title: '浏览记录',
    needsUser: true,
    page: () => import('./history/ViewsPage.vue'),
  },

  // What the user wants to have sold
  'pages/services/search/substitutesale/substituteInfos': {
    title: '我要代卖',
    needsUser: true,
    page: () => import('./consignment/SaleFormPage.vue'),
  },
  'pages/services/search/substitutesale/substitute': {
    title: '代售列表',
    needsUser: true,
    page: () => import('./consignment/SalesPage.vue'),
  },
  'pages/services/search/substitutesale/substituteApp': {
    title: '代售详情',
    needsUser: true,
    // The sale comes through `tappedSale` and not through the query, so the example hands over a
    // complete record.
    page: () => import('./consignment/SalePage.vue'),
    example: {
      handedOver: tappedSale.with({
        id: 101,
        sale_crop: '普罗旺斯番茄',
        sale_crop_value: '5000',
        sale_price: 5,
        sale_contacts: '王建国',
        sale_phone: '13800138000',
        sale_specifications: '山东省潍坊市寿光市孙家集街道三元朱村',
        create_date: '2026-12-28 09:00:00',
      }),
    },
  },
} satisfies PageRecords
