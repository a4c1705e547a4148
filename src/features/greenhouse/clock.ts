import { onScopeDispose, ref } from 'vue'

/** The present time, read from the phone's clock again and again for as long as the caller lives. */
export function useNow(interval = 1000) {
  const now = ref(Date.now())
  const ticking = setInterval(() => (now.value = Date.now()), interval)
  onScopeDispose(() => clearInterval(ticking))
  return now
}
