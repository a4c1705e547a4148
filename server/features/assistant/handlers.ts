/*
 * Answers what a farmer asks the assistant, in words and with lists of what was found. The
 * question is first understood as crops and perhaps a topic; a topic chosen in the request takes
 * precedence. If that topic yields rows, they alone are the answer, otherwise all kinds in
 * `answering` are searched and merged into one reply of type 0.
 */
import { fetchSpeechToken, searchForAssistant, type AssistantReply } from '../../../src/features/assistant/operations'
import { searchLists, type SearchKind } from '../../../src/features/search/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { noteOn } from '../knowledge/find'
import { find, understand } from '../search/find'
import { sentences } from './sentences'
import { recognitionAnswer } from './speech/recognition'
import { serviceToken } from './speech/service'
import { voiceTextHandlers } from './voiceTexts'

/** How many rows of a kind are counted and sent at most. */
const most = 100
/** Neighbours' chat answers nothing. */
const answering: SearchKind[] = [7, 1, 2, 8, 9, 5, 3, 6]

const nothingFound = '没有找到相关内容，换个说法试试，比如“番茄多少钱一斤”。'

export const handlers = [
  ...voiceTextHandlers,
  recognitionAnswer,

  handle(fetchSpeechToken, async () => ({ access_token: (await serviceToken()) ? 'kept by the servers' : '' })),

  handle(searchForAssistant, async ({ fields, user, db }): Promise<AssistantReply> => {
    const chosen = wholeNumber(fields.type)
    // Zero means that no topic was chosen, so it skips the check.
    if (chosen && !(chosen in searchLists)) throw new Refusal(0, '请求有误', 400)
    const understood = await understand(db, fields.keyWord, user)
    const { query } = understood
    const crop = query.crops.join('和')
    const size = Math.min(wholeNumber(fields.size), most)
    const page = { most, after: wholeNumber(fields.start) }
    const note = query.topic === 5 ? (noteOn(query) ?? '') : ''
    // The count covers all rows found, up to `most`, not just those sent: with 35 found and a size
    // of 20, the reply holds 20 rows and says 35.
    const tell = (kind: SearchKind, found: unknown[]) => ({
      [searchLists[kind]]: found.slice(0, size),
      [`allCount${kind}`]: found.length,
      [`yuyin${kind}`]: (kind === 5 ? note : '') + sentences[kind](found as never, crop),
    })

    const topic = (chosen || query.topic) as SearchKind | 0
    const answered = topic ? (await find(db, understood, [topic], page))[0]!.rows : []
    // Kind 9 is sent as type 4, with its rows under `result` instead of a list of its own.
    if (topic === 9 && answered.length) {
      return { type: 4, yuyin: sentences[9](answered as never, crop), result: answered.slice(0, size) as never }
    }
    if (topic && answered.length) return { type: topic, yuyin: '', ...tell(topic, answered) }

    const lists = await find(db, understood, answering, page)
    // `find` is relied on to return its lists in the order of `answering`. Empty ones are dropped,
    // as the sentences need at least one row.
    const found = answering.flatMap((kind, place) => {
      const { rows } = lists[place]!
      return rows.length ? [tell(kind, rows)] : []
    })
    const yuyin = found.length
      ? `${note}${crop ? `关于${crop}，` : ''}小岚找到了这些，点一下就能看。`
      : note || nothingFound
    // The keys carry the kind or its list name, so the parts don't overwrite each other.
    return Object.assign({ type: 0 as const, yuyin }, ...found) as AssistantReply
  }),
]
