/*
 * Checks how relay codes, end times and stored run times become values by actuator index, with the
 * clock held just before a month ends.
 */
import { expect, test, vi } from 'vitest'
import { endTimeAfter, readPlans, runsOf, travelTimes } from './relays'

test('running orders become the remaining seconds of the actuators that they move', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-05-31T23:59:30.900+08:00') })
  expect(endTimeAfter(1800)).toBe('2027-06-01 00:29:30')

  const runs = runsOf([
    { relay: '01', end_time: '2027-06-01 00:01:00' },
    { relay: '02', end_time: '2027-06-01 00:02:00' },
    { relay: '06', end_time: '2027-05-31 23:59:30' },
    { relay: '09', end_time: endTimeAfter(1800) },
    { relay: '12', end_time: '2027-06-01 00:02:00' },
  ])
  // Relays 01 and 02 both move the blind, so the later order wins with 150 seconds. Relay 06 ends
  // this very second and drops out at 0; no actuator has relay 12.
  expect([...runs]).toEqual([
    [1, { relay: '02', seconds: 150 }],
    [0, { relay: '09', seconds: 1800 }],
  ])
})

test('stored run times name the actuators by either relay', () => {
  const times = travelTimes([
    { relay: '01', time: 175 },
    { relay: '04', time: '60' },
    { relay: '09', time: '30,90,150' },
    { relay: '10', time: 5 },
  ])
  // Watering is left out because it stores plans instead of a travel time.
  expect([...times]).toEqual([
    [1, 175],
    [2, 60],
  ])
})

test('watering plans are three numbers or none', () => {
  expect(readPlans('20,40,60')).toEqual([20, 40, 60])
  for (const text of ['', '30', '30,90', '30,90,150,200', 'a,b,c']) expect(readPlans(text)).toBeUndefined()
})
