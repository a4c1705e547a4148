/*
 * Checks the search from request to reply: which lists fill for a text, what stands first in them,
 * how pages go on and when nothing may be offered. Requests pass through a fetch that is replaced
 * before each test, and the shared find helper asks for all kinds at once with a page of 20. The
 * last two tests also depend on state they set up themselves, a signed-in farmer and a few
 * thousand posts.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { connect, db } from '../../../tests/harness/servers'
import { demoUser } from '../../demo'
import { posts } from '../experts/tables'
import { searchAll, searchKind, searchLists, type SearchKind, type SearchReply } from '@/features/search/operations'
import { fetchResult } from '@/shell/ask'

beforeEach(() => void vi.stubGlobal('fetch', connect()))

const find = async (keyWord: string) =>
  (await fetchResult(searchAll, { type: 0, keyWord, size: 20, start: 0 })) ?? ({} as SearchReply)
async function found(keyWord: string) {
  const reply = await find(keyWord)
  // Gives the names of the lists that hold something, so a search without any hit comes out as an
  // empty array.
  return Object.values(searchLists).filter((list) => reply[list].length)
}

test('a search looks through every kind of content for what somebody typed', async () => {
  expect(await found('西红柿')).toHaveLength(9)
  const tomatoes = await find('番茄')
  expect(tomatoes.insectpestsresult.filter(({ kind }) => kind === 'disease')).toHaveLength(12)
  expect(tomatoes.insectpestsresult.map(({ name }) => name)).toContain('烟粉虱')
  // 番茄 has 32 prices, more than the 20 of a page, so kind 7 must be marked as going on.
  expect(tomatoes.more).toContain(7)
  expect(tomatoes.stardandresult).toHaveLength(2)
  // Both names of the crop must give the same reply, down to the order of the rows.
  expect(tomatoes).toEqual(await find('西红柿'))
  // In an SQL pattern _ and % match anything and a backslash escapes, so typed text must be
  // matched literally. 火箭 is an ordinary word that no content holds.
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
  // Starting beyond the 32 rows gives an empty page, not an error.
  expect(prices.map(({ length }) => length)).toEqual([20, 12, 0])
  // No text says all of this, so it is the crop that counts, on every page.
  expect(await page(7, 40, '番茄早上能不能喷药')).toEqual([])
})

test('what was asked for leads, and nothing is added to it', async () => {
  expect(await find('番茄晚疫病打什么药')).toMatchObject({ first: 5, marketPriceresult: [] })
  // The name holds 枣, yet it is a place, so no articles on the fruit may appear.
  expect(await find('枣庄')).toMatchObject({ first: 1, technologyresult: [] })
  // The medicine's own entry leads, followed by an ailment whose remedy contains it.
  const [medicine, remedy] = (await find('嘧菌酯治什么病')).insectpestsresult
  expect(medicine).toMatchObject({ name: '嘧菌酯', plant_name: '农药' })
  expect(remedy!.symptom).toContain('用药：250克/升嘧菌酯悬浮剂')
})

test('neither a slip in its name nor a crop without articles leads to a medicine for something else', async () => {
  // Both differ from the real name in the last character only.
  for (const slip of ['氯虫苯甲酰铵', '氯虫苯甲酰安']) {
    expect((await find(slip)).insectpestsresult[0], slip).toMatchObject({ name: '氯虫苯甲酰胺' })
  }
  // These crops are named but not covered by the library, so articles on the same trouble in other
  // crops are held back and the note warns against borrowing their remedies.
  for (const question of ['豇豆蓟马怎么防', '棉花枯萎病']) {
    expect(await find(question), question).toMatchObject({
      technologyresult: [],
      note: expect.stringContaining('别搬来用'),
    })
  }
  // 倒春寒 is also an ailment's name, but without a crop it has to be read as weather and lead to the
  // article.
  const [article] = (await find('果树开花遇到倒春寒怎么办')).technologyresult
  expect(article!.title).toContain('果树开花')
})

test('prices begin with the market or place that was named, or else near the farmer who asks', async () => {
  const firstMarket = async (question: string) => (await find(question)).marketPriceresult[0]!.market
  expect(await firstMarket('寿光蔬菜批发市场番茄多少钱')).toBe('寿光蔬菜批发市场')
  expect(await firstMarket('济南的番茄啥价')).toBe('济南农产品批发市场')
  expect(await firstMarket('番茄多少钱')).not.toBe('寿光蔬菜批发市场')
  // Signing in must come after the line above: the same question is asked before and after, so
  // only the farmer's home can explain the new first market.
  await askAsDemoFarmer()
  expect(await firstMarket('番茄多少钱')).toBe('寿光蔬菜批发市场')
})

test('a common word and a rare one are found among many posts, the newest first and page by page', async () => {
  const start = Date.now()
  // Age is both the index and the seconds since posting, so the array already runs from newest to
  // oldest. Of the 300 multiples of ten, 2990 becomes the one 香椿 post, which leaves 299 on 黄瓜.
  const many = Array.from({ length: 3000 }, (_, age) => ({
    kind: 1 as const,
    authorId: demoUser.id,
    text: age % 10 ? '天晴了' : age === 2990 ? '香椿发芽' : `黄瓜开园 ${age}`,
    createdAt: new Date(start - age * 1000),
  }))
  await db.insert(posts).values(many)
  const textsOf = async (keyWord: string, start: number) =>
    ((await fetchResult(searchKind, { type: 4, keyWord, size: 20, start })) as SearchReply['quanresult']).map(
      ({ remarks }) => remarks,
    )
  const cucumbers = many.filter(({ text }) => text.includes('黄瓜')).map(({ text }) => text)
  expect(await textsOf('黄瓜', 0)).toEqual(cucumbers.slice(0, 20))
  // Rows 260 to 279 of the 299 still make a full page, far from the start.
  expect(await textsOf('黄瓜', 260)).toEqual(cucumbers.slice(260, 280))
  expect(await textsOf('香椿', 0)).toEqual(['香椿发芽'])
})
