import type { QueryValues } from '@/runtime/pages/link'
import type { Link } from '@/runtime/pages/route'
import type { CropVoiceEntry, MarketVoiceEntry } from '../operations'

export interface VoiceAnswerItem {
  /** What the user asked. */
  shibieqian: string
  /** 1 leads to a page, 0 only tells, and 3 says that nothing was found. */
  type: 0 | 1 | 3
  name?: string
  /** HTML, but for type 3. */
  shibiehou_rich: string
  /** What is said aloud. */
  shibiehou: string
  jumpUrl?: [Link, QueryValues]
}

const marketWords = /市场|行情|价格|多少钱/
const nothingFound = '对不起，小岚还年轻，没有找到相关内容'

/** Finds the answer on the phone: the first entry whose name stands in the question, or the other way round. */
export function answerTo(text: string, stards: CropVoiceEntry[], markets: MarketVoiceEntry[]): VoiceAnswerItem {
  const isNamed = (name?: string) => Boolean(name) && (text.includes(name!) || name!.includes(text))
  const nothing: VoiceAnswerItem = { shibieqian: text, type: 3, shibiehou_rich: nothingFound, shibiehou: nothingFound }

  if (marketWords.test(text)) {
    const market = markets.find(({ name }) => isNamed(name))
    if (!market) return nothing
    return {
      shibieqian: text,
      type: 1,
      name: `[${market.name}]的市场行情`,
      shibiehou_rich: market.content_rich,
      shibiehou: market.content,
      jumpUrl: ['/pages/market/marketDetail/marketDetail', { type2name: market.name }],
    }
  }

  const crop = stards.find(({ NAME }) => isNamed(NAME))
  if (!crop) return nothing
  const said = { shibieqian: text, shibiehou_rich: crop.voice_text_rich, shibiehou: crop.voice_text }
  return Number(crop.ishavaStand) === 1
    ? {
        ...said,
        type: 1,
        name: `[${crop.NAME}]的种植标准`,
        jumpUrl: ['/pages/Guidepage/searchProduct/searchProduct', { pid: crop.product_id }],
      }
    : { ...said, type: 0, name: `[${crop.NAME}]的产品信息` }
}
