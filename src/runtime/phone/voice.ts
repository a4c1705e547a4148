/** Reads texts aloud with the phone's own Mandarin voice. Other voices in its list ask a service that many can't reach. */
const findVoice = () =>
  window.speechSynthesis?.getVoices().find(({ lang, localService }) => localService && /^zh[-_]CN/.test(lang))

// Some phones list their voices only a while after they were asked first.
findVoice()

/** False where the phone has no such voice. */
export function readAloud(text: string): boolean {
  const voice = findVoice()
  if (!voice) return false
  speechSynthesis.cancel()
  speechSynthesis.speak(Object.assign(utteranceOf(text), { voice, lang: voice.lang }))
  return true
}

// A WebView lacks it; but it has no voices either.
const utteranceOf = (text: string) => new window['SpeechSynthesisUtterance'](text)

// Speech without a tap is allowed after the first one in a tap. The voices may not be listed by then.
const wake = () => 'SpeechSynthesisUtterance' in window && speechSynthesis.speak(utteranceOf(''))
document.addEventListener('click', wake, { once: true, capture: true })

export const fallSilent = () => window.speechSynthesis?.cancel()
