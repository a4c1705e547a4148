import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/task/todayTask': {
    needsUser: true,
    title: '今日任务',
    pullDownRefresh: true,
    page: () => import('./tasks/TodayTasksPage.vue'),
  },
  'pages/task/taskDetail/taskDetail': {
    needsUser: true,
    title: '任务详情',
    page: () => import('./tasks/TaskPage.vue'),
    example: { query: { taskid: '103' } },
  },
  'pages/services/service/base/base': {
    needsUser: true,
    title: '地块列表',
    pullDownRefresh: true,
    page: () => import('./plots/PlotListPage.vue'),
  },
  'pages/services/service/base/editor/editor': {
    needsUser: true,
    title: '地块管理',
    page: () => import('./plots/PlotEditorPage.vue'),
  },
  'pages/services/myplant/standard/standard': {
    needsUser: true,
    title: '我的作物',
    pullDownRefresh: true,
    page: () => import('./library/ProductsPage.vue'),
  },
  'pages/services/myplant/Standarddetails/Standarddetails': {
    needsUser: true,
    title: '添加我的产品',
    page: () => import('./library/NewProductPage.vue'),
  },
  'pages/services/myplant/standardFruit/standardFruit': {
    needsUser: true,
    title: '种植标准详情',
    page: () => import('./library/ProductPage.vue'),
    example: { query: { id: '1000001', prodcutId: '1000001' } },
  },
  'pages/services/myplant/mystandardlist/mystandardlist': {
    needsUser: true,
    title: '我的种植标准',
    pullDownRefresh: true,
    page: () => import('./library/StandardsPage.vue'),
  },
  'pages/services/myplant/Createastandard/Createastandard': {
    needsUser: true,
    title: '种植标准添加',
    page: () => import('./library/StandardEditorPage.vue'),
    example: { query: { state: 'add', sid: 'add', productid: '1000001', name: '草莓' } },
  },
} satisfies PageRecords
