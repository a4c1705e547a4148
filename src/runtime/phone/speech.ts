import { openOverlay } from '../feedback/overlay'
import { PhoneFailure } from './failure'

/** Listens to the user; gives what they said, which ends with a full stop, or nothing when they changed their mind. */
export async function recognizeSpeech(): Promise<string | undefined> {
  const heard = await openOverlay(() => import('./SpeechSheet.vue'), {})
  if (heard?.failure) throw new PhoneFailure(heard.failure)
  return heard?.text && `${heard.text.replace(/[。.]$/, '')}。`
}
