import { onScopeDispose } from 'vue'
import { onPageHide, onPageShow } from '@/runtime/pages/events'
import { fallSilent, readAloud } from '@/runtime/phone/voice'

export interface Speaker {
  /** Says this aloud, in place of what it is saying. */
  speak: (text?: string) => void
  stop: () => void
}

/** Speaks for as long as its page is to be seen. */
export function useSpeaker(): Speaker {
  let isHeard = true

  function speak(text = '') {
    stop()
    const words = text.replace(/<.+?>/g, '').replaceAll(' ', '')
    if (isHeard && words) readAloud(words)
  }

  const stop = () => fallSilent()

  function leave() {
    isHeard = false
    stop()
  }
  onPageShow(() => void (isHeard = true))
  onPageHide(leave)
  onScopeDispose(leave)
  return { speak, stop }
}
