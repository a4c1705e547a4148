import { computed } from 'vue'
import { useNow } from '@/runtime/pages/live'
import { dateText } from '@/shell/dates'

/** Today's date, also on a page that has stood open since yesterday. */
export function useToday() {
  const now = useNow(60_000)
  return computed(() => dateText(now.value))
}
