/*
 * Maps each route of this feature to its title, its component and the settings with which it
 * opens. Several routes share one component: their common part is an object spread into each
 * entry, and the entry then adds or overrides what differs. Components are imported inside
 * functions, so a page's code is loaded only when it is asked for. `satisfies` checks the table
 * against `PageRecords` without widening its type.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * The title is a default. Entries spread this object first, so a title written after it wins, as
 * 选择产品 does for the device picker.
 */
const cropPicker = { title: '选择作物', page: () => import('./picker/CropPickerPage.vue') }

/**
 * Has no title, so each route that spreads it must give one.
 */
const standardQuery = {
  page: () => import('./preview/StandardQueryPage.vue'),
  example: { query: { id: '29', name: '番茄' } },
}

/**
 * Both routes to this editor inherit `needsUser` from here; taking it out would open the two of
 * them to guests.
 */
const stageEditor = {
  title: '生命周期',
  page: () => import('./editing/StageEditorPage.vue'),
  needsUser: true,
  example: { query: { state: 'add', productid: '1000001', name: '草莓' } },
} as const

/**
 * One component serves both dictionaries, and the prop `of` tells it whether to list stages or
 * operations.
 */
const dictionary = () => import('./editing/DictionaryPage.vue')

/**
 * For the picker's routes, `type` selects the mode in picker/modes.ts: 2 chooses what to plant, 3
 * subscribes to prices, 5 hands back the choice alone. 产品查询 fixes 8 as a prop, so its links
 * needn't carry a type.
 */
export const pages = {
  'pages/plant/plantSelect/plantSelectLevelThree': { ...cropPicker, example: { query: { type: '2' } } },
  'pages/plant/plantSelect/plantSelect': { ...cropPicker, example: { query: { type: '2' } } },
  'pages/wlServices/agricultural/plantSelect/plantSelectLevelThree': {
    ...cropPicker,
    barColor: '#2e96eb',
    example: { query: { type: '5' } },
  },
  'pages/qingchou/device/plantSelect': {
    ...cropPicker,
    title: '选择产品',
    barColor: '#20D3B3',
    example: { query: { type: '5' } },
  },
  'pages/market/subscribeSelect': {
    ...cropPicker,
    title: '行情订阅选择',
    props: { nothingFound: '没有可订阅的内容', remembersSearches: true },
    example: { query: { type: '3' } },
  },
  'pages/services/search/Integratedquery/raisecrops/raisecrops': {
    ...cropPicker,
    title: '产品查询',
    props: { type: '8' },
  },
  'pages/plant/plantStandardQuery/plantStandardQuery': { ...standardQuery, title: '种植标准查询' },
  'pages/services/search/Integratedquery/cropsdiseaseinfo/checkstandard': { ...standardQuery, title: '查标准' },
  'pages/plant/plantWizard/standardShow': {
    title: '标准详情',
    page: () => import('./preview/StandardViewerPage.vue'),
    example: { query: { sid: '1006', name: '番茄' } },
  },
  'pages/plant/plantWizard/Thelifecycle': stageEditor,
  'pages/services/myplant/Thelifecycle/Thelifecycle': {
    ...stageEditor,
    title: '添加生命周期',
    props: { isExplained: true },
  },
  'pages/plant/plantWizard/Published': {
    title: '修改周期',
    page: () => import('./editing/OperationEditorPage.vue'),
    needsUser: true,
    example: { query: { product: '1000001', biaozhunid: '1020', lifiid: '1061', name: '草莓' } },
  },
  'pages/plant/plantSelect/scheme': { title: '种植方案', page: () => import('./samples/SchemePage.vue') },
  'pages/plant/plantWizard/wizard': { title: '向导', page: () => import('./samples/WizardSamplePage.vue') },
  'pages/plant/dict/selectDict': { title: '选择周期', page: dictionary, props: { of: 'stages' } },
  'pages/plant/dict/selectDictOpion': { title: '选择操作', page: dictionary, props: { of: 'operations' } },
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
    // In the example for adding, `sid` holds the word add, where a stored standard has a number.
    page: () => import('./library/StandardEditorPage.vue'),
    example: { query: { state: 'add', sid: 'add', productid: '1000001', name: '草莓' } },
  },
} satisfies PageRecords
