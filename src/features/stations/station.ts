import { ref } from 'vue'
import { usePageQuery } from '@/runtime/pages/events'
import { useHandedOver } from '@/runtime/pages/handOver'
import { useLive } from '@/runtime/pages/live'
import { fetchResult } from '@/shell/ask'
import { qingchouInfo } from './handOver'
import { listFieldStations, type FieldStation } from './operations'

/** What a station's page says when it was opened without a station. */
export const noStation = '数据错误，请返回重试'

/**
 * The station with which the page was opened, as it is by now: it measures, and may have been changed since. null where
 * the user has no such station, and undefined until that is known.
 */
export function useStation() {
  const handedOver = useHandedOver(qingchouInfo)
  // A message about a station names it by its id.
  const id = handedOver?.id ?? Number(usePageQuery().id ?? 0)
  const station = ref<FieldStation | null | undefined>(handedOver ?? (id ? undefined : null))

  useLive(
    async () => {
      // Without a network, what is known already stays.
      const stations = await fetchResult(listFieldStations).catch(() => undefined)
      if (stations) station.value = stations.find((station) => station.id === id) ?? null
    },
    { every: 60 },
  )
  return station
}
