import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/index/cloudDevice': {
    title: '设备·稷岚云',
    navigation: 'custom',
    page: () => import('./DevicesPage.vue'),
  },
  'pages/index/message': {
    title: '消息列表',
    needsUser: true,
    page: () => import('./MessagesPage.vue'),
  },
} satisfies PageRecords
