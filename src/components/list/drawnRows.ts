import { ref } from 'vue'
import { onReachBottom } from '@/runtime/pages/events'

const atOnce = 20

/** For a long list that came all at once: so many of its rows are drawn, and more whenever the user reaches the bottom. */
export function useDrawnRows() {
  const most = ref(atOnce)
  onReachBottom(() => void (most.value += atOnce))
  return most
}
