import { cropsNamedIn } from '../../../src/features/standards/cropNames'
import type { SearchKind } from '../../../src/features/search/operations'

/** What somebody looks for, in a word or in a whole sentence. */
export interface Question {
  /** By their names in the catalogue; either would do, as with 青椒, which some call 辣椒 and others 甜椒. */
  crops: string[]
  /** The kind of content that answers it; 0 where any may. */
  topic: SearchKind | 0
  /** What else it speaks of. */
  words: string[]
}

/** How people say what kind of answer they want. The first that stands in a question counts. */
const topics: [SearchKind, RegExp][] = [
  [3, /供求|供应|求购|出售|在?哪里?(能|可以)?卖|卖给谁|谁要/],
  [1, /销售渠道|渠道商?|经销商|收购商|货源|售货|谁收/],
  [7, /价格|价钱|多少钱|什么价|几块钱?|报价/],
  [8, /市场行情|市场|行情/],
  [2, /种植技术|技术|农技|产量/],
  [9, /怎么办|问答|种的好/],
  [6, /种植标准|标准|(怎么|如何|怎样)种植?/],
  [5, /病虫害|病害|虫害|(怎么|如何|怎样)?防?治|用药|打?什么药/],
]

/** What tells nothing of what is looked for. */
const fillers = new Set(
  [
    '怎么 怎样 如何 为什么 为啥 什么 什么时候 哪里 哪个 哪些 多少 一斤 请问 我想 想 问 一下 知道 看看 有没有 能不能',
    '可以 需要 应该 要注意 注意 最近 现在 今天 作物 植物 生病 问题 没有 东西 办法 管理 货物 售货 最高 怎么回事 回事 事 上有 我 我家 你 的 地 得 了 着 过 吗 呢 啊 吧',
    '是 有 在 里 上 下 中 和 与 跟 及 要 会 能 也 都 就 最 很 太 好 大 高 多 怎 办 种',
  ]
    .join(' ')
    .split(' '),
)

export function readQuestion(text: string, catalogue: string[]): Question {
  const { crops, rest } = cropsNamedIn(text, catalogue)
  const [topic, phrase] = topics.find(([, phrase]) => phrase.test(rest)) ?? [0, /$/]
  const words = wordsIn(rest.replace(phrase, ' '))
  // Whoever types nothing but a "%" looks for that.
  const isSaid = crops.length || topic || words.length
  return { crops, topic, words: isSaid ? words : [text.trim()].filter(Boolean) }
}

const segmenter = new Intl.Segmenter('zh', { granularity: 'word' })

/** Names that no dictionary has, such as 灰霉病, arrive in single characters, which belong together. */
function wordsIn(text: string): string[] {
  const words = ['']
  for (const { segment, isWordLike } of segmenter.segment(text)) {
    const last = words.at(-1)!
    if (!isWordLike || fillers.has(segment)) words.push('')
    else if (segment.length === 1 || last.length <= 1) words.push(words.pop() + segment)
    else words.push(segment)
  }
  return words.filter(Boolean)
}
