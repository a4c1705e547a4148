/*
 * Registers the list of planting projects and the page of a single one, each imported on demand.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/Question/gitrich/zhifu': { title: '致富', page: () => import('./ProjectsPage.vue') },
  'pages/Question/gitrich/details': {
    title: '致富',
    page: () => import('./ProjectPage.vue'),
    example: { query: { id: '101' } },
  },
} satisfies PageRecords
