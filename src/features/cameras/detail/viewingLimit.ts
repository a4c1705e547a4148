import { computed, ref } from 'vue'
import { useNow } from '@/runtime/pages/live'

const limit = 10 * 60 * 1000

/** Everybody may watch for ten minutes, and then go on with a tap. They pass while the phone sleeps, too. */
export function useViewingLimit() {
  const now = useNow()
  const since = ref(now.value)
  return {
    isReached: computed(() => now.value >= since.value + limit),
    goOn: () => (since.value = now.value),
  }
}
