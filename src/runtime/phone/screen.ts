import { onScopeDispose, watch } from 'vue'

/** Keeps the screen from going dark while the condition holds, on phones whose browser can do that. */
export function useScreenOn(isNeeded: () => boolean) {
  let lock: Promise<WakeLockSentinel | undefined> | undefined

  // The browser lets go whenever the page is hidden, and refuses while the battery is low.
  const request = async () => navigator.wakeLock?.request('screen').catch(() => undefined)
  const release = () => void lock?.then((held) => held?.release())
  const renew = () => {
    if (isNeeded() && !document.hidden) lock = request()
  }

  watch(isNeeded, (needed) => (needed ? renew() : release()), { immediate: true })
  document.addEventListener('visibilitychange', renew)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', renew)
    release()
  })
}
