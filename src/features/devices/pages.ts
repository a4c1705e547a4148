/*
 * Registers one page under its path; its component is imported only when `page` is called.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/index/cloudDevice': {
    title: '设备·稷岚云',
    navigation: 'custom',
    page: () => import('./DevicesPage.vue'),
  },
} satisfies PageRecords
