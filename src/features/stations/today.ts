import { ref } from 'vue'
import { useLive } from '@/runtime/pages/live'
import { dateText } from '@/shell/dates'

/** Today's date, also on a page that has stood open since yesterday. */
export function useToday() {
  const today = ref(dateText())
  useLive(async () => void (today.value = dateText()), { every: 60 })
  return today
}
