import {
  clearSearchHistory,
  listHotSearchWords,
  loadSearchHistory,
  recordSearchTerm,
  searchAll,
} from '../../../src/features/search/operations'
import { sample } from '../../sample'

export const samples = [
  sample(recordSearchTerm, { business_tag: 'experts', content: '叶霉病' }),
  sample(loadSearchHistory, { tag: 'experts' }),
  sample(listHotSearchWords, { tag: 'tag_searchall' }),
  sample(clearSearchHistory, { tag: 'experts' }),
  sample(searchAll, { type: 0, keyWord: '番茄', size: 20, start: 0 }),
]
