import type { PageRecords } from '@/runtime/pages/registry'

const timeline = (title: string, kind: 'ownCircle' | 'othersCircle' | 'questions' | 'offers') => ({
  title,
  page: () => import('./TimelinePage.vue'),
  props: { kind },
  example: { query: { userid: '100011', name: '李秀兰', image: '/li-xiulan.png' } },
})

export const pages = {
  'pages/Question/circle/mycircle/mycircle': timeline('我的圈子', 'ownCircle'),
  'pages/Question/circle/circlezi/circlezi': timeline('我的圈子', 'othersCircle'),
  'pages/Question/answer/problem/problem': timeline('我的问答', 'questions'),
  'pages/Question/demand/anddemand/anddemand': timeline('我的供求', 'offers'),
} satisfies PageRecords
