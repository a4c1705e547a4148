/*
 * Ties three calculator routes to their titles and components; each component is imported when its
 * `page` function is called, so listing a route here doesn't load it.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/services/search/plantingcost/plantingcostInfo': {
    title: '计算器',
    page: () => import('./CalculatorsPage.vue'),
  },
  'pages/services/businessmanagement/Currentcost/Currentcost': {
    title: '流通成本计算器',
    barColor: '#ffffff',
    page: () => import('./circulation/CirculationPage.vue'),
  },
  'pages/plant/Plantingcost/Plantingcost': {
    title: '种植成本计算器',
    barColor: '#ffffff',
    page: () => import('./planting/PlantingCostPage.vue'),
  },
} satisfies PageRecords
