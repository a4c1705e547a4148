import { tappedNotice } from './notices/notice'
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

  'pages/services/search/guidance/articleDetail': articlePage,
  'pages/qingchou/information/articleDetail': articlePage,
  'pages/services/information/information': { ...newsPage, props: { front: 'services' } },
  'pages/services/information/model': { ...topicPage, props: { front: 'services' } },
  'pages/qingchou/information/information': { ...newsPage, props: { front: 'stations' } },
  'pages/qingchou/information/model': { ...topicPage, props: { front: 'stations' } },

  'pages/my/help/help': { title: '帮助', page: () => import('./notices/NoticesPage.vue'), props: { kind: 'help' } },
  'pages/services/search/notice/notice': {
    title: '公告通知',
    pullDownRefresh: true,
    page: () => import('./notices/NoticesPage.vue'),
    props: { kind: 'announcements' },
  },
  'pages/my/help/cloud_help': { title: '功能介绍', page: () => import('./notices/FeaturesPage.vue') },
  'pages/services/search/notice/noticeApp': {
    title: '公告通知详情',
    page: () => import('./notices/NoticePage.vue'),
    example: {
      handedOver: tappedNotice.with({
        title: '怎么添加设备',
        product_name: '稷岚云',
        sendDate: '2026-12-20',
        content: '<ol><li>打开“设备”页，点上方的“添加设备”。</li><li>对准设备上的二维码扫一扫。</li></ol>',
      }),
    },
  },
} satisfies PageRecords
