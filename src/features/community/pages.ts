/*
 * Maps the community's paths to their titles and components, which are imported when a page is
 * opened. Writing pages need a user, while timelines, offers and the hub are open to guests. An
 * `example` holds the query that a page expects from its link.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Builds the record for four paths that share one component; `kind` is a key of `timelines`, which
 * settles what is loaded and how it looks.
 */
const timeline = (title: string, kind: 'ownCircle' | 'othersCircle' | 'questions' | 'offers') => ({
  title,
  page: () => import('./TimelinePage.vue'),
  props: { kind },
  example: { query: { userid: '100011', name: '李秀兰', image: '/li-xiulan.png' } },
})

export const pages = {
  'pages/quan/allquan/allquan': { title: '圈子', pullDownRefresh: true, page: () => import('./hub/HubPage.vue') },
  'pages/quan/release': {
    title: '发圈子',
    needsUser: true,
    page: () => import('./writing/CirclePostPage.vue'),
  },
  'pages/quan/demand': { title: '发布供求', needsUser: true, page: () => import('./writing/OfferFormPage.vue') },
  'pages/quan/offers': {
    title: '供求信息',
    page: () => import('./hub/CropOffersPage.vue'),
    example: { query: { id: '29', name: '番茄' } },
  },
  'pages/quan/quan': { title: '发现', page: () => import('./SamplePage.vue') },

  'pages/Question/circle/mycircle/mycircle': timeline('我的圈子', 'ownCircle'),
  'pages/Question/circle/circlezi/circlezi': timeline('我的圈子', 'othersCircle'),
  'pages/Question/answer/problem/problem': timeline('我的问答', 'questions'),
  'pages/Question/demand/anddemand/anddemand': timeline('我的供求', 'offers'),
  'pages/Question/circle/CircleSummary/CircleSummary': {
    title: '社交分类',
    page: () => import('./SummaryPage.vue'),
    example: { query: { userid: '100011', name: '李秀兰', image: '/li-xiulan.png' } },
  },

  'pages/Question/demand/Detailspage/Detailspage': {
    title: '供求详情',
    page: () => import('./offer/OfferPage.vue'),
    example: { query: { id: '107', userid: '100001' } },
  },
  'pages/H5ShareView/DemandShow/DemandShow/DemandShow': {
    forOutsiders: true,
    // Outsiders reach this page by a shared link, so its example is signed out and leaves the
    // author's `userid` empty.
    page: () => import('./offer/SharedOfferPage.vue'),
    example: { query: { id: '107', userid: '' }, signedOut: true },
  },
} satisfies PageRecords
