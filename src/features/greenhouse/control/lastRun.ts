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

/**
 * How an actuator stands since its last run, such as "现在：全开", and when that was. It went all the way only if it ran
 * as long as that takes, which is unknown until it has been measured.
 */
export function standingAfter({ relay, start_time, end_time }: LastRun, travelTime = Infinity) {
  const actuator = actuatorOf(relay)
  const start = readDateTime(start_time)
  const seconds = readDateTime(end_time).diff(start, 'second')
  const when = start.format(start.isSame(shanghai(), 'day') ? 'HH:mm' : 'M月D日')
  if (actuator === watering) return { note: `上次：${Math.ceil(seconds / 60)}分钟 ${when}` }
  const isAllTheWay = seconds + tolerance >= travelTime
  const [opened, closed] = actuator === blind ? ['已卷起', '已放下'] : ['全开', '全关']
  const [partlyOpened, partlyClosed] = actuator === blind ? ['没卷到头', '没放到底'] : ['开着', '没关严']
  const position = isOpening(relay) ? (isAllTheWay ? opened : partlyOpened) : isAllTheWay ? closed : partlyClosed
  return { state: `现在：${position}`, note: when }
}
