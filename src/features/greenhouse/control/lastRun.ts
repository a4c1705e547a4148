import { readDateTime, shanghai } from '@/shell/dates'
import type { LastRun } from '../operations'
import { actuatorOf, blind, isOpening, watering } from '../relays'

/** What a relay does while it runs. */
export function deedOf(relay: string): string {
  const actuator = actuatorOf(relay)
  if (actuator === watering) return '浇水'
  if (actuator === blind) return isOpening(relay) ? '上卷' : '下卷'
  return isOpening(relay) ? '打开' : '关闭'
}

/** Times are told in whole seconds. */
const tolerance = 2

/** How an actuator ran last and when, such as "全开 10:42". */
export function lastRunText({ relay, start_time, end_time }: LastRun, travelTime = 0): string {
  const actuator = actuatorOf(relay)
  const start = readDateTime(start_time)
  const seconds = readDateTime(end_time).diff(start, 'second')
  const when = start.format(start.isSame(shanghai(), 'day') ? 'HH:mm' : 'M月D日')
  if (actuator === watering) return `${Math.ceil(seconds / 60)}分钟 ${when}`
  if (seconds + tolerance < travelTime) return `${deedOf(relay)}中途停 ${when}`
  if (actuator === blind) return `${deedOf(relay)} ${when}`
  return `${isOpening(relay) ? '全开' : '全关'} ${when}`
}
