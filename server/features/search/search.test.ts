import { beforeEach, expect, test, vi } from 'vitest'
import { connect } from '../../../tests/harness/servers'
import { searchAll, searchKind, type SearchKind, type SearchResults } from '@/features/search/operations'
import { fetchResult } from '@/shell/ask'

beforeEach(() => void vi.stubGlobal('fetch', connect()))

const find = async (keyWord: string) =>
  (await fetchResult(searchAll, { type: 0, keyWord, size: 20, start: 0 })) ?? ({} as SearchResults)
const found = async (keyWord: string) =>
  Object.entries(await find(keyWord)).flatMap(([kind, rows]) => (rows.length ? [kind] : []))

test('a search looks through every kind of content for what somebody typed', async () => {
  expect(await found('西红柿')).toHaveLength(9)
  const tomatoes = await find('番茄')
  expect(tomatoes.insectpestsresult).toHaveLength(12)
  expect(tomatoes.stardandresult).toHaveLength(2)
  expect(tomatoes).toEqual(await find('西红柿'))
  for (const nowhere of ['_', '\\', "'", '%%', '火箭']) expect(await found(nowhere), nowhere).toEqual([])
})

test.each([
  ['番茄灰霉病怎么治', 'insectpestsresult', { plant_name: '番茄', name: '灰霉病' }],
  ['番茄叶片上有轮纹是什么病', 'insectpestsresult', { plant_name: '番茄', name: '早疫病' }],
  ['苹果多少钱一斤', 'marketPriceresult', { type2_name: '苹果' }],
  ['我想问一下西红柿怎么种', 'stardandresult', { name: '番茄，绿色，日光温室' }],
  ['连阴天管理', 'technologyresult', { product_name: '番茄' }],
  ['黄瓜顶上全是花怎么办', 'technologyresult', { title: expect.stringContaining('花打顶') }],
  ['灰霉病防治', 'technologyresult', { title: expect.stringContaining('灰霉病') }],
  ['桃的价格', 'marketPriceresult', { type2_name: '桃' }],
  ['寿光蔬菜批发市场', 'marketresult', { name: '寿光蔬菜批发市场' }],
] as const)('whoever asks %s finds it first among %s', async (sentence, kind, first) => {
  expect((await find(sentence))[kind][0]).toMatchObject(first)
})

test('a single kind goes on page by page, and ends', async () => {
  const page = async (type: SearchKind, start: number, keyWord = '番茄') =>
    (await fetchResult(searchKind, { type, keyWord, size: 20, start })) ?? []
  const prices = [await page(7, 0), await page(7, 20), await page(7, 40)]
  expect(prices.map(({ length }) => length)).toEqual([20, 12, 0])
  // No text says all of this, so it is the crop that counts, on every page.
  expect(await page(7, 40, '番茄早上能不能喷药')).toEqual([])
})

test('with what is no price, standard or guidance comes an article that fits', async () => {
  const { channelresult, technologyresult } = await find('枣庄')
  expect(channelresult).not.toEqual([])
  expect(technologyresult).toHaveLength(1)
})
