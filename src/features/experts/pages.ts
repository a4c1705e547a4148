/*
 * Maps the paths of the forum, the question form and the experts' pages to their settings and
 * components. Each component sits behind an `import()` in a function, so it loads only when that
 * function is called. Two paths share the post page and differ in their title and in the `look`
 * they pass to it.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * `infoId` names the post and `typeId` its kind, so the 2 in this example stands for a question.
 */
const postPage = {
  page: () => import('./post/PostPage.vue'),
  example: { query: { infoId: '105', typeId: '2' } },
}
/**
 * Spread into the pages that are about one expert, whose links carry the expert's id as `eid`.
 */
const ofAnExpert = { example: { query: { eid: '101' } } }

export const pages = {
  'pages/Question/answer/answer': {
    title: '论坛',
    navigation: 'custom',
    pullDownRefresh: true,
    page: () => import('./forum/ForumPage.vue'),
  },
  'pages/Question/answer/answerlist/answerlist': { ...postPage, title: '问题', props: { look: 'question' } },
  'pages/plant/nongyou': { ...postPage, title: '农友圈子', props: { look: 'post' } },
  'pages/quan/ask': { title: '专家提问', page: () => import('./ask/AskPage.vue') },
  'pages/Question/demand/categryDemend/categryDemend': {
    title: '供求品种详情',
    page: () => import('./forum/CropQuestionsPage.vue'),
    example: { query: { id: '29', name: '番茄' } },
  },
  'pages/Question/Question': { title: '发现', page: () => import('./forum/DiscoverPage.vue') },

  'pages/Question/expert/experts/experts': { title: '选择专家', page: () => import('./people/PickerPage.vue') },
  'pages/Question/expert/Concerned/Concerned': { page: () => import('./people/DirectoryPage.vue') },
  'pages/Question/expert/questions/questions': { title: '专家提问', page: () => import('./people/HallPage.vue') },
  'pages/Question/expert/Expertintroduction/Expertintroduction': {
    ...ofAnExpert,
    title: '专家简介',
    page: () => import('./people/ProfilePage.vue'),
  },
  'pages/Question/expert/expertsanswer/expertsanswer': {
    ...ofAnExpert,
    page: () => import('./people/ExpertPage.vue'),
  },
  'pages/Question/expert/expertsproblem/expertsproblem': {
    title: '专家回答',
    page: () => import('./people/OwnAnswersPage.vue'),
  },
} satisfies PageRecords
