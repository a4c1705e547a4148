/*
 * Pairs the assistant's operations with fields for one request each, which the test of all
 * operations sends as the farmer, a guest and a stranger.
 */
import {
  fetchSpeechToken,
  listAssistantMarkets,
  listCropVoiceTexts,
  loadCropStandardSummary,
  recognizeSpeech,
  searchForAssistant,
} from '../../../src/features/assistant/operations'
import { sample } from '../../sample'

export const samples = [
  sample(fetchSpeechToken, { grant_type: 'client_credentials' }),
  sample(searchForAssistant, { type: 0, keyWord: '番茄多少钱', size: 20, start: 0 }),
  // No speech service is connected here.
  sample(recognizeSpeech, { file: new File(['no sound'], 'voice.mp3') }, { code: 2, isAlike: true }),
  sample(listCropVoiceTexts, {}),
  sample(listAssistantMarkets, {}),
  sample(loadCropStandardSummary, { pid: '101' }),
]
