import {
  fetchSpeechToken,
  listAssistantMarkets,
  listCropVoiceTexts,
  loadCropStandardSummary,
  searchForAssistant,
} from '../../../src/features/assistant/operations'
import { sample } from '../../sample'

export const samples = [
  sample(fetchSpeechToken, { grant_type: 'client_credentials' }),
  sample(searchForAssistant, { type: 0, keyWord: '番茄多少钱', size: 20, start: 0 }),
  sample(listCropVoiceTexts, {}),
  sample(listAssistantMarkets, {}),
  sample(loadCropStandardSummary, { pid: '101' }),
]
