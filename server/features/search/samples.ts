/*
 * Gives one example request for each search operation, first storing a history entry where the
 * operation works on one.
 */
import {
  clearSearchHistory,
  listHotSearchWords,
  loadSearchHistory,
  loadSearchLabels,
  loadWholeSearchHistory,
  recordSearchTerm,
  searchAll,
  searchKind,
  touchSearchHistoryEntry,
} from '../../../src/features/search/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { searchTerms } from './tables'

/**
 * Returns the fields of the request: the tag serves reading and clearing, the id touching. It is a
 * plain insert, so the same term must not be stored for the demo user yet.
 */
async function searchedBefore(db: Database) {
  const tag = 'experts'
  const term = { userId: demoUser.id, tag, content: '灰霉病', searchedAt: new Date() }
  const [entry] = await db.insert(searchTerms).values(term).returning()
  return { tag, id: entry!.id }
}

export const samples = [
  sample(recordSearchTerm, { business_tag: 'experts', content: '叶霉病' }),
  sample(loadSearchHistory, searchedBefore),
  sample(loadWholeSearchHistory, async (db) => {
    // The returned fields are dropped, because a tag would ask for one tag's history instead of
    // the whole.
    await searchedBefore(db)
    return {}
  }),
  sample(touchSearchHistoryEntry, searchedBefore),
  sample(loadSearchLabels, { business_tag: 'tag_seed_add' }),
  sample(listHotSearchWords, { tag: 'tag_searchall' }),
  sample(clearSearchHistory, searchedBefore),
  sample(searchAll, { type: 0, keyWord: '番茄', size: 20, start: 0 }),
  sample(searchKind, { type: 7, keyWord: '番茄多少钱一斤', size: 20, start: 20 }),
]
