/*
 * Checks, on a handful of crops and markets, which entry answers a question and whether that
 * answer leads to a page.
 */
import { expect, test } from 'vitest'
import { answerTo } from './matching'

const crop = (NAME: string | undefined, ishavaStand: number | string) => ({
  NAME,
  product_id: 7,
  ishavaStand,
  voice_text: `${NAME}怎么种`,
  voice_text_rich: '',
})
/**
 * The nameless entries come first on purpose: every text includes '', so without the check for a
 * name they would win over 黄瓜.
 */
const crops = [crop(undefined, 1), crop('', 1), crop('黄瓜', '1'), crop('瓜', 0)]
const markets = [
  { name: '', content: '', content_rich: '' },
  { name: '苹果', content: '苹果涨价', content_rich: '' },
]

test.each([
  ['苹果多少钱', '[苹果]的市场行情', 1],
  ['我想种黄瓜', '[黄瓜]的种植标准', 1],
  ['黄', '[黄瓜]的种植标准', 1],
  ['种瓜', '[瓜]的产品信息', 0],
  // Who asks for a price doesn't want to know how to grow it.
  ['黄瓜价格', undefined, 3],
  ['苹果', undefined, 3],
])('%s is answered with %s', (text, name, type) => {
  expect(answerTo(text, crops, markets)).toMatchObject({ shibieqian: text, type, ...(name && { name }) })
})
