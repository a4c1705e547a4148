import type { PageRecords } from '@/runtime/pages/registry'

const tomato = { storage: { productName: '番茄' } }

export const pages = {
  'pages/photoIndex/indexFront/indexFront': {
    title: '稷岚青瞭',
    titleBar: 'transparent',
    page: () => import('./CropGridPage.vue'),
  },
  'pages/photoIndex/photoIndex': {
    title: '稷岚病害识别',
    page: () => import('./ShootingPage.vue'),
    example: tomato,
  },
  'pages/photoIndex/identify/identify': {
    title: '识别结果',
    titleBar: 'transparent',
    page: () => import('./RecognitionPage.vue'),
    example: tomato,
  },
  'pages/photoIndex/identify/productDetail': {
    title: '关于产品',
    navigation: 'custom',
    page: () => import('./CropOverviewPage.vue'),
    example: { query: { name: '番茄' } },
  },
  'pages/photoIndex/Photoguide/Photoguide': {
    title: '拍照指南',
    page: () => import('./PhotoGuidePage.vue'),
  },
  'pages/photoIndex/Takingpictures/Takingpictures': {
    title: '拍照',
    titleBar: 'transparent',
    page: () => import('./CapturePage.vue'),
    example: tomato,
  },
  'pages/photoIndex/identify/recognition/recognition': {
    page: () => import('./WaitingPage.vue'),
    example: tomato,
  },
} satisfies PageRecords
