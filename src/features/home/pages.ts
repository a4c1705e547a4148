import type { PageRecords } from '@/runtime/pages/registry'

const articlePage = {
  title: '文章详情',
  titleBar: 'transparent' as const,
  page: () => import('./news/ArticlePage.vue'),
  example: { query: { id: '1', classify: '3' } },
}

export const pages = {
  'pages/services/search/guidance/articleDetail': articlePage,
  'pages/qingchou/information/articleDetail': articlePage,
  'pages/qingchou/information/information': {
    title: '农情',
    barColor: '#ffffff',
    page: () => import('./news/NewsPage.vue'),
    props: { front: 'stations' },
  },
  'pages/qingchou/information/model': {
    title: '农情子栏目',
    barColor: '#ffffff',
    page: () => import('./news/TopicPage.vue'),
    props: { front: 'stations' },
    example: { query: { classify: '3' } },
  },
} satisfies PageRecords
