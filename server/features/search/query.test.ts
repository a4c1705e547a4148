import { expect, test } from 'vitest'
import type { Search } from '../../search'
import { crops } from '../../pictures/crops'
import { ailments } from '../knowledge/ailments'
import { findAilments } from '../knowledge/find'
import { demoMarkets } from '../market/demoMarkets'
import { readQuery } from './query'

const markets = demoMarkets.map(({ name }) => name)
const read = (text: string) => readQuery(text, { crops: Object.keys(crops), markets })
const find = (text: string) => findAilments({ query: read(text), most: 20, after: 0 } as Search)

const wordings = [
  'X打什么药',
  '得了X咋办',
  'X怎么治',
  'X用啥药好使',
  '请问X怎么防治？',
  'X',
  '我家的X咋整',
  'X喷点什么管用',
]

test('whatever a crop suffers from comes first, however somebody asks for it', () => {
  const missed = ailments.flatMap(({ crop, name }, place) => {
    const plainName = name.split(/[（）]/)[0]!
    const question = wordings[place % wordings.length]!.replace(
      'X',
      plainName.includes(crop) ? plainName : crop + plainName,
    )
    const [first] = find(question)
    return first?.plant_name === crop && first.name.includes(plainName) && read(question).topic === 5
      ? []
      : [`${question}: ${first?.plant_name}${first?.name}`]
  })
  expect(missed).toEqual([])
})

test.each([
  ['番茄白粉虱怎么治', '番茄', '烟粉虱'],
  ['草莓红蜘蛛', '草莓', '二斑叶螨'],
  ['地瓜黑斑病', '红薯', '黑斑病'],
  ['玉米钻心虫打啥', '玉米', '玉米螟'],
  ['黄瓜角斑病', '黄瓜', '细菌性角斑病'],
  ['番茄黑屁股', '番茄', '缺钙（脐腐病）'],
  // Apples aren't known to have it, but other fruit trees are.
  ['苹果树红蜘蛛怎么防', '柑橘', '红蜘蛛'],
  ['黄瓜叶子上有白粉', '黄瓜', '白粉病'],
  ['番茄叶片上有轮纹是什么病', '番茄', '早疫病'],
  ['黄瓜顶上全是花怎么办', '黄瓜', '花打顶'],
  ['玉米叶子被虫咬得全是窟窿', '玉米', '玉米螟'],
])('%s is about %s%s', (question, crop, name) => {
  expect(find(question)[0]).toMatchObject({ plant_name: crop, name })
})

test.each([
  ['番茄行情', 7],
  ['今天黄瓜啥价', 7],
  ['寿光蔬菜批发市场番茄', 7],
  ['寿光蔬菜批发市场在哪', 8],
  ['草莓啥时候栽', 6],
  ['谁收辣椒', 1],
  ['哪里卖农药', 1],
  ['苹果卖给谁', 3],
  ['葡萄怎么修剪', 2],
  ['嘧菌酯治什么病', 5],
  ['番茄', 0],
])('%s is answered by the kind %i', (question, topic) => {
  expect(read(question).topic).toBe(topic)
})

test('a name within another doesn’t count', () => {
  for (const text of ['核桃', '枣庄', '杏鲍菇']) expect(read(text)).toMatchObject({ crops: [], words: [text] })
  expect(read('樱桃')).toMatchObject({ crops: ['樱桃'] })
})
