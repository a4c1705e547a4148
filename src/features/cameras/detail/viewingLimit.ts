import { onScopeDispose, ref } from 'vue'
import { serverNow } from '@/runtime/pages/live'

const limit = 10 * 60 * 1000

/** Everybody may watch for ten minutes, and then go on with a tap. They pass while the phone sleeps, too. */
export function useViewingLimit() {
  const isReached = ref(false)
  let end = serverNow() + limit
  const clock = setInterval(() => (isReached.value = serverNow() >= end), 1000)
  onScopeDispose(() => clearInterval(clock))

  function goOn() {
    end = serverNow() + limit
    isReached.value = false
  }
  return { isReached, goOn }
}
