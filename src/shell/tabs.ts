/*
 * Lists the tabs in order, each with its page's route and an icon for either state.
 */
import type { Tab } from '@/runtime/pages/tabs'

export const tabs: Tab[] = [
  {
    text: '设备',
    route: 'pages/index/cloudDevice',
    icon: '/static/icon/device.png',
    selectedIcon: '/static/icon/device_selected.png',
  },
  {
    text: '我的',
    route: 'pages/my/cloud_me',
    icon: '/static/icon/me.png',
    selectedIcon: '/static/icon/me_selected.png',
  },
]
