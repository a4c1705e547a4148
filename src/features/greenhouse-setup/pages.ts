/*
 * Maps the route of each greenhouse setup page to its title, bar colours, login need and
 * component. Each `page` is a function around a dynamic import, so a component loads when its
 * function is called and not when this table is read. `satisfies` checks the entries against
 * PageRecords and still keeps the literal routes as the keys of the type.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/wlServices/wlindex/wlIndexNew': {
    title: '稷岚·青庐',
    titleBar: 'transparent',
    barColor: '#2e96eb',
    page: () => import('./list/GreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Addshed/newAddshed': {
    needsUser: true,
    title: '添加大棚',
    barColor: '#ffffff',
    page: () => import('./creation/CreationPage.vue'),
    example: { query: { id: 'QL2607000311' } },
  },
  'pages/wlServices/wlindex/wlIndex': {
    title: '物联网',
    titleBar: 'transparent',
    barColor: '#2e96eb',
    // This route differs from the first one just by the missing `New`, yet it opens another
    // component, so the two entries can't be merged.
    page: () => import('./list/OlderGreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Addshed/Addshed': {
    needsUser: true,
    title: '添加大棚',
    page: () => import('./creation/OlderCreationPage.vue'),
  },
  'pages/wlServices/agricultural/agricultural': { title: '农业物联网', page: () => import('./demo/EntryPage.vue') },
  'pages/wlServices/agricultural/Internet/Internet': {
    titleBar: 'transparent',
    page: () => import('./demo/DemoGreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Inside/addFertigation': {
    needsUser: true,
    title: '绑定水肥一体化设备',
    barColor: '#226bb9',
    page: () => import('./fertigation/FertigationPage.vue'),
    example: { query: { id: 'SF2607000021', dpid: '101' } },
  },
  'pages/wlServices/agricultural/webView/webView': {
    title: '网页链接',
    barColor: '#226bb9',
    page: () => import('./fertigation/WebPage.vue'),
  },
  'pages/wlServices/agricultural/equipment/equipment': {
    needsUser: true,
    title: '添加设备',
    barColor: '#226bb9',
    page: () => import('./binding/BindingPage.vue'),
    example: { query: { id: '104' } },
  },
} satisfies PageRecords
