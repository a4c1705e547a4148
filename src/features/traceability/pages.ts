/*
 * Maps the address of each traceability page to its title, its bar, whether it needs a user, and a
 * function that imports its component. The examples supply what a page is opened with, either a
 * query or a handed-over order. `satisfies` checks the table against `PageRecords` and still keeps
 * the exact addresses as the type of its keys.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { orderToShip } from './orders/handOver'

/**
 * Records spread these defaults first, so a field that they write after it wins.
 */
const dark = { barColor: '#2E2D33', needsUser: true } as const
const light = { barColor: '#ffffff', needsUser: true } as const

export const pages = {
  'pages/plant/product/product': {
    ...light,
    title: '我的追溯',
    page: () => import('./home/TraceHomePage.vue'),
  },
  'pages/plant/product/productinfobytracecode/productinfobytracecode': {
    ...dark,
    title: '作物追溯信息',
    page: () => import('./batches/BatchPage.vue'),
    example: { query: { plant_id: '104' } },
  },
  'pages/plant/product/productApp': {
    title: '生成溯码',
    titleBar: 'transparent',
    needsUser: true,
    page: () => import('./batches/PlantingPage.vue'),
    example: { query: { plant_id: '105' } },
  },

  // Codes, from the purchase to the batch on which they stand
  'pages/plant/product/productRelise/productRelise': {
    needsUser: true,
    title: '激活码',
    page: () => import('./codes/ActivationPage.vue'),
    example: { query: { plantInfoId: '105', state: '2' } },
  },
  'pages/plant/product/traceCodeRecord/traceCodeRecord': {
    ...light,
    title: '追溯码',
    page: () => import('./codes/RecordsPage.vue'),
  },
  'pages/plant/product/traceCodeBuy/traceCodeBuy': {
    ...dark,
    title: '追溯码购买',
    page: () => import('./codes/BuyCodesPage.vue'),
  },

  // What buyers see, and what they say
  'pages/plant/product/traceCodeManage/traceCodeManage': {
    ...dark,
    title: '追溯码管理',
    page: () => import('./feedback/TraceSettingsPage.vue'),
  },
  'pages/plant/product/traceCodeNotic/traceCodeNotic': {
    ...dark,
    title: '用户反馈',
    page: () => import('./feedback/TraceMessagesPage.vue'),
  },
  'pages/plant/product/productinfobytracecode/productinfobytracecodeAppInfo': {
    title: '企业留言',
    barColor: '#2E2D33',
    // Alone in this table, this page asks for no user: buyers write here, and they may have no
    // account.
    page: () => import('./feedback/MessageFormPage.vue'),
    example: { query: { plantid: '104' } },
  },

  // Printed labels on their way to buyers of codes
  'pages/plant/product/traceCodePurchase/traceCodePurchase': {
    needsUser: true,
    title: '我的购买',
    page: () => import('./orders/OrdersPage.vue'),
  },
  'pages/system/traceCode/traceCodeBuyList/traceCodeBuyList': {
    needsUser: true,
    // The component that also shows buyers their own orders; the prop below is what sets the two
    // addresses apart.
    page: () => import('./orders/OrdersPage.vue'),
    props: { forAdministrators: true },
  },
  'pages/system/traceCode/traceCodeManage/traceCodeManage': {
    needsUser: true,
    // An order can't come through the query, so the example hands one over through `orderToShip`.
    page: () => import('./orders/ShippingPage.vue'),
    example: {
      handedOver: orderToShip.with({
        id: 100001,
        orderinfoid: 1002,
        user_name: '王建国',
        mobile_phone: '13800138000',
        farm_address: '山东省潍坊市寿光市孙家集街道三元朱村',
        trace_code_value: 30,
        consume_info: '30个追溯码',
        consume_time: '2026-12-01 09:00:00',
        star_num: 213518,
      }),
    },
  },
} satisfies PageRecords
