/** Reads texts aloud with the phone's own Mandarin voice. Other voices in its list ask a service that many can't reach. */
const findVoice = () =>
  window.speechSynthesis?.getVoices().find(({ lang, localService }) => localService && /^zh[-_]CN/.test(lang))

// Some phones list their voices only a while after they were asked first.
findVoice()

/** False where the phone has no such voice. */
export function readAloud(text: string): boolean {
  const voice = findVoice()
  if (!voice) return false
  // A WebView lacks it; but it has no voices either.
  const utterance = new window['SpeechSynthesisUtterance'](text)
  Object.assign(utterance, { voice, lang: voice.lang })
  speechSynthesis.cancel()
  speechSynthesis.speak(utterance)
  return true
}

export const fallSilent = () => window.speechSynthesis?.cancel()
