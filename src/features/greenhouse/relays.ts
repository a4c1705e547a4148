import { serverNow } from '@/runtime/phone/clock'
import { dateTimeText, readDateTime } from '@/shell/dates'
import type { RelayDefault, RunningOrder } from './operations'

/**
 * What a greenhouse's controller moves. An actuator's place in this list is its index everywhere.
 * The first relay opens, rolls up or waters; the second, where there is one, closes or rolls down.
 */
export const actuators = [
  { name: '浇水', relays: ['09'] },
  { name: '卷帘', relays: ['01', '02'] },
  { name: '通风1', relays: ['03', '04'] },
  { name: '通风2', relays: ['05', '06'] },
  { name: '通风3', relays: ['07', '08'] },
]

export const watering = 0
export const blind = 1

/** The index of the actuator that a relay moves; missing for a code that no actuator has. */
export function actuatorOf(relay: string): number | undefined {
  const index = actuators.findIndex(({ relays }) => relays.includes(relay))
  return index === -1 ? undefined : index
}

export const isOpening = (relay: string) => actuators.some(({ relays }) => relays[0] === relay)

/**
 * The longest run of an actuator, in seconds: the longest watering plan that can be chosen, or more than a blind or a vent
 * can take from one end to the other.
 */
export const longestRun = (actuator: number) => (actuator === watering ? 13 * 60 * 60 : 20 * 60)

/** When a run of so many seconds ends that starts now. */
export const endTimeAfter = (seconds: number) => dateTimeText(serverNow() + seconds * 1000)

/** The whole seconds from now to a date-time text; 0 or less when it has passed. */
export const secondsUntil = (endTime: string, now = serverNow()) =>
  readDateTime(endTime).unix() - Math.floor(now / 1000)

export interface Run {
  relay: string
  /** How long it still takes. */
  seconds: number
}

/** What runs now, by actuator index. Where several orders move one actuator, the last one counts. */
export function runsOf(orders: RunningOrder[], now?: number): Map<number, Run> {
  const runs = new Map<number, Run>()
  for (const { relay, end_time } of orders) {
    const actuator = actuatorOf(relay)
    const seconds = secondsUntil(end_time, now)
    if (actuator !== undefined && seconds > 0) runs.set(actuator, { relay, seconds })
  }
  return runs
}

/** The default lengths of the three watering plans, in minutes. */
export const defaultPlans = [30, 90, 150]

/** The watering plans in minutes from their stored text, such as "30,90,150"; missing when it holds no three. */
export function readPlans(time: string): number[] | undefined {
  return /^\d+,\d+,\d+$/.test(time) ? time.split(',').map(Number) : undefined
}

export function wateringPlans(defaults: RelayDefault[], otherwise = defaultPlans): number[] {
  const stored = defaults.find(({ relay }) => actuatorOf(relay) === watering)
  return readPlans(String(stored?.time)) ?? otherwise
}

/** The seconds that the blind and the vents were measured to run, by actuator index; the later entry counts. */
export function travelTimes(defaults: RelayDefault[]): Map<number, number> {
  const times = new Map<number, number>()
  for (const { relay, time } of defaults) {
    const actuator = actuatorOf(relay)
    if (actuator !== undefined && actuator !== watering) times.set(actuator, Number(time))
  }
  return times
}
