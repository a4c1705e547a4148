import { openOperation } from '@/shell/operation'

/** What the state grants farmers, or demands of them. */
export interface Policy {
  id: number
  title: string
  /** Who issued it. */
  department: string
  /** For lists. */
  showDate: string
  sendDate: string
  /** Markdown. */
  content: string
}

/** The newest first, from page 1; an empty page is the last. */
export const listPolicies = openOperation<{ pageIndex: number; title: string }, Policy[]>({
  server: 'app',
  path: '/index/api',
  key: '110',
})
