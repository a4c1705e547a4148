import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/wlServices/wlindex/wlIndexNew': {
    title: '稷岚·青庐',
    titleBar: 'transparent',
    barColor: '#2e96eb',
    page: () => import('./GreenhousesPage.vue'),
  },
} satisfies PageRecords
