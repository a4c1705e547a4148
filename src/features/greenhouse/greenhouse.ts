import { computed, reactive, ref } from 'vue'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { useLive } from '@/runtime/pages/live'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { fetchRunTimes, useController } from './controller'
import {
  getGreenhouse,
  getGreenhouseReadings,
  type GreenhouseReading,
  type GreenhouseRecord,
  type RelayDefault,
} from './operations'
import { travelTimes, wateringPlans } from './relays'

/** The phone keeps the id of the controller that it showed last. */
export const shownController = 'did'

/** A greenhouse with all that its control page shows and moves. */
export function useGreenhouse(id: string) {
  const record = ref<GreenhouseRecord>()
  const machines = ref<string[]>([])
  /** null when the greenhouse has no controller, or none that has reported. */
  const reading = ref<GreenhouseReading | null>()
  /** Missing until the servers have told them. */
  const stored = ref<RelayDefault[]>()
  const runTimes = computed(() => stored.value ?? [])
  const controller = useController(() => ({ ghId: id, deviceId: reading.value!.did }))
  const hasFailed = ref(false)

  /** Nothing covers a greenhouse that stands there already: what runs in it can be stopped at any time. */
  const refresh = () => (hasFailed.value || reading.value === null || controller.isKnown ? read() : load())

  const load = () => whileLoading('请稍候', read).catch(explain)

  async function read() {
    const [greenhouse, readings] = await Promise.all([
      fetchResult(getGreenhouse, { dpId: id }),
      fetchResult(getGreenhouseReadings, { dpId: id }),
    ])
    record.value = greenhouse?.dpList
    machines.value = greenhouse?.machines ?? []
    reading.value = readings?.[0] ?? null
    if (reading.value) await readController(reading.value.did)
    hasFailed.value = false
  }

  async function readController(deviceId: string) {
    storage.set(shownController, deviceId)
    const storing = fetchRunTimes(deviceId).then((times) => (stored.value = times))
    await Promise.all([storing, controller.loadRuns()])
  }

  /** Whether a run can be chosen; if not, the user has been told why. What runs can be stopped all the same. */
  function knowsRunTimes(): boolean {
    if (!stored.value) toast('设备运行时间还没有加载出来，请稍后再试')
    return Boolean(stored.value)
  }

  function explain(error: unknown) {
    if (!(error instanceof RequestFailed)) throw error
    hasFailed.value = true
    toast(error.response ? '获取数据失败，请稍后重试' : '网络连接失败，请稍后重试')
  }

  if (id) useLive(refresh, { every: 10 })
  else toast('找不到大棚id，数据错误')

  return reactive({
    record,
    /** The names of its fertigation machines. */
    machines,
    reading,
    controller,
    hasFailed,
    runTimes,
    knowsRunTimes,
    /** Minutes of the three watering plans. */
    plans: computed(() => wateringPlans(runTimes.value)),
    /** Seconds that the blind and the vents run, by actuator index. */
    travelTimes: computed(() => travelTimes(runTimes.value)),
    load,
  })
}

export type LiveGreenhouse = ReturnType<typeof useGreenhouse>
