import { onScopeDispose } from 'vue'
import { onPageHide, onPageShow } from '@/runtime/pages/events'
import { download } from '@/runtime/phone/http'
import { createPlayer } from '@/runtime/phone/player'
import { systemInformation } from '@/runtime/phone/system'
import { fallSilent, readAloud } from '@/runtime/phone/voice'
import { longestSpoken, textToSpeech } from './operations'
import { $token, learnToken } from './speechToken'

export interface Speaker {
  /** Says this aloud, in place of what it is saying. */
  speak: (text?: string) => void
  stop: () => void
}

const player = createPlayer()
/** A late sound is dropped when something else has been said meanwhile. */
let latest = 0
/** The address of what the player has. */
let sound = ''

/** Speaks for as long as its page is to be seen. */
export function useSpeaker(onFailure = () => {}): Speaker {
  let isHeard = true
  void learnToken()

  async function speak(text = '') {
    stop()
    const words = wordsOf(text)
    if (!isHeard || !words) return
    // The speech service sounds best, then the phone itself.
    if (!$token() && readAloud(words)) return
    const current = latest
    try {
      const { statusCode, data } = await download(synthesizeSpeech(words), () => {})
      if (current !== latest) return
      if (statusCode !== 200) return onFailure()
      const last = sound
      sound = URL.createObjectURL(data)
      const playing = player.play(sound)
      URL.revokeObjectURL(last)
      await playing
    } catch {
      if (current === latest) onFailure()
    }
  }

  function stop() {
    latest++
    player.stop()
    fallSilent()
  }

  function leave() {
    isHeard = false
    stop()
  }
  onPageShow(() => void (isHeard = true))
  onPageHide(leave)
  onScopeDispose(leave)
  return { speak, stop }
}

/** Without markup and spaces, cut off at a length that users still listen to. */
const wordsOf = (text: string) => [...text.replace(/<.+?>/g, '').replaceAll(' ', '')].slice(0, longestSpoken).join('')

/** Where a text can be heard. */
function synthesizeSpeech(tex: string): string {
  const { version: cuid } = systemInformation()
  const voice = { vol: '5', per: '0', spd: '6', pit: '5', aue: '3' }
  return `${textToSpeech}?${new URLSearchParams({ cuid, lan: 'zh', ctp: '1', tok: $token(), tex, ...voice })}`
}
