import { ref } from 'vue'
import { useHandedOver } from '@/runtime/pages/handOver'
import { useLive } from '@/runtime/pages/live'
import { fetchResult } from '@/shell/ask'
import { qingchouInfo } from './handOver'
import { listFieldStations } from './operations'

/** What a station's page says when it was opened without a station. */
export const noStation = '数据错误，请返回重试'

/**
 * The station with which the page was opened, as it is by now: it measures, and may have been changed since. None once
 * it isn't the user's.
 */
export function useStation() {
  const station = ref(useHandedOver(qingchouInfo))

  useLive(
    async () => {
      // Without a network, what is known already stays.
      const stations = await fetchResult(listFieldStations).catch(() => undefined)
      if (stations) station.value = stations.find(({ id }) => id === station.value?.id)
    },
    { every: 60 },
  )
  return station
}
