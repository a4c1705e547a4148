/*
 * Records the station pages by route: title, navigation bar, whether a user is needed, and example
 * data for opening a page without coming from another. Each `page` is a function around a dynamic
 * import, so a page's code loads when that function is called. Pages about one station share
 * `stationPage`; the others state their own needs.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { proInfo, qingchouInfo } from './handOver'

/** Example data for opening a station's page directly. */
const example = {
  handedOver: qingchouInfo.with({
    id: 1,
    device_id: '202505200001',
    device_name: '北坡苹果园',
    field_address: '山东省潍坊市寿光市洛城街道屯西村',
    field_plant_name: '苹果',
    field_plant_id: 1,
    field_yield: 18,
    awd: 3.2,
    asd: 41,
    phwd: 13,
    phws: 2.6,
    phyl: 0,
    phqy: 1027,
  }),
}
/**
 * Spread first into a record, so that a key the record sets itself wins. `as const` keeps the type
 * `true`, which would otherwise widen to `boolean` before `satisfies` checks the records.
 */
const stationPage = { needsUser: true as const, example }

export const pages = {
  'pages/qingchou/index/jilan-qingchou-index': {
    ...stationPage,
    title: '设备详情',
    barColor: '#14C7A7',
    page: () => import('./home/StationPage.vue'),
  },
  'pages/qingchou/index/index': {
    title: '稷岚·青畴',
    navigation: 'custom',
    page: () => import('./front/FrontPage.vue'),
  },
  'pages/qingchou/device/weather': {
    ...stationPage,
    title: '天气预报',
    barColor: '#A9CE8E',
    page: () => import('./weather/WeatherPage.vue'),
  },
  'pages/qingchou/device/history': {
    ...stationPage,
    title: '历史记录',
    barColor: '#ffffff',
    page: () => import('./history/HistoryPage.vue'),
  },
  'pages/qingchou/device/deviceMessage': {
    ...stationPage,
    title: '设备预警提醒',
    barColor: '#ffffff',
    page: () => import('./warnings/WarningsPage.vue'),
  },
  'pages/qingchou/device/deviceDetail': {
    ...stationPage,
    title: '设备详情',
    page: () => import('./plot/PlotPage.vue'),
  },
  'pages/qingchou/device/addDevice': {
    needsUser: true,
    title: '添加设备',
    barColor: '#f8f8f8',
    // Here the example is a query instead of a handed over station: the page is opened by the
    // device code, as `addDevice?id=…`.
    page: () => import('./plot/BindingPage.vue'),
    example: { query: { id: '202609020001' } },
  },
  'pages/qingchou/message/message': {
    needsUser: true,
    title: '预警',
    barColor: '#ffffff',
    page: () => import('./warnings/WarningRecords.vue'),
  },
  'pages/qingchou/pro/pro': {
    title: '专业包',
    barColor: '#ffffff',
    page: () => import('./packages/PackagesPage.vue'),
  },
  'pages/qingchou/pro/pro_detail': {
    title: '专业包详情',
    barColor: '#A9CE8E',
    needsUser: true,
    // Its example needs both ways in: the name from the query and the package handed over.
    page: () => import('./packages/PackagePage.vue'),
    example: {
      query: { name: '番茄全程环境管理包' },
      handedOver: proInfo.with({
        id: 29,
        title: '番茄全程环境管理包',
        img: 'img/package-xihongshi.jpg',
        plant_name: '番茄',
      }),
    },
  },
} satisfies PageRecords
