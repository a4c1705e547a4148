import { onScopeDispose, ref } from 'vue'
import { serverNow } from '../phone/clock'
import { onNetworkChange } from '../phone/network'
import { onPageHide, onPageShow } from './events'

/** The present time by the servers' clock, read again and again for as long as the caller lives. */
export function useNow(interval = 1000) {
  const now = ref(serverNow())
  const ticking = setInterval(() => (now.value = serverNow()), interval)
  onScopeDispose(() => clearInterval(ticking))
  return now
}

interface Pace {
  /** Seconds from one answer to the next request. */
  every: number
}

/**
 * Keeps true what a page shows, for as long as it is visible: loads when the page shows, again and again after
 * that, and as soon as the network is back. It rests while another page lies above or the phone is put away.
 */
export function useLive(load: () => Promise<unknown>, { every }: Pace) {
  let isLookedAt = false
  let next: ReturnType<typeof setTimeout> | undefined

  async function keepLoading() {
    try {
      await load()
    } finally {
      clearTimeout(next)
      if (isLookedAt) next = setTimeout(keepLoading, every * 1000)
    }
  }

  function rest() {
    isLookedAt = false
    clearTimeout(next)
  }

  onPageShow(() => {
    isLookedAt = true
    return keepLoading()
  })
  onPageHide(rest)
  onScopeDispose(rest)
  onNetworkChange((isOnline) => {
    if (isOnline && isLookedAt) void keepLoading()
  })
}
