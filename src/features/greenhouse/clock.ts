import { onScopeDispose, ref } from 'vue'
import { serverNow } from '@/runtime/phone/clock'

/** The present time by the servers' clock, read again and again for as long as the caller lives. */
export function useNow(interval = 1000) {
  const now = ref(serverNow())
  const ticking = setInterval(() => (now.value = serverNow()), interval)
  onScopeDispose(() => clearInterval(ticking))
  return now
}
