import { ref } from 'vue'
import type { MarketHome } from '@/features/market/operations'
import type { SearchKind } from '@/features/search/operations'
import { whileLoading } from '@/runtime/feedback/toast'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { $getUid } from '@/shell/user'
import { answerCard, hintsCard, unansweredCard, type DetailCard, type OverviewTile, type VoiceCard } from './cards'
import { searchForAssistant } from './operations'
import type { Speaker } from './speaker'
import type { Topic } from './topics'

/** What the user and the assistant have said to each other, the latest last. */
export function useConversation(firstCard: VoiceCard, speaker: Speaker) {
  const voiceList = ref<VoiceCard[]>([firstCard])
  /** The latest question. */
  const voiceStr = ref('')
  /** The topic that the user has chosen for the next question. */
  let type: SearchKind | 0 = 0

  const add = (card: VoiceCard) => voiceList.value.push(card)

  async function ask(question: string) {
    speaker.stop()
    voiceStr.value = question
    const fields = { type, keyWord: question, size: 20, start: 0 }
    const reply = await whileLoading('正在查询', () => orSayWhy(fetchResult(searchForAssistant, fields)))
    if (!reply) return void add(unansweredCard(question))
    type = 0
    const answer = answerCard(reply, question)
    if (!answer) return
    add(answer.card)
    if (answer.isSpoken) speaker.speak(answer.card.yuyin)
  }

  function chooseTopic(topic: Topic) {
    type = topic.type
    add(hintsCard(topic, topic.type === 7 ? followedPrices() : undefined))
    speaker.speak(topic.nextContent + topic.askInfo1 + topic.askInfo2)
  }

  function openTile({ deep1list }: OverviewTile) {
    add(deep1list)
    speaker.speak(deep1list.yuyin)
  }

  function showDetail(card: DetailCard) {
    add(card)
    speaker.speak(card.yuyin)
  }

  return { voiceList, voiceStr, add, ask, chooseTopic, openTile, showDetail }
}

/** As the phone keeps them since the user looked at the prices; nothing if they never did. */
function followedPrices() {
  const home = storage.get(`marketList_${$getUid()}`) as MarketHome | ''
  return home ? home.mySubscribe : undefined
}
