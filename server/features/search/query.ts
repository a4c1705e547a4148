import { cropsNamedIn } from '../../../src/features/standards/cropNames'
import type { SearchKind } from '../../../src/features/search/operations'
import { wordsIn } from '../../wordsIn'

/** What somebody looks for, in a word or in a whole sentence. */
export interface SearchQuery {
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

export function readQuery(text: string, catalogue: string[]): SearchQuery {
  const { crops, rest } = cropsNamedIn(text, catalogue)
  const [topic, phrase] = topics.find(([, phrase]) => phrase.test(rest)) ?? [0, /$/]
  const words = wordsIn(rest.replace(phrase, ' '))
  // Whoever types nothing but a "%" looks for that.
  const isSaid = crops.length || topic || words.length
  return { crops, topic, words: isSaid ? words : [text.trim()].filter(Boolean) }
}
