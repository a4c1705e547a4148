import { openOperation, personalOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api', user: 'uid' } as const

/** A text that somebody searched for, exactly as typed. */
export interface SearchHistoryEntry {
  content: string
}

export const recordSearchTerm = personalOperation<{ business_tag: string; content: string }, string>({
  ...service,
  key: '20801',
  changes: 'repeatable',
})

/** The newest comes first. */
export const loadSearchHistory = personalOperation<{ tag: string }, SearchHistoryEntry[]>({ ...service, key: '208' })

export const clearSearchHistory = personalOperation<{ tag: string }, string>({
  ...service,
  key: '20805',
  changes: 'repeatable',
})

/** What many look for at this time of the year. */
export const listHotSearchWords = openOperation<{ tag: string }, SearchHistoryEntry[]>({
  server: 'app',
  path: '/service/api',
  key: '20804',
})
