import { onScopeDispose } from 'vue'
import { onNetworkChange } from '../phone/network'
import { onPageHide, onPageShow } from './events'

export { serverNow } from '../phone/clock'

interface Pace {
  /** Seconds from one answer to the next request. */
  every: number
}

/**
 * Keeps true what a page shows, for as long as somebody looks at it: loads when the page shows, again and again after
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
