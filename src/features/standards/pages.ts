import type { PageRecords } from '@/runtime/pages/registry'

const cropPicker = { title: '选择作物', page: () => import('./picker/CropPickerPage.vue') }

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
    props: { nothingFound: '没有可订阅的内容' },
    example: { query: { type: '3' } },
  },
} satisfies PageRecords
