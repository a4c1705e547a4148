import { dateText, readDateTime, shanghai } from '../src/shell/dates'
import { badRequest, Refusal } from './refusal'

/** A switch as it came in a field; whatever else comes changes nothing. */
export function flag(text: string): boolean {
  if (text !== '0' && text !== '1') throw badRequest
  return text === '1'
}

/** An id or a count as it came in a field; anything else is no request that the app would send. */
export function wholeNumber(text: string): number {
  if (!/^\d{1,9}$/.test(text)) throw badRequest
  return Number(text)
}

/** What was measured, such as an area, as it came in a field; whatever isn't within its bounds is refused. */
export function amount(text: string, { from = 0, below = Infinity, refusal = badRequest } = {}): number {
  const number = /^\s*(\d+\.?\d*|\.\d+)\s*$/.test(text) ? Number(text) : NaN
  if (!(number >= from && number < below)) throw refusal
  return number
}

/** A longitude or latitude as it came in a field; null where there is none. */
export const degrees = (text: string) => (text && Math.abs(Number(text)) <= 180 ? Number(text) : null)

/** How many rows of a list stand before the page that a field names. Operations count pages from 0 or from 1. */
export const rowsBefore = (page: string, pageSize: number, firstPage: 0 | 1) =>
  Math.max(0, wholeNumber(page) - firstPage) * pageSize

/** A day as it came in a field, such as "2027-01-01", also with a time behind it; it must be there, and not far away. */
export function calendarDay(text: string): string {
  const day = text.slice(0, 10)
  const time = readDateTime(day)
  const isNear = Math.abs(time.diff(shanghai(), 'year')) < 50
  if (!isNear || dateText(time) !== day) throw new Refusal(0, '日期有误')
  return day
}

/** The fields of a form that sends only what its user has changed: the rest stays as it is stored. */
export function overStored<Stored extends Record<string, string | number | null>>(
  stored: Stored,
  changed: { [Name in keyof Stored]?: string },
) {
  const texts = Object.entries(stored).map(([name, value]) => [name, String(value ?? '')])
  return { ...Object.fromEntries(texts), ...changed } as Record<keyof Stored, string>
}

/** A text as it came in a field, no longer than that field: both count characters, so that no emoji is cut in half. */
export const limited = (text: string, most: number) => [...text.trim()].slice(0, most).join('')
