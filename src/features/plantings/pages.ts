import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/plant/plantlist/plantlist': {
    needsUser: true,
    title: '种植列表',
    titleBar: 'transparent',
    barColor: '#20D3B3',
    page: () => import('./list/PlantingListPage.vue'),
  },
} satisfies PageRecords
