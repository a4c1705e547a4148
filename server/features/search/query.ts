import type { SearchKind } from '../../../src/features/search/operations'
import { namesOf } from '../../../src/features/standards/cropNames'
import { findRegion } from '../../phone/regions'
import type { SearchQuery } from '../../search'
import { wordsIn } from '../../wordsIn'
import { ailments } from '../knowledge/ailments'
import { tellsSymptoms } from '../knowledge/symptoms'

/** What is done for plants, of which articles tell. */
const work =
  /施肥|追肥|底肥|基肥|冲肥|浇水|浇一?[次遍]|管理|整枝|打[杈叉顶]|修剪|剪枝|授粉|点花|蘸花|疏[花果]|留果|嫁接|保温|增温|通风|放风|消毒|闷棚|轮作|套种|套袋|催芽|越冬/

/** How people say what kind of answer they want. The first that stands in a question counts. */
const topics: [SearchKind, RegExp][] = [
  [3, /供求|供应|求购|出售|转让|(在?哪里?|哪儿)(能|可以)?卖(?!农?药|化?肥|种|农资|苗)|卖给谁|谁要|销路|卖不[出掉]/],
  [
    1,
    /渠道商?|经销商?|收购商?|货源|售货|谁收|哪里?收|上门收|来收|收\s*的|批发商|代理商?|农资店|(哪里?|哪儿)[^，。]{0,4}[买卖]得?到?|[想要]买点?/,
  ],
  [
    7,
    /价格|价钱|价位|单价|报价|多少钱|[怎咋]么?卖|[什啥]么?价|几[块毛元]|行情|[贵贱]不|便宜|涨[了价]|跌[了价]|[菜粮肉蛋果]价|价$/,
  ],
  [8, /市场|批发地/],
  [2, /种植技术|技术|农技|产量|高产/],
  [9, /问答|种的好/],
  [
    6,
    /种植标准|标准|(怎么|如何|怎样|咋)(才能)?(种|栽|育苗)植?|(几月|什么时候|什么时间|啥时候|啥时|多会儿?|何时)份?(能|可以)?(种|播|栽|定植|育苗)|种法/,
  ],
  [2, work],
  [5, /病虫害|病害|虫害|[防医]?治|用药|[打喷用撒]?[什啥]么?农?药|杀虫|除虫|[病虫]/],
]

/** How people ask, whatever they ask for. */
const asking =
  /([什啥]么?|多会儿?|几|何)(时候?|时间|月份?)|(怎么|怎样|如何|咋)(回事|办|弄|整|处理|防治?|治|打药|用药|预防|搞|解决|样)?|(是|得了?|有)?(什么|啥)(病|原因|情况|问题|毛病)?|(打|喷|用|使|撒|上|买|施)(什么|啥|哪种|点)+(农?药|肥)?|(最|比较)?(好使|管用|有效|见效|好用)|得了|[长生起招]了?(?=$|\s)|多少|一斤|能不能|可不可以|有没有|请问|求助|急|(?<=\s)[治防打喷用杀灭](?=$|\s)|特效药|防治|治疗|预防|症状/g

/** Nothing of the catalogue, though they hold the name of one of its crops. */
const otherThings =
  `核桃 杨桃 胡桃 银杏 杏鲍菇 枣庄 枣阳 枣强 桃源 桃江 茶陵 茶籽 葡萄糖 葡萄柚 荞麦 燕麦 大麦 麦芽 稻草 稻壳 花椒`.split(
    ' ',
  )

/** Too short to be looked for in texts, where they stand in other words. */
const shortNames = { 姜: '生姜', 蒜: '大蒜', 麦: '小麦', 稻: '水稻', 茶: '茶叶' }

const ailmentNames = new Set(ailments.flatMap(({ names }) => names.map((name) => name.toLowerCase())))
const medicineNames = new Set(
  ailments
    .flatMap(({ medicines }) => medicines.flatMap(({ ingredient }) => [ingredient, ...ingredient.split('·')]))
    .filter(({ length }) => length > 2),
)

/** What our data has a name for. */
export interface KnownNames {
  /** The catalogue's. */
  crops: string[]
  markets: string[]
}

/** Takes the known names out of a question first. What remains tells what the user wants to know of them. */
export function readQuery(text: string, known: KnownNames, home?: SearchQuery['place']): SearchQuery {
  const cropNames = cropsByName(known.crops)
  const said = apart(text.normalize('NFKC').toLowerCase().trim(), cropNames)
  const all = new Set([...cropNames.keys(), ...ailmentNames, ...medicineNames, ...known.markets, ...otherThings])
  let { names, rest } = takeNames(said, all)

  const cropsOf = (names: string[]) => [...new Set(names.flatMap((name) => cropNames.get(name) ?? []))]
  // A tomato may have black spots without having what is called 黑点病 in apples.
  const strange = names.filter((name) => ailmentNames.has(`${name}病`) && isStrangeTo(cropsOf(names), name))
  if (strange.length) ({ names, rest } = takeNames(said, all, strange))

  const crops = cropsOf(names)
  const named = {
    ailments: names.filter((name) => ailmentNames.has(name)),
    medicines: names.filter((name) => medicineNames.has(name)),
    markets: names.filter((name) => known.markets.includes(name)),
  }
  const others = names.filter((name) => otherThings.includes(name))
  const [asked, phrase] = topics.find(([, phrase]) => phrase.test(rest)) ?? [0, /$/]
  const plain = rest.replace(asking, ' ')
  const words = [...others, ...wordsIn(phrase === work ? plain : rest.replace(phrase, ' ').replace(asking, ' '))]
  const isSaid = names.length || asked || words.length
  return {
    crops,
    ...named,
    place: findRegion(said) ?? home,
    // "作物生病了" names nothing, so other farmers' questions are the answer.
    topic: isSaid && !names.length && !words.length && asked === 5 ? 9 : topicOf(asked, crops, named, plain),
    // A text without any word, such as "%", is searched as it is.
    words: isSaid ? words : [said].filter(Boolean),
    rest: plain,
  }
}

/** Names decide which kind of content answers, before the wording of the question does. */
function topicOf(
  asked: SearchKind | 0,
  crops: string[],
  { ailments: sick, medicines, markets }: Pick<SearchQuery, 'ailments' | 'medicines' | 'markets'>,
  rest: string,
): SearchKind | 0 {
  if (sick.length) return 5
  if (medicines.length) return asked === 1 ? 1 : 5
  if (markets.length) return crops.length || asked === 7 ? 7 : 8
  if (asked) return asked
  const ofCrops = ailments.filter(({ crop }) => crops.includes(crop))
  return tellsSymptoms(rest, crops.length ? ofCrops : ailments) ? 5 : 0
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

const isStrangeTo = (crops: string[], ailment: string) =>
  crops.length > 0 && !ailments.some(({ crop, names }) => crops.includes(crop) && names.includes(ailment))
