import type { GuidanceArticle } from '@/features/home/guidance/operations'
import { openOperation, personalOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api', user: 'uid' } as const

/** A text that was searched for, exactly as typed. */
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

/** The same operation without a tag: whatever the user searched, wherever that was. */
export const loadWholeSearchHistory = personalOperation<
  { tag?: never },
  { user_query_history: { userList: (SearchHistoryEntry & { aid: number | string })[] } }
>({ ...service, key: '208' })

/** Puts an entry in front, by its `aid`. */
export const touchSearchHistoryEntry = personalOperation<{ id: number | string }, string>({
  server: 'app',
  path: '/service/api',
  key: '20803',
  changes: 'repeatable',
})

/** What can be searched with a tap in the place that a tag names. */
export const loadSearchLabels = openOperation<{ business_tag: string }, { tag_lable_info: SearchHistoryEntry[] }>({
  server: 'app',
  path: '/service/api',
  key: '20802',
})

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

/** What a search finds, by the kind of content. A price of "null" is none. */
export interface SearchResults {
  channelresult: { id: number | string; company_name: string; company_address: string; legal_person: string }[]
  technologyresult: GuidanceArticle[]
  supplyresult: { id: number | string; user_id: number | string; pic: string; name: string; remarks: string }[]
  quanresult: { id: number | string; pic: string; remarks: string; create_date: string }[]
  /** Diseases, pests and disorders. `symptom` says how it shows, and what helps against it. */
  insectpestsresult: { plant_name: string; name: string; symptom: string; kind: string }[]
  stardandresult: { id: number | string; name: string }[]
  marketPriceresult: {
    type2_name: string
    market: string
    price: string
    max_price: number
    min_price: number
    DATETIME: string
  }[]
  marketresult: { name: string; place: string; thumb: string; content: string }[]
  ansandreplyresult: { card_id_md5: number | string; photos: string; contents: string; reply_count: number }[]
}

export interface SearchReply extends SearchResults {
  /** The kind that answers the question, where it asks for one. */
  first?: SearchKind
  /** The kinds of which there is more than their lists hold. */
  more?: SearchKind[]
  /** What to mind about diseases and pests that were found, such as that none is known by the name that was asked for. */
  note?: string
}

/** Where each kind of content stands in them, by its number. */
export const searchLists = {
  1: 'channelresult',
  2: 'technologyresult',
  3: 'supplyresult',
  4: 'quanresult',
  5: 'insectpestsresult',
  6: 'stardandresult',
  7: 'marketPriceresult',
  8: 'marketresult',
  9: 'ansandreplyresult',
} as const

export type SearchKind = keyof typeof searchLists

const search = { server: 'app', path: '/search/api', key: '000' } as const

interface Search {
  keyWord: string
  size: number
  start: number
}

/** Looks for all kinds of content at once; it understands whole sentences. */
export const searchAll = openOperation<Search & { type: 0 }, SearchReply>(search)
/** The same operation looks for a single kind, and so goes on page by page. */
export const searchKind = openOperation<Search & { type: SearchKind }, SearchResults[keyof SearchResults]>(search)
