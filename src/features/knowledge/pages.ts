/*
 * Registers the knowledge pages by path, each with a title, a function that loads its component
 * and an example of what it is opened with. Several paths share a component and differ in query,
 * title or props. The examples reuse one tomato and one case of early blight, so a change to these
 * constants reaches many of them.
 */
import type { PageRecords } from '@/runtime/pages/registry'
import { knowledgeEntry } from './detail'
import { tappedSymptom } from './symptoms/handOver'

/**
 * Serves both shapes of an entry. The symptom page's example takes the same texts under other
 * names: `diseaserule` becomes `occurrence`, and `farmemethod` becomes `farming`.
 */
const earlyBlight = {
  symptom: '叶上出现圆形或近圆形褐斑，有明显的同心轮纹，外围常有黄色晕圈。',
  diseaserule: '气温20～25℃、连续阴雨或棚内结露时发展最快。',
  farmemethod: '摘净下部病叶带出棚外，上午放风排湿。',
}
/**
 * A knowledge entry takes a list of pictures, a symptom entry a single `thumb`.
 */
const photopath = 'upload/knowledge/番茄/早疫病.png'
const handedOver = knowledgeEntry.with({
  ...earlyBlight,
  bname: '早疫病',
  photopath: [photopath],
  diseaseid: 1001,
})
/**
 * The id is text, like the other values in these queries.
 */
const tomato = { id: '29', name: '番茄' }

/** Recognition and the crops' lists show an entry on pages of their own that look the same. */
const entryPage = () => import('./EntryPage.vue')
/**
 * `index` also counts as the type wherever `kindOf` finds no `type` in the query. The texts come
 * through `handedOver`.
 */
const entry = { title: '详情信息', page: entryPage, example: { query: { index: '0' }, handedOver } }

/**
 * Importing inside a function puts off loading the component until a page asks for it.
 */
const list = () => import('./KnowledgeListPage.vue')

export const pages = {
  'pages/photoIndex/identify/diseasephotosInfo/diseasephotosInfo': entry,
  'pages/services/search/Integratedquery/cropsdiseaseinfo/diseasephotosInfo': entry,
  'pages/services/search/Integratedquery/cropsdiseaseinfo/cropsdiseaseinfo': {
    title: '虫害查询',
    page: list,
    example: { query: { ...tomato, type: '0' } },
  },

  'pages/services/search/Integratedquery/raisecrops/raisecropsInfo': {
    title: '产品详情',
    page: () => import('./menu/CropMenuPage.vue'),
    example: { query: { ...tomato, img: 'upload/catalogue/products/pictures/tomato.png' } },
  },
  'pages/services/search/Integratedquery/raisecrops/querySelectData': {
    title: '查询结果页',
    page: list,
    example: { query: { ...tomato, mode: 'lack' } },
  },
  'pages/services/search/Integratedquery/raisecrops/detail': {
    title: '详情',
    page: entryPage,
    props: { isNamedAbove: true },
    example: { query: { ...tomato, mode: 'disease' }, handedOver },
  },

  'pages/services/search/symptom/symptom': {
    title: '病虫害查询',
    pullDownRefresh: true,
    page: () => import('./symptoms/SymptomsPage.vue'),
    example: { query: tomato },
  },
  'pages/services/search/symptom/symptomApp': {
    title: '病虫害详情',
    page: () => import('./symptoms/SymptomPage.vue'),
    example: {
      handedOver: tappedSymptom.with({
        name: '番茄',
        pname: '早疫病',
        thumb: photopath,
        type: '叶片轮纹斑',
        symptom: earlyBlight.symptom,
        etiology: '茄链格孢，真菌',
        occurrence: earlyBlight.diseaserule,
        farming: earlyBlight.farmemethod,
        chemistry: '250克/升嘧菌酯悬浮剂(低毒)：24～32毫升/亩，喷雾',
      }),
    },
  },
} satisfies PageRecords
