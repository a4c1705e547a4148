/*
 * Lists the subjects that the assistant offers, with sample questions for each. `chooseTopic` in
 * the conversation reads the questions aloud and sends the topic's `type` along with the next
 * search.
 */
import type { SearchKind } from '@/features/search/operations'
import { $imgAddress } from '@/shell/settings'

/** What the assistant knows about, with two questions that show how to ask for it. */
export interface Topic {
  id: number
  name: string
  type: SearchKind
  /** Its picture's address. */
  img: string
  nextContent: string
  askInfo1: string
  askInfo2: string
}

/**
 * The rest parameter is a pair, so a topic with one or three questions doesn't compile.
 */
const topic = (id: number, type: SearchKind, name: string, picture: string, ...questions: [string, string]): Topic => ({
  id,
  name,
  type,
  img: topicPicture(picture),
  nextContent: `关于${name}你可以这样问我 `,
  askInfo1: `${questions[0]} `,
  askInfo2: `${questions[1]} `,
})

export const topicPicture = (name: string) => `${$imgAddress}/nodataImg/icon_${name}.png`

/**
 * `id` and `type` are independent: the topic with id 2 searches kind 6.
 */
export const topics: Topic[] = [
  topic(1, 7, '价格', 'price', '苹果的价格', '苹果多少钱一斤'),
  topic(2, 6, '标准', 'standard', '苹果的种植标准', '苹果怎么种'),
  topic(3, 1, '渠道', 'channel', '苹果的销售渠道', '苹果的货源售货'),
  topic(4, 2, '农技', 'technique', '苹果的种植技术', '苹果怎么亩产量最高'),
  topic(5, 8, '市场', 'market', '苹果多少钱一斤', '苹果的市场行情'),
  topic(6, 5, '病害', 'disease', '苹果的病害', '作物根腐病怎么治'),
  topic(8, 3, '供求', 'supply', '苹果的货物供求', '苹果在哪里卖'),
  topic(9, 9, '问答', 'circle', '苹果怎么种的好', '作物生病了怎么办'),
]
