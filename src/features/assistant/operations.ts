import type { SearchKind, SearchResults } from '@/features/search/operations'
import { bareOperation, openOperation, personalOperation } from '@/shell/operation'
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
/** In characters: the longest text that is read aloud. */
export const longestSpoken = 300

/** A crop, by one of its names, with what the assistant says of it. */
export interface CropVoiceEntry {
  NAME?: string
  product_id: number
  /** 1 where it has a planting standard. */
  ishavaStand?: number | string
  voice_text: string
  /** HTML. */
  voice_text_rich: string
}

export const listCropVoiceTexts = bareOperation<object, { productVoiceList: CropVoiceEntry[] }>({
  server: 'app',
  path: '/plant/api',
  key: 607,
})

/** What a product brings. */
export interface MarketVoiceEntry {
  name: string
  content: string
  /** HTML. */
  content_rich: string
}

export const listAssistantMarkets = openOperation<object, { voiceResult: MarketVoiceEntry[] }>({
  server: 'app',
  path: '/quot/api',
  key: 701,
})

export interface CropStandardSummary {
  productLife: { name: string; thumb: string; lifeList: { life_id: number | string; life_name: string }[] }
  /** Only the first counts. */
  standardList: { recoreList: StandardOperation[] }[]
}

export interface StandardOperation {
  product_life_id: number | string
  product_life: string
  opion: string
  start_day: number
  end_day: number
  ask: string
  /** A path on the image host. */
  thumb: string
}

export const loadCropStandardSummary = bareOperation<{ pid: string }, CropStandardSummary>({
  server: 'app',
  path: '/plant/api',
  key: 604,
})

/**
 * Code 0 says that nothing was to be understood; any other but 1 says in `msg` why speech can't be recognised. The servers take
 * no files from guests, who speak to their browser instead.
 */
export const recognizeSpeech = personalOperation<{ file: File }, string>({
  server: 'app',
  path: '/util/api',
  key: '100100',
  untimed: true,
  changes: 'upload',
})
