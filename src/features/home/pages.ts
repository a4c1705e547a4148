/*
 * Maps page addresses to what the app needs to open them: titles, bars, props and a loader. Each
 * loader wraps import() in a function, so a component is fetched when the loader is called and not
 * with this table. Addresses that show the same thing share a record, and a prop such as front or
 * kind tells a shared component which part it plays. The examples supply the query or the
 * handed-over record that a page would get from the one before it.
 */
import { tappedCard, tappedGuidance, tappedNotice, tappedPolicy } from './handOvers'
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Stands under two addresses, one for each front in readers. The example asks for article 1 of
 * class 3, farming techniques. Without `as const`, titleBar would widen to string, since this
 * object is declared apart from the records that are type-checked.
 */
const articlePage = {
  title: '文章详情',
  titleBar: 'transparent' as const,
  page: () => import('./news/ArticlePage.vue'),
  example: { query: { id: '1', classify: '3' } },
}

const newsPage = {
  title: '农情',
  barColor: '#ffffff',
  buttons: ['搜索'],
  page: () => import('./news/NewsPage.vue'),
}

/**
 * Its classify is a place in articleTopics, so '3' means 涉农政策, whose sources are of class 2. The
 * services front spreads this record before giving its own title; the other way round, this title
 * would win.
 */
const topicPage = {
  title: '农情子栏目',
  barColor: '#ffffff',
  buttons: ['搜索'],
  page: () => import('./news/TopicPage.vue'),
  example: { query: { classify: '3' } },
}

/**
 * Keys lack the leading slash that links have. `satisfies` checks the records and still keeps
 * their exact keys in the type.
 */
export const pages = {
  'pages/index/index': {
    title: '稷岚',
    navigation: 'custom',
    barColor: '#ffffff',
    page: () => import('./HomePage.vue'),
  },
  'pages/index/discover': {
    title: '发现',
    navigation: 'custom',
    barColor: '#ffffff',
    page: () => import('./discover/DiscoverPage.vue'),
  },
  'pages/index/discoverDetail': {
    title: '发现详情',
    titleBar: 'transparent',
    barColor: '#ffffff',
    page: () => import('./discover/CardPage.vue'),
    example: {
      handedOver: tappedCard.with({
        name: '积雪到10厘米，棚就该清了',
        classify: '防灾',
        image: '/img/discover-snow.jpg',
        content: '<p>雪压塌大棚，多半是清得太晚。</p>',
        url: '/h5/articles/snow',
      }),
    },
  },
  'pages/H5ShareView/h5show/h5show': {
    title: '网页',
    page: () => import('./WebPage.vue'),
  },
  'pages/services/Locatingcity/Locatingcity': { title: '选择城市', page: () => import('./CityPage.vue') },
  'pages/services/services': { title: '服务', page: () => import('./ServicesPage.vue') },

  'pages/services/search/guidance/articleDetail': articlePage,
  'pages/qingchou/information/articleDetail': articlePage,
  'pages/services/information/information': { ...newsPage, props: { front: 'services' } },
  'pages/services/information/model': { ...topicPage, title: '农情子模块', props: { front: 'services' } },
  'pages/qingchou/information/information': { ...newsPage, props: { front: 'stations' } },
  'pages/qingchou/information/model': { ...topicPage, props: { front: 'stations' } },

  'pages/my/help/help': { title: '帮助', page: () => import('./notices/NoticesPage.vue'), props: { kind: 'help' } },
  'pages/services/search/notice/notice': {
    title: '公告通知',
    pullDownRefresh: true,
    // The same component as for help; kind sets the two apart.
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

  'pages/services/search/guidance/techniguidancess': {
    title: '农技指导',
    pullDownRefresh: true,
    page: () => import('./guidance/GuidanceListPage.vue'),
  },
  'pages/services/search/guidance/guidance': {
    title: '农技详情',
    titleBar: 'transparent',
    // The example's img_content is a bare name in the picture store, not an address.
    page: () => import('./guidance/GuidancePage.vue'),
    example: {
      handedOver: tappedGuidance.with({
        id: 3,
        title: '防番茄灰霉病，从摘掉残花做起',
        img_content: 'article-grey-mould.jpg',
        product_name: '番茄',
        sendDate: '2026-12-29',
        content: '<p>灰霉病菌喜欢低温高湿，20℃上下、湿度90%以上最厉害。</p><p><strong>先管环境</strong></p>',
      }),
    },
  },

  'pages/services/search/policy/policy': { title: '政策查询', page: () => import('./policies/PoliciesPage.vue') },
  'pages/services/search/policy/policyApp': {
    title: '政策详情',
    // Unlike the content of cards, notices and guidance, which is HTML, a policy's is Markdown:
    // hence the blank line and the asterisks in the example.
    page: () => import('./policies/PolicyPage.vue'),
    example: {
      handedOver: tappedPolicy.with({
        id: 1,
        title: '耕地地力保护补贴：发给谁，怎么查',
        department: '财政部、农业农村部',
        showDate: '2026-12-30',
        sendDate: '2026-12-30 00:00:00',
        content: '这项补贴原则上发给拥有耕地承包权的种地农民。\n\n**能领的。** 承包地仍在耕种，没有撂荒。',
      }),
    },
  },
} satisfies PageRecords
