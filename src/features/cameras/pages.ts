/*
 * Maps the paths of the camera and alert pages to their titles, bars and components. A component
 * is imported only when its `page` function is called. Two paths share the page of one alert and
 * three share the list of alerts; they spread a common record and add what differs. An `example`
 * supplies the query or handed-over data with which a page can be opened on its own.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { cameraMessages, tappedAlert } from './handOver'
import type { CameraAlert } from './operations'

/** Example data for opening a page of alerts directly. */
const alert: CameraAlert = {
  id: 1,
  warnType: '0',
  warnInfo: '一号棚番茄：叶片轮纹斑',
  warnBh: '番茄早疫病',
  warnCameraPhoto: 'alert-early-blight.jpg',
  createTime: '2027-01-01 09:12:40',
  createTime2: '09:12:40',
}
const alertPage = {
  page: () => import('./AlertPage.vue'),
  example: { handedOver: tappedAlert.with(alert) },
}
/**
 * `as const` keeps the type at `true`; in a plain object it would widen to `boolean` before the
 * record is spread below.
 */
const alertsPage = { needsUser: true as const, page: () => import('./AlertsPage.vue') }

export const pages = {
  'pages/wlServices/photoIndex/monitor/monitor': {
    title: '摄像头详情',
    barColor: '#F3F3F3',
    needsUser: true,
    page: () => import('./detail/CameraPage.vue'),
    example: { query: { deviceId: 'QL20250311' } },
  },
  'pages/wlServices/photoIndex/monitor/messageList': {
    title: '青瞭消息通知',
    barColor: '#F3F3F3',
    // The alerts come by hand-over and not by a query, so the example has to put a list in place
    // first.
    page: () => import('./CameraMessagesPage.vue'),
    example: { handedOver: cameraMessages.with([alert]) },
  },
  'pages/wlServices/photoIndex/sxtresult/sxtresult': {
    title: '设备确认',
    barColor: '#0DC6B6',
    needsUser: true,
    page: () => import('./binding/BindingPage.vue'),
    example: { query: { deviceId: 'QL20260718', dpid: '' } },
  },

  'pages/index/message': { ...alertsPage, title: '消息列表' },
  'pages/wlServices/agricultural/information/information': {
    ...alertsPage,
    title: '消息通知',
    barColor: '#2e96eb',
    props: { clearsBadge: true },
  },
  'pages/wlServices/agricultural/information/informationNew': {
    ...alertsPage,
    title: '消息',
    barColor: '#2e96eb',
    pullDownRefresh: true,
  },
  'pages/wlServices/agricultural/information/informationDetail': {
    ...alertPage,
    title: '消息详情',
    barColor: '#2e96eb',
  },
  'pages/qingchou/message/messageDetail': { ...alertPage, title: '预警详情' },

  'pages/wlServices/agricultural/monitor/monitor': {
    title: '视频布控',
    barColor: '#ffffff',
    page: () => import('./ShowcasePage.vue'),
  },
} satisfies PageRecords
