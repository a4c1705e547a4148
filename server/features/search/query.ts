import type { SearchKind } from '../../../src/features/search/operations'
import { namesOf } from '../../../src/features/standards/cropNames'
import { findRegion } from '../../phone/regions'
import type { SearchQuery } from '../../search'
import { wordsIn } from '../../wordsIn'
import { ailments } from '../knowledge/ailments'
import { pesticidesByName, unknownPesticidesIn } from '../knowledge/pesticides'
import { rankBySymptoms, signsIn } from '../knowledge/symptoms'

/** What shops sell to growers. */
const supplies = /化肥|肥料|复合肥|有机肥|农药|种子|种苗|苗子|农资|[地棚薄]膜|滴灌/
const where = '(哪里?|哪儿|啥地方|什么地方|附近|地方)'

/** What is done for plants, of which articles tell. */
const work =
  /整枝|打[杈叉顶]|修剪|剪枝|剪树|授粉|点花|蘸花|疏[花果]|留果|嫁接|保温|增温|通风|放风|消毒|闷棚|轮作|套种|套袋|催芽|越冬|清园|涂白|落蔓|拉枝|环[剥割]|摘心|抹芽|整形|管理/
/** What the standard of a crop tells, too. */
const growing =
  /种植|栽培|种法|咋种|标准|高产|技术|产量|育苗|播种|定植|密度|[株行]距|多少(棵|株|种子)|[施上追用撒冲底基].{0,4}肥|[施追上].{0,3}(尿素|复合肥)|肥.{0,4}(多少|咋|怎么)|浇.{0,6}水|水.{0,4}浇|几天.{0,3}浇|(温度|湿度)|[晒烤搁]田|中耕|培土|间苗|蹲苗|压蔓|(怎么|如何|怎样|咋)(样|才能|能)?(种|栽|育|养)|(几月|什么时候|什么时间|啥时候?|多会儿?|何时|几号|多咱)份?(能|可以)?(下|开始)?(种|播|栽|育|移栽|收[割获]?$)/
/** What weather has done, and the word that texts have for it. */
const weather: [RegExp, string][] = [
  [/雹/, '冰雹'],
  [/倒春寒|晚霜|开花.*霜|霜.*开花/, '晚霜'],
  [/(下|大|暴|让|被|叫|积|扫|化)雪|雪(灾|压|盖|天)/, '雪'],
  [/淹|涝|暴雨|大雨|发水|泡水|积水/, '暴雨'],
  [/台风|大风|刮风|风(刮|揭|掀)|刮[倒坏跑]/, '大风'],
  [/冻(?!水)|[下打早晚防降]霜|霜[冻打]|寒流|寒潮|降温/, '霜'],
]

/** How people say what kind of answer they want. The first that stands in a question counts. */
const topics: [SearchKind, RegExp][] = [
  [9, /专家|农技员|技术员|农艺师|请教|问答|种的好/],
  [
    1,
    new RegExp(
      `(买|进货|卖)[^，。]{0,4}(${supplies.source})|(${supplies.source})[^，。]{0,4}(${where}|上?门店?|商店|店)|农资|${where}[^，。]{0,4}买`,
    ),
  ],
  [3, /供求|供应|求购|出售|转让/],
  [
    1,
    /渠道商?|经销商?|收购商|货源|售货|谁(收|要|买)|哪里?收|上门收|来收|收\s*的|批发商|代理商?|卖给谁|销路|滞销|卖不[出掉动]|买家|买主|[想要]卖|(哪里?|哪儿)[^，。]{0,3}卖|[往上去]哪.?卖|[想要]买点?/,
  ],
  [
    7,
    /价格|价钱|价位|单价|报价|多少?钱|几个钱|[怎咋]么?卖|[什啥]么?价|几[块毛元]|行情|[贵贱]不|便宜|涨[了价]|跌[了价]|掉价|[菜粮肉蛋果]价|收购|批发价|价$/,
  ],
  [8, /市场|批发地|集市|大集/],
  [2, work],
  [6, growing],
  [5, /病虫害|病害|虫害|[防医]?治|用药|[打喷用撒]?[什啥]么?农?药|杀虫|除虫|[病虫]/],
]

/** How people ask, whatever they ask for. */
const asking =
  /([什啥]么?|多会儿?|几|何)(时候?|时间|月份?)|(怎么|怎样|如何|咋)(回事|办|弄|整|处理|防治?|治|打药|用药|预防|搞|解决|样)?|(是|得了?|有)?(什么|啥)(病|原因|情况|问题|毛病)?|(打|喷|用|使|撒|上|买|施)(什么|啥|哪种|点)+(农?药|肥)?|(最|比较)?(好使|管用|有效|见效|好用)|得了|[长生起招]了?(?=$|\s)|多少|一斤|[今明后]天|能不能|可不可以|有没有|请问|求助|急|(?<=\s)[治防打喷用杀灭](?=$|\s)|特效药|防治|治疗|预防|症状/g

