/*
 * Checks how a question is read and what the ailment search makes of it, calling both directly
 * without a server. readQuery takes the names and the topic out of a text, and findAilments ranks
 * entries by the result. Some cases are generated from the whole ailment list, others pin single
 * sentences to a crop, an ailment or a kind, and the rest make sure that no medicine or no entry
 * at all is offered where it would mislead.
 */
import { expect, test } from 'vitest'
import type { Search } from '../../search'
import { crops } from '../../pictures/crops'
import { ailments } from '../knowledge/ailments'
import { findAilments, noteOn } from '../knowledge/find'
import { pesticidesByName } from '../knowledge/pesticides'
import { demoMarkets } from '../market/demoMarkets'
import { readQuery } from './query'
import { correctNames } from './spelling'

const markets = demoMarkets.map(({ name }) => name)
const read = (text: string) => readQuery(text, { crops: Object.keys(crops), markets })
/**
 * The cast hides that only these three fields are filled. Should findAilments come to use another
 * field of Search, it would be undefined here.
 */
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
  // Failures are gathered, so one run shows all that a changed rule broke. The wordings take
  // turns: entry 9 gets the second of the eight. Names are cut at the bracket, so 红蜘蛛（叶螨） of 苹果 is
  // asked for as 苹果红蜘蛛.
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
  ['苹果树红蜘蛛怎么防', '苹果', '红蜘蛛（叶螨）'],
  ['西红柿叶背长黄毛', '番茄', '叶霉病'],
  ['黄瓜秧子中午打蔫晚上又好', '黄瓜', '枯萎病'],
  ['玉米棒子上长黑包', '玉米', '瘤黑粉病'],
  ['黄瓜叶子上有白粉', '黄瓜', '白粉病'],
  ['番茄叶片上有轮纹是什么病', '番茄', '早疫病'],
  ['梨树叶子上有黄点背面长胡子', '梨', '锈病'],
  ['桃子里面有虫 外面看不出来', '桃', '梨小食心虫'],
  ['番茄地里有土蚕把苗咬断了', '番茄', '地老虎'],
  ['红蜘蛛打不死怎么办', '苹果', '红蜘蛛（叶螨）'],
  ['豇豆上不能用哪些农药', '农药', '禁用农药'],
  ['黄瓜顶上全是花怎么办', '黄瓜', '花打顶'],
  ['白菜叶子被青虫咬得全是窟窿', '大白菜', '菜青虫'],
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
  ['苹果卖给谁', 1],
  ['黄瓜种子上哪买', 1],
  ['黄瓜几天浇一回水', 6],
  ['玉米一亩上多少化肥', 6],
  ['大姜种植技术', 6],
  ['辣椒多钱一斤', 7],
  ['新发地', 8],
  ['找个专家看看', 9],
  ['叶子发黄咋回事', 9],
  ['葡萄怎么修剪', 2],
  ['苹果树怎么拉枝', 2],
  ['水稻晒田晒到什么程度', 6],
  ['嘧菌酯治什么病', 5],
  ['番茄', 0],
])('%s is answered by the kind %i', (question, topic) => {
  // A market named with a crop gives 7, and one without a crop or a question of price gives 8. A
  // bare crop gives 0, as any kind may answer it.
  expect(read(question).topic).toBe(topic)
})

test('no crop is answered with the medicines of another', () => {
  for (const question of ['韭菜炭疽病用什么药', '茄子枯萎病', '玉米二化螟', '大葱红蜘蛛咋治']) {
    const found = find(question)
    // Entries carry the catalogue's name for a crop, which may differ from the word in the
    // question, so it is taken from the reader.
    const [crop] = read(question).crops
    // On an empty list the loop below would check nothing and pass.
    expect(found.length, question).toBeGreaterThan(0)
    for (const { plant_name, symptom } of found) {
      expect(plant_name, question).toBe(crop)
      expect(symptom, question).not.toContain('用药：')
    }
  }
  expect(find('豇豆锈病用什么药')).toEqual([])
  expect(find('吡虫啉能打葡萄吗').filter(({ kind }) => kind !== 'medicine')).toEqual([])
})

test('no medicine stands with what is only likely', () => {
  for (const question of ['番茄打什么药', '辣椒死棵打啥药', '玉米叶子上一道一道的花纹', '根上长小疙瘩是啥']) {
    const found = find(question)
    // Several candidates are wanted, since these questions name no ailment for certain.
    expect(found.length, question).toBeGreaterThan(1)
    expect(
      found.filter(({ symptom }) => symptom.includes('用药：')),
      question,
    ).toEqual([])
  }
})

test('a name that was mistyped by its sound is known where it is the only one near', () => {
  const names = new Set(['吡虫啉', '草地贪夜蛾', '霜霉病', '灰霉病'])
  expect(correctNames('比虫啉', names)).toBe('吡虫啉')
  expect(correctNames('草地贪夜娥怎么治', names)).toBe('草地贪夜蛾怎么治')
  // 啶虫脒 is too far from 吡虫啉, 白霉病 is one character away from two names, and 霜霉病 is right already.
  // All must come back unchanged.
  for (const other of ['啶虫脒', '白霉病', '霜霉病', 'abc%']) expect(correctNames(other, names)).toBe(other)
  expect(correctNames('伍唑醇', new Set(['戊唑醇', '己唑醇']))).toBe('伍唑醇')
})

test.each(['氟吡菌酰胺', '稻曲病啥时候打药', '豇豆蓟马怎么防'])(
  '%s isn’t known, and nothing else is offered for it',
  (question) => {
    expect(find(question)).toEqual([])
    // An empty result alone would leave the farmer guessing, so the note has to say that nothing
    // is known.
    expect(noteOn(read(question))).toMatch(/没查到|还没有/)
  },
)

test('every pesticide is known by each of its names', () => {
  // This also fails where a longer name or a crop's name takes away part of a pesticide's name
  // before it is looked up.
  const missed = [...pesticidesByName].filter(([name, ingredient]) => !read(name).medicines.includes(ingredient))
  expect(missed).toEqual([])
})

test('a name within another doesn’t count', () => {
  // These hold 桃, 枣 and 杏. The longer name is taken out first, so no crop is left to find and the
  // whole text becomes the word to search for.
  for (const text of ['核桃', '枣庄', '杏鲍菇']) expect(read(text)).toMatchObject({ crops: [], words: [text] })
  expect(read('樱桃')).toMatchObject({ crops: ['樱桃'] })
})
