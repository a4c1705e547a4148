import type { PageRecords } from '@/runtime/pages/registry'

export const pages: PageRecords = {
  'pages/wlServices/agricultural/Inside/newInside': {
    title: '物联网',
    navigation: 'custom',
    page: () => import('./ControlPage.vue'),
    example: { query: { id: '101' } },
  },
}
