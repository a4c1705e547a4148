import { reactive, ref, watch } from 'vue'
import { tellUser } from '@/runtime/feedback/dialog'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { onPageUnload } from '@/runtime/pages/events'
import { useLive, useNow } from '@/runtime/pages/live'
import { serverNow } from '@/runtime/phone/clock'
import { useScreenOn } from '@/runtime/phone/screen'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { readDateTime } from '@/shell/dates'
import { succeeds } from '@/shell/orSayWhy'
import { useController, type ControllerAddress } from '../controller'
import { saveRelayDefault } from '../operations'
import { actuatorOf, actuators, isOpening } from '../relays'

/**
 * The page keeps a motor running by asking for a few more seconds again and again. So the motor stops by itself when
 * the phone loses its network, is locked or put away.
 */
const runSeconds = 20
const renewalSeconds = 5
/** No blind travels longer than these minutes, so a page that is still open was forgotten. */
const longest = 15
const order = '测量运行时间'
/** Nothing travels in fewer seconds: a user who stops so soon has changed their mind. */
const shortest = 3

/** A run that this page keeps going. Where it opens an actuator, its length is measured. */
interface HeldRun {
  relay: string
  startedAt: number
  /** When it ends unless it is prolonged. */
  endsAt: number
  /** When the user ended it; its length isn't stored yet. */
  stoppedAt?: number
}

/** The phone keeps it until the page closes, so that a reload doesn't interrupt it. */
function useKeptRun(controller: string) {
  const key = `heldRun_${controller}`
  const run = ref((storage.get(key) || undefined) as HeldRun | undefined)
  watch(run, (changed) => storage.set(key, changed ?? ''), { deep: true })
  onPageUnload(() => storage.remove(key))
  return run
}

/** Measures how long the blind and the vents travel: one at a time runs until the user records its time. */
export function useCalibration(address: ControllerAddress) {
  const controller = useController(() => address)
  const now = useNow(100)
  /** Seconds by actuator index. */
  const recorded = ref(new Map<number, number>())
  const run = useKeptRun(address.deviceId)
  const isUnderWay = () => Boolean(run.value && !run.value.stoppedAt)
  let startedLast = run.value && isOpening(run.value.relay) ? actuatorOf(run.value.relay) : undefined

  useLive(() => controller.loadRuns().catch(() => undefined), { every: 10 })
  // A slow answer holds up no further request.
  useLive(() => Promise.resolve(void prolong()), { every: renewalSeconds })
  useScreenOn(isUnderWay)
  watch(now, (time) => {
    if (isUnderWay() && time > run.value!.endsAt) interrupt()
  })

  let hasLeft = false
  onPageUnload(() => {
    hasLeft = true
    if (isUnderWay()) void stop(run.value!.relay)
  })

  const isTiming = (actuator: number) => run.value?.relay === openingOf(actuator)
  /** A run that can only be stopped here: the actuator closes, or the run began elsewhere. */
  const isRunning = (actuator: number) => !isTiming(actuator) && controller.runs.has(actuator)
  const isRecorded = (actuator: number) => recorded.value.has(actuator) && !isTiming(actuator)

  function secondsOf(actuator: number, time = now.value): number {
    if (!isTiming(actuator)) return recorded.value.get(actuator) ?? 0
    const { startedAt, stoppedAt = time } = run.value!
    return Math.max(0, Math.floor((stoppedAt - startedAt) / 1000))
  }

  const startOrRecord = singleFlight(async (actuator: number) => {
    if (isRunning(actuator)) return whileLoading('正在操作', () => stopRunning(actuator), { mask: true })
    if (isHeldElsewhere(actuator)) return
    if (startedLast !== undefined && startedLast !== actuator && !isRecorded(startedLast)) {
      return toast('请先设置完成开始后，设置下一个设备')
    }
    if (isTiming(actuator)) return whileLoading('正在操作', () => record(actuator), { mask: true })
    startedLast = actuator
    return whileLoading('正在操作', () => start(openingOf(actuator)), { mask: true })
  })

  /** Brings an actuator to where its measurement begins, which needs no stored time. */
  const close = singleFlight(async (actuator: number) => {
    if (isHeldElsewhere(actuator)) return
    await whileLoading('正在操作', () => start(actuators[actuator]!.relays[1]!), { mask: true })
  })

  /** Whether the page keeps another actuator running. Then the user has been told to end that first. */
  function isHeldElsewhere(actuator: number): boolean {
    const held = run.value && actuatorOf(run.value.relay)
    if (held === undefined || held === actuator) return false
    toast(isTiming(held) ? '请先设置完成记录后，设置下一个设备' : `请先停止${actuators[held]!.name}`)
    return true
  }

  async function stop(relay: string): Promise<boolean> {
    const outcome = await controller.stop(relay, order, runSeconds)
    if (outcome?.code !== 1) toast(outcome?.msg ?? '网络连接失败，请稍后重试')
    return outcome?.code === 1
  }

  async function stopRunning(actuator: number) {
    const { relay } = controller.runs.get(actuator)!
    if (run.value?.relay === relay) run.value = undefined
    await stop(relay)
  }

  async function start(relay: string) {
    const tappedAt = serverNow()
    const outcome = await controller.start(relay, runSeconds, order)
    if (outcome?.code !== 1) return toast(outcome?.msg ?? '网络连接失败，请稍后重试')
    if (hasLeft) return stop(relay)
    const endsAt = readDateTime(outcome.result).valueOf()
    // The relay began to run somewhere between the tap and now, which after a lost reply lie far apart.
    const startedAt = Math.min(Math.max(endsAt - runSeconds * 1000, tappedAt), serverNow())
    run.value = { relay, startedAt, endsAt }
    toast(outcome.msg, { kind: 'success' })
  }

  async function prolong() {
    const held = run.value
    if (!held || !isUnderWay() || serverNow() > held.startedAt + longest * 60_000) return
    const outcome = await controller.prolong(held.relay, runSeconds, order)
    if (held !== run.value || !isUnderWay() || !outcome) return
    if (outcome.code === 1) held.endsAt = readDateTime(outcome.result).valueOf()
    else interrupt()
  }

  /** What has been measured of a run is worth nothing once it ended before the user said so. */
  function interrupt() {
    const { relay } = run.value!
    run.value = undefined
    startedLast = undefined
    // Only the answers may have been lost.
    void controller.stop(relay, order, runSeconds)
    const reason = `手机锁屏、断网或运行超过${longest}分钟时，设备会自动停下。请重新开始。`
    void tellUser(reason, `${actuators[actuatorOf(relay)!]!.name}已停下`)
  }

  /** The time up to the tap is what counts, however long the servers take. From then on nothing prolongs the run. */
  async function record(actuator: number) {
    const relay = openingOf(actuator)
    run.value!.stoppedAt ??= serverNow()
    if (controller.runs.has(actuator) && !(await stop(relay))) return

    const seconds = secondsOf(actuator)
    if (seconds < shortest) {
      run.value = undefined
      startedLast = undefined
      return toast('已取消')
    }
    const saving = fetchResult(saveRelayDefault, { ...address, relay, time: seconds })
    if (!(await succeeds(saving, '网络请求失败'))) return
    recorded.value.set(actuator, seconds)
    run.value = undefined
    toast('操作成功', { kind: 'success' })
  }

  return reactive({ recorded, isTiming, isRunning, isRecorded, secondsOf, startOrRecord, close })
}

/** Blind and vents are measured while they open. */
const openingOf = (actuator: number) => actuators[actuator]!.relays[0]!
