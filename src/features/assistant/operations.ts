import type { SearchKind, SearchResults } from '@/features/search/operations'
import { bareOperation, openOperation } from '@/shell/operation'
import { bases } from '@/shell/settings'

/** A sentence of the assistant for each kind of content that it found, and how many there are. */
type Sentences = { [Kind in SearchKind as `yuyin${Kind}`]?: string }
type Counts = { [Kind in SearchKind as `allCount${Kind}`]?: number }

export interface AssistantReply extends Partial<SearchResults>, Sentences, Counts {
  /** The kind of content that answers the question; 0 where several do, or none. 4 brings questions and answers. */
  type: SearchKind | 0
  /** The sentence for types 0 and 4. */
  yuyin: string
  /** The questions and answers of type 4. */
  result?: SearchResults['ansandreplyresult']
}

/** Answers a question as people ask it. `type` is the kind of content that the user has chosen before, if any. */
export const searchForAssistant = openOperation<
  { type: SearchKind | 0; keyWord: string; size: number; start: number },
  AssistantReply
>({ server: 'app', path: '/search/api', key: '2008' })

/**
 * Tells whether the servers know a speech service: without one, `access_token` is ''. What lets them ask that service
 * stays with them.
 */
export const fetchSpeechToken = bareOperation<{ grant_type: 'client_credentials' }, { access_token: string }>({
  server: 'speech',
  path: '/oauth/2.0/token',
  untimed: true,
})

/** Answers with the text `tex` as a sound. */
export const textToSpeech = `${bases.speech}/text2audio`
/** In characters; nobody listens for longer. */
export const longestSpoken = 300