/** Nothing of the catalogue, though they hold the name of one of its crops. */
const otherThings = `胡桃 枣庄 枣阳 枣强 桃源 桃江 茶陵 茶籽 葡萄糖 麦芽 稻草 稻壳 大蒜素`.split(' ')

/** Grown by many, though our library doesn't know them. What helps another crop may harm these. */
const unknownCrops =
  `豆角 豇豆 四季豆 芸豆 扁豆 菜豆 蚕豆 棉花 甘蓝 卷心菜 包菜 圆白菜 娃娃菜 油麦菜 小油菜 上海青 小白菜 香菜 茼蒿 空心菜 苋菜 芥菜
  莴笋 莴苣 核桃 山楂 石榴 山药 芋头 莲藕 芦笋 秋葵 佛手瓜 瓠瓜 烟叶 甘蔗 甜菜 荔枝 龙眼 枇杷 杨梅 花椒 银杏 木耳 金针菇 杏鲍菇 芝麻
  荞麦 燕麦 大麦 葡萄柚 杨桃 桑树 杨树`.split(/\s+/)

/** What 果树 stands for. */
const fruitTrees = '苹果 梨 桃 樱桃 杏 李子 枣 柿子 柑橘 葡萄 猕猴桃'.split(' ')

/** Too short to be looked for in texts, where they stand in other words. */
const shortNames = { 姜: '生姜', 蒜: '大蒜', 麦: '小麦', 稻: '水稻', 茶: '茶叶' }

const ailmentNames = new Set(ailments.flatMap(({ names }) => names.map((name) => name.toLowerCase())))

/** Named by growers, though our library doesn't know them. Another one's remedy would be wrong. */
const unknownAilments =
  `稻曲病 恶苗病 黄龙病 衰退病 天牛 大实蝇 小实蝇 实蝇 胞囊线虫病 胞囊线虫 包囊线虫病 包囊线虫 黄萎病 腐烂病 火疫病 枣疯病 小叶病 丛枝病
  黄化曲叶病毒病 粗缩病 全蚀病 黄矮病 粒线虫病 根肿病 黑胫病 环腐病 青枯病 疮痂病 吉丁虫 蚱蝉 透翅蛾 舞毒蛾 美国白蛾 稻水象甲 稻蓟马 稻苞虫
  三化螟 大螟 二化螟 吸浆虫 黏虫 粘虫 豆荚螟 豆秆黑潜蝇 造桥虫 绿盲蝽 茶翅蝽 褐飞虱 蜡蚧`
    .split(/\s+/)
    .filter((name) => !ailmentNames.has(name))

/** Ailments and pesticides by all their names. */
export const knownTroubles = new Set([...ailmentNames, ...pesticidesByName.keys()])

/** Places that stand for their market. */
const marketPlaces: [RegExp, string][] = [[/新发地/g, '北京市场']]

/** What our data has a name for. */
export interface KnownNames {
  /** The catalogue's. */
  crops: string[]
  markets: string[]
}

/** Takes the known names out of a question first. What remains tells what the user wants to know of them. */
export function readQuery(text: string, known: KnownNames, home?: SearchQuery['place']): SearchQuery {
  const cropNames = cropsByName(known.crops)
  const plainText = text
    .normalize('NFKC')
    .toLowerCase()
    .trim()
    .replace(/,(?!\d)/g, '，')
  const unknownMedicines = unknownPesticidesIn(plainText)
  const withoutThem = unknownMedicines.reduce((text, name) => text.replace(name, ' '), plainText)
  const said = apart(
    marketPlaces.reduce((text, [place, market]) => text.replace(place, market), withoutThem),
    cropNames,
  )
  const all = new Set(
    [cropNames.keys(), knownTroubles, unknownAilments, known.markets, otherThings, unknownCrops].flatMap((names) => [
      ...names,
    ]),
  )
  let { names, rest } = takeNames(said, all)

  const cropsOf = (names: string[]) => [...new Set(names.flatMap((name) => cropNames.get(name) ?? []))]
  // A tomato may have black spots without having what is called 黑点病 in apples, and split without an entry for it.
  // Late frost is known of tea by name, and strikes all that flowers.
  const strange = names.filter(
    (name) => mayBeSign(name) && (isStrangeTo(cropsOf(names), name) || (!cropsOf(names).length && /倒春寒/.test(name))),
  )
  if (strange.length) ({ names, rest } = takeNames(said, all, strange))

  const crops = cropsOf(names)
  const named = {
    crops,
    advised: crops.length || !said.includes('果树') ? crops : fruitTrees,
    unknownCrops: names.filter((name) => unknownCrops.includes(name)),
    ailments: names.filter((name) => ailmentNames.has(name) || unknownAilments.includes(name)),
    medicines: [...new Set(names.flatMap((name) => pesticidesByName.get(name) ?? []))],
    unknownMedicines,
    markets: names.filter((name) => known.markets.includes(name)),
  }
  const others = names.filter((name) => otherThings.includes(name) || unknownCrops.includes(name))
  const [asked, phrase] = topics.find(([, phrase]) => phrase.test(rest)) ?? [0, /$/]
  const plain = rest.replace(asking, ' ')
  const words = [...others, ...wordsIn(phrase === work ? plain : rest.replace(phrase, ' ').replace(asking, ' '))]
  const isSaid = names.length || asked || words.length || unknownMedicines.length
  const query: SearchQuery = {
    ...named,
    place: findRegion(said) ?? home,
    topic: asked,
    // A text without any word, such as "%", is searched as it is.
    words: isSaid ? words : [said].filter(Boolean),
    rest: plain,
  }
  return { ...query, ...readTopic(query, rest, phrase) }
}

