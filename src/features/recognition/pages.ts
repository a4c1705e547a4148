/*
 * Registers the pages that lead from choosing a crop through photographing it to the result. Five
 * of them carry example data, which stands in for what an earlier step would have left: a crop in
 * storage, a name in the query or a finished recognition.
 */
import { healthy } from './operations'
import { recognised } from './recognised'
import type { PageRecords } from '@/runtime/pages/registry'
import { $collection_img } from '@/shell/settings'

/**
 * A finished result for one tomato photo. The scores are strings in percent, as the recognition
 * sends them. 早疫病 brings its library entry along, while the healthy match has none, just as
 * `matchesIn` passes such names on without looking them up.
 */
const earlyBlight = recognised.with({
  crop: '番茄',
  photo: `${$collection_img}upload/knowledge/番茄/早疫病.png`,
  matches: [
    {
      name: '早疫病',
      jingdu: '52',
      disease: {
        name: '早疫病',
        PhotoPath: 'upload/knowledge/番茄/早疫病.png',
        diseaseid: 1001,
        symptom: '叶上出现圆形或近圆形褐斑，有明显的同心轮纹。',
        diseaserule: '连续阴雨或棚内结露时发展最快。',
        farmemethod: '摘净下部病叶带出棚外。',
        Remark: '叶片轮纹斑',
      },
    },
    { name: healthy, jingdu: '9' },
  ],
  others: [
    {
      name: '灰霉病',
      PhotoPath: 'upload/knowledge/番茄/灰霉病.png',
      diseaseid: 1002,
      symptom: '残花和幼果先发病，长出灰色霉层。',
      diseaserule: '低温高湿时发展最快。',
      farmemethod: '摘除残花病果，加强放风。',
      Remark: '灰色霉层',
    },
  ],
})
/**
 * `chosenCrop` reads the crop's name under this storage key and looks it up in `nineCrops`; a name
 * that isn't there counts as no choice. A page that calls `useChosenCrop` without a choice is
 * replaced by the crop grid.
 */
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
    example: { handedOver: earlyBlight },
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
