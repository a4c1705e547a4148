/*
 * Maps the paths of two search pages to their titles and to components that load only once `page`
 * is called.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/services/search/searchall/searchall': {
    title: '综合搜索',
    navigation: 'custom',
    page: () => import('./SearchPage.vue'),
  },
  'pages/services/search/Hotsearch/Hotsearch': {
    titleBar: 'none',
    page: () => import('./KindSearchPage.vue'),
    example: { query: { seartype: '9', searchKey: '番茄', passagewayType: '2' } },
  },
} satisfies PageRecords
