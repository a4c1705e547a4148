import type { PageRecords } from '@/runtime/pages/registry'

const articlePage = {
  title: '文章详情',
  titleBar: 'transparent' as const,
  page: () => import('./news/ArticlePage.vue'),
  example: { query: { id: '1', classify: '3' } },
}

const newsPage = {
  title: '农情',
  barColor: '#ffffff',
  page: () => import('./news/NewsPage.vue'),
}

const topicPage = {
  title: '农情子栏目',
  barColor: '#ffffff',
  page: () => import('./news/TopicPage.vue'),
  example: { query: { classify: '3' } },
}

export const pages = {
  'pages/index/index': {
    title: '稷岚',
    navigation: 'custom',
    barColor: '#ffffff',
    page: () => import('./HomePage.vue'),
  },
  'pages/services/services': { title: '服务', page: () => import('./ServicesPage.vue') },
  'pages/services/search/plantingcost/plantingcostInfo': {
    title: '计算器',
    page: () => import('./CalculatorsPage.vue'),
  },

  'pages/services/search/guidance/articleDetail': articlePage,
  'pages/qingchou/information/articleDetail': articlePage,
  'pages/services/information/information': { ...newsPage, props: { front: 'services' } },
  'pages/services/information/model': { ...topicPage, props: { front: 'services' } },
  'pages/qingchou/information/information': { ...newsPage, props: { front: 'stations' } },
  'pages/qingchou/information/model': { ...topicPage, props: { front: 'stations' } },
} satisfies PageRecords
