import type { PageRecords } from '@/runtime/pages/registry'

const postPage = {
  page: () => import('./post/PostPage.vue'),
  example: { query: { infoId: '105', typeId: '2' } },
}

export const pages = {
  'pages/Question/answer/answerlist/answerlist': { ...postPage, title: '问题', props: { look: 'question' } },
  'pages/plant/nongyou': { ...postPage, title: '农友圈子', props: { look: 'post' } },
} satisfies PageRecords
