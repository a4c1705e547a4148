/*
 * Maps the addresses of the planting and plot pages to their titles, bar settings and components.
 * The components sit behind import() calls that run only when a page function is called, so
 * reading this table loads no page. `satisfies PageRecords` checks the entries and still keeps
 * their exact keys and types.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { dateText } from '@/shell/dates'
import { tempPlant } from './creation/pendingPlanting'

/**
 * The keys have no leading slash, while callers such as openPlotEditor put one before the same
 * path. Whoever renames a key must change those callers too.
 */
export const pages = {
  'pages/plant/plantlist/plantlist': {
    needsUser: true,
    title: '种植列表',
    titleBar: 'transparent',
    barColor: '#20D3B3',
    page: () => import('./list/PlantingListPage.vue'),
  },
  'pages/plant/Plantingoverview/Plantingoverview': {
    needsUser: true,
    title: '种植概览',
    page: () => import('./OverviewPage.vue'),
  },
  'pages/plant/history/history': {
    needsUser: true,
    title: '历史记录',
    page: () => import('./HistoryPage.vue'),
  },
  'pages/plant/plantdetail/plantdetail': {
    needsUser: true,
    title: '种植详情',
    page: () => import('./detail/PlantingPage.vue'),
    example: { query: { plant_id: '101', product_id: '29' } },
  },
  'pages/plant/plantdetail/Productdetails/Productdetails': {
    needsUser: true,
    title: '产品详情',
    page: () => import('./detail/StagesPage.vue'),
    example: { query: { plant_id: '101' } },
  },
  'pages/plant/plantWizard/plantWizard': {
    title: '新建种植',
    page: () => import('./creation/WizardPage.vue'),
    needsUser: true,
  },
  'pages/plant/plantWizard/standard': {
    title: '标准预览',
    // The example below is built once, when this module is evaluated, so dateText() gives the day
    // of loading, not of opening.
    page: () => import('./creation/StandardPreviewPage.vue'),
    needsUser: true,
    example: {
      query: { sid: '1006', name: '番茄', product_type: '0', product_id: '29' },
      handedOver: tempPlant.with({
        id: 29,
        name: '番茄',
        did: '101',
        dname: '1号番茄棚',
        date: `${dateText()} 00:00:00`,
        pname: '番茄-20270101-03',
        plantCount: 3,
        idempotencyKey: { place: 'example' },
      }),
    },
  },
  'pages/plant/plantlist/plantListNew': {
    needsUser: true,
    title: '种植',
    titleBar: 'transparent',
    barColor: '#52b3f0',
    page: () => import('./RedesignedListPage.vue'),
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
    // Comes with a plot handed over by openPlotEditor, or with massif_id, massif_area and
    // massif_name in the query.
    page: () => import('./plots/PlotEditorPage.vue'),
  },
} satisfies PageRecords
