/*
 * Maps the paths of the message pages to their titles and lazily imported components. The lists of
 * messages share one component and one helper: the `kind` given to it picks the title from
 * `messageLists` and goes to the component as a prop, so the same page shows another list on each
 * path.
 */
import { messageLists, type MessageList } from './lists'
import type { PageRecord, PageRecords } from '@/runtime/pages/registry'

/**
 * `info` goes nowhere but into the example query, as text: 3 becomes `{ info: '3' }`.
 */
const listPage = (kind: keyof typeof messageLists, info: number): PageRecord => {
  const { title }: MessageList = messageLists[kind]
  return {
    title,
    needsUser: true,
    page: () => import('./MessagesPage.vue'),
    props: { kind },
    example: { query: { info: String(info) } },
  }
}

export const pages = {
  'pages/services/alerts/alerts': { title: '消息通知', needsUser: true, page: () => import('./InboxPage.vue') },
  'pages/services/alerts/system_informs/system_informs': listPage('system', 1),
  'pages/services/alerts/interactive_message/interactive_message': listPage('interaction', 2),
  'pages/services/alerts/Active_message/Active_message': listPage('activities', 3),
  'pages/services/alerts/Mall_news/Mall_news': listPage('shop', 4),
  'pages/services/alerts/Member_to_remind/Member_to_remind': listPage('membership', 5),
  'pages/services/alerts/Experts_question/Experts_question': listPage('experts', 6),
  'pages/services/alerts/Plant_management/Plant_management': listPage('plantings', 7),
  'pages/services/alerts/toma_kemoney/tom_kemoney_info': listPage('promotion', 8),
  'pages/services/alerts/demand_to_remind/demand_to_remind': {
    title: '供求提醒',
    page: () => import('./DemandRemindersPage.vue'),
  },
} satisfies PageRecords
