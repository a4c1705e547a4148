import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { clearSearchHistory, loadSearchHistory, recordSearchTerm } from '@/features/search/operations'
import { ask } from '@/shell/ask'

test('each tag has a history of its own, the latest search first', async () => {
  await askAsDemoFarmer()
  const record = (business_tag: string, content: string) => ask(recordSearchTerm, { business_tag, content })
  const load = async (tag: string) => (await ask(loadSearchHistory, { tag })).data.result

  for (const term of ['番茄', '黄瓜', '番茄']) await record('tag_searchall', term)
  await record('tag_searchall_market', '寿光')
  expect(await load('tag_searchall')).toEqual([{ content: '番茄' }, { content: '黄瓜' }])

  await ask(clearSearchHistory, { tag: 'tag_searchall' })
  expect(await load('tag_searchall')).toBe('')
  expect(await load('tag_searchall_market')).toEqual([{ content: '寿光' }])
})
