import { PhoneFailure } from './failure'
import { recordVoice } from './recorder'

/** The browser's recognition service, as far as we use it; TypeScript doesn't know it yet. */
interface Recognition extends EventTarget {
  lang: string
  continuous: boolean
  interimResults: boolean
  start: () => void
  stop: () => void
  abort: () => void
}
type Results = Event & { results: ArrayLike<ArrayLike<{ transcript: string }>> }

export interface Hearing {
  /** The user has said everything. */
  finish: () => void
  /** Stops listening and drops what was heard. */
  abort: () => void
  /** What the user said, with a full stop; '' if that was nothing. Fails where the phone can't hear, and says why. */
  text: Promise<string>
}

/** Writes down what was said in a recording; '' if that was nothing. */
type Recogniser = (recording: File) => Promise<string>

let findRecogniser: () => Recogniser | undefined = () => undefined

/** An app may know a service that understands its users better than their browsers do, if any does. */
export const registerRecogniser = (find: typeof findRecogniser) => (findRecogniser = find)

const failures: Record<string, string> = {
  'not-allowed': '没有麦克风权限，请在手机设置中允许',
  'audio-capture': '没有可用的麦克风',
}
const outOfOrder = '语音识别暂时无法使用，请输入文字'

/** Some browsers have the service and never answer. */
const patience = 4000

/** Listens until the user is finished; without `isHeld`, until they fall silent. `onHeard` learns what they said so far. */
export function listen(onHeard: (text: string) => void, { isHeld = false } = {}): Hearing {
  const recognise = findRecogniser()
  if (recognise) return listenFor(recognise)
  const browser = window as unknown as Record<string, (new () => Recognition) | undefined>
  const Service = browser.SpeechRecognition ?? browser.webkitSpeechRecognition
  if (!Service) return deaf('这个浏览器不支持语音识别，请输入文字')

  const recognition = new Service()
  Object.assign(recognition, { lang: 'zh-CN', continuous: isHeld, interimResults: true })
  let said = ''
  let giveUp: (reason: PhoneFailure) => void
  const text = new Promise<string>((resolve, reject) => {
    giveUp = reject
    recognition.addEventListener('result', (event) => {
      said = Array.from((event as Results).results, (result) => result[0]!.transcript).join('')
      onHeard(said)
    })
    recognition.addEventListener('error', (event) => {
      const { error } = event as Event & { error: string }
      if (error !== 'no-speech' && error !== 'aborted') reject(new PhoneFailure(failures[error] ?? outOfOrder))
    })
    recognition.addEventListener('end', () => resolve(said && asSentence(said)))
  })
  recognition.start()
  return {
    text,
    finish() {
      recognition.stop()
      setTimeout(() => giveUp(new PhoneFailure(outOfOrder)), patience)
    },
    abort: () => recognition.abort(),
  }
}

/** The assistant and the search expect a full stop at the end. */
export const asSentence = (text: string) => `${text.replace(/[。.]$/, '')}。`

function listenFor(recognise: Recogniser): Hearing {
  const { stop, file } = recordVoice()
  let isDropped = false
  return {
    text: file.then((recording) => (isDropped ? '' : recognise(recording))),
    finish: stop,
    abort() {
      isDropped = true
      stop()
    },
  }
}

const deaf = (reason: string): Hearing => ({
  text: Promise.reject(new PhoneFailure(reason)),
  finish() {},
  abort() {},
})
