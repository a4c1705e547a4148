import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/my/cloud_me': {
    title: '个人中心·稷岚云',
    navigation: 'custom',
    page: () => import('./MeTabPage.vue'),
  },
} satisfies PageRecords
