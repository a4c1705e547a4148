/*
 * Registers the shop and the page of a single thing. That page gets its record handed over through
 * `connectProductInfo`, so its example needs a whole record besides the query, which only says
 * `mode` and `index`.
 */
import { connectProductInfo } from './item'
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/index/connect': {
    title: '物联商城·稷岚云',
    barColor: '#ffffff',
    page: () => import('./ShopPage.vue'),
  },
  'pages/index/connectDetail': {
    title: '商品详情',
    barColor: '#ffffff',
    page: () => import('./GoodsPage.vue'),
    example: {
      query: { mode: 'product', index: '0' },
      handedOver: connectProductInfo.with({
        type: 0,
        img: '/shop/solar-camera.jpg',
        name: '青瞭 太阳能识病摄像头 Q2',
        price: 1280,
        freight: '包邮',
        sales_volume: 326,
        stock: 58,
        details: '<p>立在地头，晴天充电。</p>',
      }),
    },
  },
} satisfies PageRecords
