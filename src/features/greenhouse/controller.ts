import { computed, reactive, ref } from 'vue'
import { useNow } from '@/runtime/pages/live'
import { serverNow } from '@/runtime/phone/clock'
import { RequestFailed } from '@/runtime/phone/http'
import { ask, fetchResult } from '@/shell/ask'
import type { ReplyEnvelope } from '@/shell/operation'
import {
  listRelayDefaults,
  listRunningRelayOrders,
  sendRelayCommand,
  type LastRun,
  type RelayDefault,
  type RunningOrder,
} from './operations'
import { actuatorOf, endTimeAfter, runsOf, secondsUntil } from './relays'

/** Where commands go. */
export interface ControllerAddress {
  ghId: string | number
  deviceId: string
}

/** The run times stored for a controller's relays. Fails unless the servers have told them: none is an answer, too. */
export async function fetchRunTimes(deviceId: string): Promise<RelayDefault[]> {
  const result = await fetchResult(listRelayDefaults, { deviceId })
  if (!result) throw new RequestFailed()
  return result.deviceConf || []
}

/** What became of a command; nothing when no reply came and it isn't known to have been carried out. */
export type Outcome = ReplyEnvelope<string> | undefined

/**
 * A greenhouse's controller, as a page holds it: what it runs, as the servers told last and the clock has it now, and
 * commands to its relays. Nothing sends a command twice.
 */
export function useController(address: () => ControllerAddress) {
  const orders = ref<RunningOrder[]>()
  const lastRuns = ref<LastRun[]>([])
  const now = useNow()
  const runs = computed(() => runsOf(orders.value ?? [], now.value))
  let latest = 0

  async function loadRuns() {
    const question = ++latest
    const result = await fetchResult(listRunningRelayOrders, { did: address().deviceId })
    // An answer from before the last command no longer tells what runs.
    if (question !== latest) return
    orders.value = result?.mapList || []
    lastRuns.value = result?.lastRuns || []
  }
  const loadRunsQuietly = () => loadRuns().catch(() => undefined)

  async function send(status: 1 | 2, relay: string, time: number, order: string): Promise<Outcome> {
    const endTime = status === 1 ? endTimeAfter(time) : ''
    const command = { ...address(), status, time, zhiling: relay, order, endTime, t: serverNow() }
    latest++
    const reply = await ask(sendRelayCommand, command).catch(() => undefined)
    if (!reply) return findOut(status === 1, relay)
    if (reply.data.code === 1) {
      const others = (orders.value ?? []).filter((order) => actuatorOf(order.relay) !== actuatorOf(relay))
      orders.value = status === 1 ? [...others, { relay, end_time: reply.data.result }] : others
    }
    void loadRunsQuietly()
    return reply.data
  }

  /** Lets a run go on for so many seconds from now, unless it has been stopped meanwhile. */
  async function prolong(relay: string, time: number, order: string): Promise<Outcome> {
    const endTime = endTimeAfter(time)
    const command = {
      ...address(),
      status: 1,
      time,
      zhiling: relay,
      order,
      endTime,
      t: serverNow(),
      isRenewal: 1,
    } as const
    const reply = await ask(sendRelayCommand, command).catch(() => undefined)
    if (reply?.data.code === 1) {
      const { result } = reply.data
      orders.value = orders.value?.map((run) => (run.relay === relay ? { relay, end_time: result } : run))
    }
    return reply?.data
  }

  /** Only the reply may have been lost: what runs now tells whether the command arrived. */
  async function findOut(isStarted: boolean, relay: string): Promise<Outcome> {
    try {
      await loadRuns()
    } catch {
      return undefined
    }
    const run = orders.value?.findLast((order) => order.relay === relay && secondsUntil(order.end_time) > 0)
    return Boolean(run) === isStarted ? { code: 1, msg: '操作成功', result: run?.end_time ?? '' } : undefined
  }

  return reactive({
    /** What runs, by actuator index. */
    runs,
    /** How each actuator ran last, in no order. */
    lastRuns,
    /** False until the servers have told what runs. */
    isKnown: computed(() => Boolean(orders.value)),
    loadRuns,
    start: (relay: string, seconds: number, order: string) => send(1, relay, seconds, order),
    prolong,
    stop: (relay: string, order: string, seconds = 0) => send(2, relay, seconds, order),
  })
}
