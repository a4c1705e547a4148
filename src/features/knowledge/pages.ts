import { knowledgeEntry } from './detail'
import type { PageRecords } from '@/runtime/pages/registry'

const earlyBlight = knowledgeEntry.with({
  bname: '早疫病',
  symptom: '叶上出现圆形或近圆形褐斑，有明显的同心轮纹，外围常有黄色晕圈。',
  diseaserule: '气温20～25℃、连续阴雨或棚内结露时发展最快。',
  farmemethod: '摘净下部病叶带出棚外，上午放风排湿。',
  photopath: ['upload/knowledge/番茄/早疫病.png'],
  diseaseid: 1001,
})

/** Recognition and the crops' lists show an entry on pages of their own that look the same. */
const entry = {
  title: '详情信息',
  page: () => import('./EntryPage.vue'),
  example: { query: { index: '0' }, handedOver: earlyBlight },
}

export const pages = {
  'pages/photoIndex/identify/diseasephotosInfo/diseasephotosInfo': entry,
  'pages/services/search/Integratedquery/cropsdiseaseinfo/diseasephotosInfo': entry,
} satisfies PageRecords
