/*
 * Checks the wording of ages at the borders between units, and that dates stay Shanghai's.
 */
import { expect, test } from 'vitest'
import { ageText, dateText, readDateTime } from './dates'

const day = 24 * 60 * 60

// 360 days are still short of a year's 365, so they count as 12 months of 30 days.
test.each([
  [-5, '刚刚'],
  [0, '刚刚'],
  [59, '59秒前'],
  [60, '1分钟前'],
  [3600, '1小时前'],
  [29 * day, '29天前'],
  [30 * day, '1月前'],
  [360 * day, '12月前'],
  [365 * day, '1年前'],
  [3650 * day, ''],
])('a reading of %i seconds ago is said to be from %s', (seconds, text) => {
  const now = new Date('2027-07-01T08:00:00+08:00').getTime() + seconds * 1000
  expect(ageText('2027-07-01 08:00:00', now)).toBe(text)
})

test('a time that cannot be read has no age', () => expect(ageText('--')).toBe(''))

test('a date that was read and counted on is still a date of Shanghai', () =>
  expect(dateText(readDateTime('2026-07-20').add(1, 'day'))).toBe('2026-07-21'))
