import dayjs, { type ConfigType } from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** Every date and time of the product is Shanghai's, wherever the phone or the server stands. */
export const shanghai = (time?: ConfigType) => dayjs(time).utcOffset(8)

/** Reads a date-time text as the servers write it, such as "2027-01-01 08:30:00". */
export const readDateTime = (text: string) =>
  dayjs(`${text.trim().replace(' ', 'T')}${text.includes(':') ? '' : 'T00:00:00'}+08:00`)

export const dateText = (time?: ConfigType) => shanghai(time).format('YYYY-MM-DD')
export const dateTimeText = (time?: ConfigType) => shanghai(time).format('YYYY-MM-DD HH:mm:ss')

/** Today, as it stands in storage keys. */
export const $getNowFormatDate = () => dateText()

const minute = 60_000
const spans = [
  { name: '年', length: 365 * 24 * 60 * minute },
  { name: '个月', length: 30 * 24 * 60 * minute },
  { name: '天', length: 24 * 60 * minute },
  { name: '小时', length: 60 * minute },
  { name: '分钟', length: minute },
]

/** How long ago a date-time text was; a text that this function wrote already comes back unchanged. */
export function getDateDiff(text: string): string {
  if (text.includes('前') || text === '刚刚') return text
  const passed = Date.now() - readDateTime(text).valueOf()
  const span = spans.find(({ length }) => passed >= length)
  return span ? `${Math.floor(passed / span.length)}${span.name}前` : '刚刚'
}
