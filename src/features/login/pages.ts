import type { PageRecords } from '@/runtime/pages/registry'

export const pages: PageRecords = {
  'pages/login/login': {
    title: '用户登录',
    page: () => import('./LoginPage.vue'),
    example: { signedOut: true },
  },
}
