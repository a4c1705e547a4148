import { computed, reactive, ref, shallowRef } from 'vue'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { usePage } from '@/runtime/pages/events'
import { onHandBack } from '@/runtime/pages/handBack'
import { useLive } from '@/runtime/pages/live'
import { $http } from '@/shell/ask'
import { resultOf } from '@/shell/operation'
import { lateGreenhouse } from './handBacks'
import type { Greenhouse, listGreenhouses } from './operations'

/** The user's greenhouses, as the pages of the greenhouse front hold them. They are asked for once the user is `ready`. */
export function useGreenhouses(operation: typeof listGreenhouses, loadingText: string, ready?: Promise<unknown>) {
  const page = usePage()
  const arrived = shallowRef<Greenhouse[]>()
  const hasFailed = ref(false)

  useLive(refresh, { every: 30 })
  onHandBack(lateGreenhouse, refresh)

  async function refresh() {
    await ready
    if (page.user) await (arrived.value || hasFailed.value ? load() : loadVisibly())
  }

  const loadVisibly = () => whileLoading(loadingText, load)

  async function load() {
    const result = await $http.post(operation).then(
      ({ data }) => resultOf(data),
      () => undefined,
    )
    // Said once, and not again by a page that asks by itself.
    if (!result && !hasFailed.value) toast('网络请求失败')
    hasFailed.value = !result
    if (result) arrived.value = result.mapList ?? arrived.value ?? []
  }

  return reactive({
    /** Missing as long as the list never arrived; a guest has none. */
    list: computed(() => (page.user ? arrived.value : [])),
    hasFailed,
    loadVisibly,
  })
}

export type Greenhouses = ReturnType<typeof useGreenhouses>
