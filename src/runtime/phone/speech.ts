import { openOverlay } from '../feedback/overlay'
import { asSentence } from './hearing'

/**
 * Lets the user speak or, wherever the phone can't hear them, type. Gives what they said, which ends with a full stop,
 * or nothing when they changed their mind. With `whyNot`, it has been tried already, and they can only type.
 */
export async function recognizeSpeech(whyNot?: string): Promise<string | undefined> {
  const said = await openOverlay(() => import('./SpeechSheet.vue'), { whyNot })
  return said && asSentence(said)
}
