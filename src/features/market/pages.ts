import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/my/subscribe/subscribe': {
    title: '我的订阅',
    needsUser: true,
    page: () => import('./SubscriptionsPage.vue'),
  },
} satisfies PageRecords
