import { reactive, ref, watch } from 'vue'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { onPageUnload } from '@/runtime/pages/events'
import { useLive, useNow } from '@/runtime/pages/live'
import { serverNow } from '@/runtime/phone/clock'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { readDateTime } from '@/shell/dates'
import { succeeds } from '@/shell/orSayWhy'
import { useController, type ControllerAddress } from '../controller'
import { saveRelayDefault } from '../operations'
import { actuators } from '../relays'

/** A run that is measured ends when the user says so, and at the latest after these minutes. */
const longest = 100
const order = `上${longest}分钟`
/** Nothing travels in fewer seconds: whoever stops so soon has changed their mind. */
const shortest = 3

interface Stopwatch {
  actuator: number
  startedAt: number
  /** It stands still once its time is stored. */
  stoppedAt?: number
}

/** The phone keeps it until the page closes, since what it measures runs on over a reload. */
function useKeptStopwatch(controller: string) {
  const key = `stopwatch_${controller}`
  const kept = storage.get(key) as Stopwatch | ''
  const stopwatch = ref(kept && serverNow() < kept.startedAt + longest * 60_000 ? kept : undefined)
  watch(stopwatch, (changed) => storage.set(key, changed ?? ''), { deep: true })
  onPageUnload(() => storage.remove(key))
  return stopwatch
}

/** Measures how long the blind and the vents travel: one at a time runs until the user records its time. */
export function useCalibration(address: ControllerAddress) {
  const controller = useController(() => address)
  const now = useNow(100)
  /** Seconds by actuator index. */
  const recorded = ref(new Map<number, number>())
  const stopwatch = useKeptStopwatch(address.deviceId)
  let startedLast = stopwatch.value?.actuator

  useLive(() => controller.loadRuns().catch(() => undefined), { every: 10 })
  let hasLeft = false
  onPageUnload(() => {
    hasLeft = true
    // Nobody would stop it any more.
    if (stopwatch.value && !stopwatch.value.stoppedAt) void stop(stopwatch.value.actuator)
  })

  /** A run that somebody began elsewhere; it can only be stopped here. */
  const isRunning = (actuator: number) => !isTiming(actuator) && controller.runs.has(actuator)
  const isTiming = (actuator: number) => stopwatch.value?.actuator === actuator
  const isRecorded = (actuator: number) => recorded.value.has(actuator) && !isTiming(actuator)

  function secondsOf(actuator: number, time = now.value): number {
    if (!isTiming(actuator)) return recorded.value.get(actuator) ?? 0
    const { startedAt, stoppedAt = time } = stopwatch.value!
    return Math.max(0, Math.floor((stoppedAt - startedAt) / 1000))
  }

  const startOrRecord = singleFlight(async (actuator: number) => {
    if (isRunning(actuator)) return whileLoading('正在操作', () => stop(actuator), { mask: true })
    if (startedLast !== undefined && startedLast !== actuator && !isRecorded(startedLast)) {
      return toast(`请先设置完成${isTiming(startedLast) ? '记录' : '开始'}后，设置下一个设备`)
    }
    return whileLoading('正在操作', () => (isTiming(actuator) ? record(actuator) : start(actuator)), { mask: true })
  })

  async function stop(actuator: number): Promise<boolean> {
    const outcome = await controller.stop(
      controller.runs.get(actuator)?.relay ?? openingOf(actuator),
      order,
      longest * 60,
    )
    if (outcome?.code !== 1) toast(outcome?.msg ?? '网络连接失败，请稍后重试')
    return outcome?.code === 1
  }

  async function start(actuator: number) {
    startedLast = actuator
    const tappedAt = serverNow()
    const outcome = await controller.start(openingOf(actuator), longest * 60, order)
    if (outcome?.code !== 1) return toast(outcome?.msg ?? '网络连接失败，请稍后重试')
    if (hasLeft) return stop(actuator)
    // The relay began to run somewhere between the tap and now, which after a lost reply lie far apart.
    const begun = readDateTime(outcome.result).valueOf() - longest * 60_000
    stopwatch.value = { actuator, startedAt: Math.min(Math.max(begun, tappedAt), serverNow()) || serverNow() }
    toast(outcome.msg, { kind: 'success' })
  }

  /** Stops the machine first; the time up to the tap is what counts, however long the servers take. */
  async function record(actuator: number) {
    const stoppedAt = stopwatch.value!.stoppedAt ?? serverNow()
    if (!stopwatch.value!.stoppedAt && !(await stop(actuator))) return
    stopwatch.value!.stoppedAt = stoppedAt

    const seconds = secondsOf(actuator, stoppedAt)
    if (seconds < shortest) {
      stopwatch.value = undefined
      startedLast = undefined
      return toast('已取消')
    }
    const relay = openingOf(actuator)
    const saving = fetchResult(saveRelayDefault, { ...address, relay, time: seconds })
    if (!(await succeeds(saving, '网络请求失败'))) return
    recorded.value.set(actuator, seconds)
    stopwatch.value = undefined
    toast('操作成功', { kind: 'success' })
  }

  return reactive({ recorded, isTiming, isRunning, isRecorded, secondsOf, startOrRecord })
}

/** Blind and vents are measured while they open. */
const openingOf = (actuator: number) => actuators[actuator]!.relays[0]!
