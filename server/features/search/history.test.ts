/*
 * Checks the search history by asking its operations as the demo farmer: terms are recorded, read
 * back by tag or as a whole, renewed and cleared. The requests have to run one after the other,
 * because what is expected depends on which search came last.
 */
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import {
  clearSearchHistory,
  loadSearchHistory,
  loadWholeSearchHistory,
  recordSearchTerm,
  touchSearchHistoryEntry,
} from '@/features/search/operations'
import { ask, fetchResult } from '@/shell/ask'

test('each tag has a history of its own, the latest search first', async () => {
  await askAsDemoFarmer()
  const record = (business_tag: string, content: string) => ask(recordSearchTerm, { business_tag, content })
  const load = async (tag: string) => (await ask(loadSearchHistory, { tag })).data.result

  // The second 番茄 renews the first one's time instead of adding a row, so two entries remain, with
  // 番茄 before 黄瓜.
  for (const term of ['番茄', '黄瓜', '番茄']) await record('tag_searchall', term)
  await record('tag_searchall_market', '寿光')
  expect(await load('tag_searchall')).toEqual([{ content: '番茄' }, { content: '黄瓜' }])

  await ask(clearSearchHistory, { tag: 'tag_searchall' })
  expect(await load('tag_searchall')).toBe('')
  expect(await load('tag_searchall_market')).toEqual([{ content: '寿光' }])
})

test('without a tag comes the whole history, of which any entry can be put in front', async () => {
  await askAsDemoFarmer()
  const load = async () => (await fetchResult(loadWholeSearchHistory))!.user_query_history.userList
  const textsNow = async () => (await load()).map(({ content }) => content)

  for (const [business_tag, content] of [
    ['tag_seed_add', '普罗旺斯'],
    ['tag_searchall_market', '寿光'],
  ] as const) {
    await ask(recordSearchTerm, { business_tag, content })
  }
  // Only the front is compared, so older entries behind it don't matter.
  expect((await textsNow()).slice(0, 2)).toEqual(['寿光', '普罗旺斯'])

  // The aid comes with the whole history only; a read by tag gives none.
  const { aid } = (await load()).find(({ content }) => content === '普罗旺斯')!
  await fetchResult(touchSearchHistoryEntry, { id: aid })
  expect((await textsNow()).slice(0, 2)).toEqual(['普罗旺斯', '寿光'])
})
