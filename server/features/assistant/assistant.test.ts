/*
 * Asks the assistant through the same client call as the app and compares its replies with the
 * demo data and the crop library. Questions are put with a chosen topic or with 0, which leaves it
 * to the servers to recognise one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { connect } from '../../../tests/harness/servers'
import { library } from '../knowledge/library'
import { searchForAssistant } from '@/features/assistant/operations'
import { topics } from '@/features/assistant/topics'
import type { SearchKind } from '@/features/search/operations'
import { fetchResult } from '@/shell/ask'

beforeEach(() => void vi.stubGlobal('fetch', connect()))

const answerTo = (keyWord: string, type: SearchKind | 0 = 0) =>
  fetchResult(searchForAssistant, { type, keyWord, size: 20, start: 0 })

test.each(topics)('the examples of how to ask about $name are answered', async ({ type, askInfo1, askInfo2 }) => {
  for (const question of [askInfo1, askInfo2]) {
    // Questions put to the neighbours, kind 9, are answered in the form of type 4.
    expect(await answerTo(question, type), question).toMatchObject({ type: type === 9 ? 4 : type })
    // Without a chosen topic the words alone have to lead to one; type 0 would be the mixed
    // answer.
    expect(await answerTo(question), question).not.toMatchObject({ type: 0 })
  }
})

test('the assistant says what something costs, what there is, and that there is nothing', async () => {
  expect(await answerTo('西红柿多少钱')).toMatchObject({
    type: 7,
    allCount7: 32,
    yuyin7: expect.stringMatching(/^番茄现在一斤[\d.]+到[\d.]+元，.+市场最高，每千克[\d.]+元。$/),
  })
  const all = await answerTo('番茄')
  expect(all).toMatchObject({ type: 0, allCount6: 2, yuyin: expect.stringContaining('番茄') })
  const { diseases, pests } = library.番茄
  expect((all as { allCount5: number }).allCount5).toBeGreaterThanOrEqual(diseases.length + pests.length)
  // `toEqual` also demands that no lists come along, while `toMatchObject` below lets other fields
  // pass.
  expect(await answerTo('豇豆蓟马怎么防')).toEqual({ type: 0, yuyin: expect.stringContaining('别搬来用') })
  expect(await answerTo('水稻稻曲病')).toMatchObject({ type: 5, yuyin5: expect.stringContaining('别搬来用') })
  expect(await answerTo('火箭多少钱')).toEqual({ type: 0, yuyin: expect.stringContaining('没有找到') })
})
