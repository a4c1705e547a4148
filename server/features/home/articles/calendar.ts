import type { Dayjs } from 'dayjs'
import { readDateTime } from '../../../../src/shell/dates'
import type { Article } from './article'

/** 春节, year by year from 2027 on. Calendars that are computed are a day off in some years. */
const festivals = [
  '2027-02-06',
  '2028-01-26',
  '2029-02-13',
  '2030-02-03',
  '2031-01-23',
  '2032-02-11',
  '2033-01-31',
  '2034-02-19',
  '2035-02-08',
  '2036-01-28',
  '2037-02-15',
  '2038-02-04',
  '2039-01-24',
  '2040-02-12',
].map(readDateTime)

/** The articles that come out again every year say when; the others stay as old as they are. */
export function releasedOn({ on, beforeFestival, daysAgo, channel }: Article, today: Dayjs): Dayjs | undefined {
  const isSeasonal = !['help', 'notice', 'zhongzhi', 'nongzi', 'tudi', 'jinrong'].includes(channel)
  const inYear = (year: number) => {
    if (on) return readDateTime(`${year}-${on}`)
    return readDateTime(`${year}-01-02`).subtract(daysAgo ?? 0, 'day')
  }
  const days = beforeFestival
    ? festivals.map((festival) => festival.subtract(beforeFestival, 'day'))
    : on || isSeasonal
      ? [-1, 0, 1].map((years) => inYear(today.year() + years))
      : []
  return days.filter((day) => day <= today).at(-1)
}

/** Fills in when the festival is, as in "{春节}" or "{春节前17天}". */
export const withFestival = (text: string, releasedAt: Dayjs) =>
  text.replace(/\{春节(?:前(\d+)天)?\}/g, (_, daysBefore = '0') => {
    const festival = festivals.find((day) => day >= releasedAt) ?? festivals.at(-1)!
    return festival.subtract(Number(daysBefore), 'day').format('M月D日')
  })
