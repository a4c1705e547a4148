/*
 * Checks that the estimate of the servers' clock, which lasts from one answer to the next,
 * survives slow answers and a missing Date header.
 */
import { expect, test, vi } from 'vitest'
import { learnServerTime, serverNow } from './clock'

test('the time is the servers’, however wrong the phone is and however long an answer takes', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-01T08:00:00Z') })
  const wrongBy = () => Math.abs(serverNow() - Date.parse('2027-01-01T11:30:00.700Z'))
  const answer = (secondsUnderWay: number) =>
    learnServerTime('Fri, 01 Jan 2027 11:30:00 GMT', Date.now() - secondsUnderWay * 1000)

  expect(serverNow()).toBe(Date.now())
  answer(20)
  expect(wrongBy()).toBeLessThan(20_000)
  answer(0.1)
  expect(wrongBy()).toBeLessThan(1000)
  // This answer allows 3:30:00 to 3:30:21 ahead, which already contains the estimate.
  answer(20)
  learnServerTime(null, Date.now())
  expect(wrongBy()).toBeLessThan(1000)
  vi.useRealTimers()
})
