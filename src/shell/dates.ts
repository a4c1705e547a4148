import dayjs, { type ConfigType } from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { serverNow } from '@/runtime/phone/clock'

dayjs.extend(utc)

/** Every date and time of the product is Shanghai's, wherever the phone or the server stands. */
export const shanghai = (time: ConfigType = serverNow()) =>
  // Only the instant counts: dayjs moves a time that has this offset already by eight hours.
  dayjs(dayjs(time).valueOf()).utcOffset(8)

/** Reads a date-time text as the servers write it, such as "2027-01-01 08:30:00". */
export const readDateTime = (text: string) =>
  shanghai(`${text.trim().replace(' ', 'T')}${text.includes(':') ? '' : 'T00:00:00'}+08:00`)

export const dateText = (time?: ConfigType) => shanghai(time).format('YYYY-MM-DD')
export const dateTimeText = (time?: ConfigType) => shanghai(time).format('YYYY-MM-DD HH:mm:ss')

/** Today, as it stands in storage keys. */
export const $getNowFormatDate = () => dateText()

const day = 24 * 60 * 60
const spans = [
  { name: '年前', seconds: 365 * day },
  { name: '月前', seconds: 30 * day },
  { name: '天前', seconds: day },
  { name: '小时前', seconds: 60 * 60 },
  { name: '分钟前', seconds: 60 },
  { name: '秒前', seconds: 1 },
]

/** How long ago a date-time text was; nothing for one that can't be read or lies ten years back. */
export function ageText(text: string, now = serverNow()): string {
  const age = Math.floor((now - readDateTime(text).valueOf()) / 1000)
  if (age <= 0) return '刚刚'
  const span = spans.find(({ seconds }) => age >= seconds)
  return span && age < 10 * 365 * day ? Math.floor(age / span.seconds) + span.name : ''
}

/** The same for lists that write it into their records: what was put into words already stays, and there are always some. */
export const getDateDiff = (text: string) =>
  text.includes('前') || text === '刚刚' ? text : ageText(text) || '很久以前'