/** Names decide which kind of content answers, before the wording of the question does. */
function readTopic(
  { topic: asked, crops, ailments: sick, medicines, unknownMedicines, markets, words, rest }: SearchQuery,
  said: string,
  phrase: RegExp,
): Partial<SearchQuery> {
  if (unknownMedicines.length) return { topic: 5, words: unknownMedicines }
  if (sick.length) return { topic: 5 }
  if (asked === 1) {
    const supply = supplyIn(said)
    if (supply || medicines.length) return { topic: 1, crops: [], medicines: [], words: [supply ?? '农药'] }
    return { topic: 1, words: crops.length && !/买/.test(said) ? ['收购'] : words }
  }
  if (medicines.length) return { topic: 5 }
  if (markets.length) return { topic: crops.length || asked === 7 ? 7 : 8 }
  if (asked === 7 || asked === 8 || asked === 3 || asked === 9) return { topic: asked }

  const [, harm] = weather.find(([wording]) => wording.test(said)) ?? []
  if (harm) return { topic: 2, crops: [], words: [harm] }
  const seen = signsIn(rest.replace(phrase === work || phrase === growing ? phrase : /$/, ' '))
  if (asked === 6 || asked === 2) {
    if (crops.length && seen.length) return { topic: 5 }
    const [task = ''] = said.match(work) ?? []
    if (!crops.length) return { topic: 2 }
    return { topic: asked, words: asked === 6 ? [] : task === '管理' ? words : [task] }
  }
  if (seen.length || (crops.length && !asked && /叶|根|茎|秆|果[子实]|花|穗|藤|枝/.test(rest))) {
    // Leaves turn yellow on any plant: that needs a look at it, and no guess.
    const isTelling = crops.length > 0 || (rankBySymptoms(rest, ailments)[0]?.fit ?? 0) > 12
    // In the north, 柿子 is a tomato as well.
    return { topic: isTelling ? 5 : 9, crops: crops.join() === '柿子' && !/树/.test(said) ? ['番茄', '柿子'] : crops }
  }
  // "作物生病了" names nothing, so other farmers' questions are the answer.
  return { topic: asked === 5 && !crops.length && !words.length ? 9 : asked }
}

/** What growers buy, in the word that shops have for it. */
function supplyIn(text: string) {
  const [supply] = text.match(supplies) ?? []
  if (!supply) return undefined
  return /肥/.test(supply) ? '肥料' : /膜/.test(supply) ? '地膜' : /苗/.test(supply) ? '种苗' : supply
}

/** The longest first, since others may be a part of them: 白粉虱 isn't 白粉病, and 樱桃 no 桃. */
function takeNames(text: string, known: Set<string>, except: string[] = []) {
  const names: string[] = []
  let rest = text
  const said = [...known].filter((name) => text.includes(name) && !except.includes(name))
  for (const name of said.sort((one, other) => other.length - one.length)) {
    if (!rest.includes(name)) continue
    names.push(name)
    rest = rest.replaceAll(name, ' ')
  }
  return { names, rest }
}

/** Puts a space between a crop and what it suffers from: 洋葱蓟马 is no 葱蓟马. */
function apart(text: string, cropNames: Map<string, string[]>) {
  for (const [cropName, crops] of cropNames) {
    if (!text.includes(cropName)) continue
    const own = ailments.filter(({ crop }) => crops.includes(crop)).flatMap(({ names }) => names)
    const ailment = own.find((name) => text.includes(cropName + name))
    if (ailment) return text.replace(cropName + ailment, `${cropName} ${ailment}`)
  }
  return text
}

function cropsByName(catalogue: string[]): Map<string, string[]> {
  const crops = new Map<string, string[]>()
  const add = (name: string, crop: string) => crops.set(name, [...(crops.get(name) ?? []), crop])
  for (const crop of catalogue) for (const name of namesOf(crop)) add(name, crop)
  for (const [name, crop] of Object.entries(shortNames)) add(name, crop)
  return crops
}

/** Whether a name may as well be what is seen on a plant: 裂果, unlike 锈病 or 蚜虫. */
const mayBeSign = (name: string) =>
  ailmentNames.has(`${name}病`) ||
  (ailmentNames.has(name) && !/病|[虫蚜螨蛆蛾虱蚧蝇蛛瘟疽螟蝉蝽蚊蜂甲]|蓟马|蛴螬|蝼蛄|蜗牛/.test(name))

const isStrangeTo = (crops: string[], ailment: string) =>
  crops.length > 0 && !ailments.some(({ crop, names }) => crops.includes(crop) && names.includes(ailment))
