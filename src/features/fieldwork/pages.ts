/*
 * Registers the list of today's tasks and the page of a single task, both for signed-in users;
 * `taskid` names the task.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/task/todayTask': {
    needsUser: true,
    title: '今日任务',
    pullDownRefresh: true,
    page: () => import('./TodayTasksPage.vue'),
  },
  'pages/task/taskDetail/taskDetail': {
    needsUser: true,
    title: '任务详情',
    page: () => import('./TaskPage.vue'),
    example: { query: { taskid: '103' } },
  },
} satisfies PageRecords
