import type { QuoteSubscription } from '@/features/market/operations'
import { isPriced, type Found } from '@/features/search/kinds'
import { searchLists, type SearchKind } from '@/features/search/operations'
import type { AssistantReply } from './operations'
import { topics, type Topic } from './topics'

/** What every piece of the conversation may have. */
interface Said {
  /** What the user said or tapped; '' where the assistant speaks by itself. */
  shibieqian: string
  /** What the assistant says aloud; it may hold markup. */
  yuyin?: string
}

/** Only a sentence. */
export interface PlainCard extends Said {
  type1: 99
  shibiehou_rich: string
  /** What got no answer. A tap asks it again. */
  question?: string
}

export interface TopicsCard extends Said {
  type1: 5
  shibiehou_rich?: string
  shibiehoulist: Topic[]
}

/** How to ask about a topic. For prices, 15 shows those that the user follows as well. */
export interface HintsCard extends Said {
  type1: 3 | 15
  type: SearchKind
  name: string
  shibiehou_rich: string
  shibiehou_rich_one: string
  shibiehou_rich_two: string
  mySubscribe?: QuoteSubscription[]
}

/** How much there is of each kind of content. */
export interface OverviewCard extends Said {
  type1: 6
  shibiehoulist: OverviewTile[]
}

export interface OverviewTile extends Pick<Topic, 'name' | 'img'> {
  count: number
  /** What a tap on it adds to the conversation. */
  deep1list: ResultCard
}

/** What was found of one kind. */
export interface ResultCard extends Said {
  type1: ResultType
  shibiehoulist: Found[]
  /** What was asked; "更多" searches it again. */
  question: string
}

/** One thing that was found. With `open`, there is a page about it. */
export interface DetailCard extends Said {
  type1: 0 | 1
  name: string
  /** HTML. */
  shibiehou_rich: string
  open?: () => unknown
}

export type VoiceCard = PlainCard | TopicsCard | HintsCard | OverviewCard | ResultCard | DetailCard

/** Which kind of content each card with results has, in the order of the overview. */
export const kindsOfResults = { 7: 7, 8: 1, 9: 2, 10: 8, 11: 9, 12: 5, 13: 3, 14: 6 } as const
export type ResultType = keyof typeof kindsOfResults
const resultTypes = Object.keys(kindsOfResults).map(Number) as ResultType[]

export const plainCard = (text: string): PlainCard => ({ type1: 99, shibieqian: '', yuyin: '', shibiehou_rich: text })

export const unansweredCard = (question: string): PlainCard => ({
  ...plainCard('没有收到回答，点一下再问一次'),
  shibieqian: `【语音】${question}`,
  question,
})

export const topicsCard = (text?: string): TopicsCard => ({
  type1: 5,
  shibieqian: '',
  yuyin: '',
  shibiehou_rich: text,
  shibiehoulist: topics,
})

export const hintsCard = (topic: Topic, mySubscribe?: QuoteSubscription[]): HintsCard => ({
  type: topic.type,
  type1: topic.type === 7 ? 15 : 3,
  name: topic.name,
  shibieqian: `【点击】${topic.name}`,
  shibiehou_rich: topic.nextContent,
  shibiehou_rich_one: topic.askInfo1,
  shibiehou_rich_two: topic.askInfo2,
  mySubscribe,
})

/** What the assistant answers to a question, and whether it says it aloud; nothing where it can't make sense of the reply. */
export function answerCard(reply: AssistantReply, question: string) {
  const shibieqian = `【语音】${question}`
  const type = Number(reply.type)
  if (type === 0) {
    const { yuyin } = reply
    return { card: { type1: 6, shibieqian, yuyin, shibiehoulist: tilesOf(reply, question) } as const, isSpoken: true }
  }
  if (type === 4) {
    const { yuyin, result = [] } = reply
    return { card: { type1: 11, shibieqian, yuyin, shibiehoulist: result, question } as const, isSpoken: false }
  }
  const type1 = resultTypes.find((one) => kindsOfResults[one] === type && type !== 9)
  return type1 && { card: resultCard(type1, reply, shibieqian, question), isSpoken: type === 1 || type === 7 }
}

const resultCard = (type1: ResultType, reply: AssistantReply, shibieqian: string, question: string): ResultCard => {
  const kind = kindsOfResults[type1]
  const found: Found[] = reply[searchLists[kind]] ?? []
  return { type1, shibieqian, yuyin: reply[`yuyin${kind}`], shibiehoulist: found.filter(isPriced), question }
}

const tilesOf = (reply: AssistantReply, question: string): OverviewTile[] =>
  resultTypes
    .filter((type1) => reply[searchLists[kindsOfResults[type1]]]?.length)
    .map((type1) => {
      const kind = kindsOfResults[type1]
      const { name, img } = topics.find(({ type }) => type === kind)!
      const deep1list = resultCard(type1, reply, `【点击】${question}${name}`, question)
      return { name, img, count: reply[`allCount${kind}`] ?? deep1list.shibiehoulist.length, deep1list }
    })
