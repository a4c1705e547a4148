/*
 * Tests that warnings are noted once for each crossing of a limit, however late someone looks.
 * Each test stores stations, gives them their settings, moves the clock and then reads the table.
 * The readings follow from the time and the station, not from chance, which is why fixed dates can
 * have known weather.
 */
import { and, eq, inArray } from 'drizzle-orm'
import { afterEach, expect, test, vi } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { demoUser } from '../../demo'
import { fieldStations, fieldWarnings, fieldWarningSettings } from './tables'
import { noteWarnings, startWarnings } from './warnings'

afterEach(() => void vi.useRealTimers())

/**
 * Just Date is replaced, so the timers that the database connection may need keep running. Times
 * are given for Shanghai: 12:00 here is 04:00 UTC.
 */
const goTo = (time: string) => vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${time}+08:00`) })

test('a night of frost leaves one warning, also while nobody looks, and none where it is switched off', async () => {
  goTo('2027-01-10T12:00')
  const now = new Date()
  const station = { userId: demoUser.id, name: '南坡', warnedUntil: now }
  const [{ id: stationId } = { id: 0 }] = await db
    .insert(fieldStations)
    .values({ ...station, code: 'T1' })
    .returning()
  await startWarnings(db, stationId, now)
  const whereFrost = and(eq(fieldWarnings.stationId, stationId), eq(fieldWarnings.reading, 'awd'))
  async function frosts() {
    await noteWarnings(db, demoUser.id)
    return db.$count(fieldWarnings, whereFrost)
  }

  // The station is noted until 12:00 and its last report is from 12:00, so there is nothing new.
  expect(await frosts()).toBe(0)
  goTo('2027-01-11T07:30')
  expect(await frosts()).toBe(1)
  // A second look at the same moment must not store the same frost again.
  expect(await frosts()).toBe(1)
  goTo('2027-01-13T12:00')
  // Two more nights have passed without a look, and each adds its own warning.
  expect(await frosts()).toBe(3)
  await db.update(fieldWarningSettings).set({ isOn: false }).where(eq(fieldWarningSettings.stationId, stationId))
  goTo('2027-01-15T12:00')
  expect(await frosts()).toBe(3)
})

test('a new station warns of frost, dry air, storm and rain, and says what to do', async () => {
  goTo('2027-01-20T12:00')
  const [station] = await db.insert(fieldStations).values({ userId: demoUser.id, code: 'T2' }).returning()
  await startWarnings(db, station!.id, new Date())
  // These 27 days stay within the 30 that noteWarnings looks back, so the whole span counts.
  goTo('2027-02-16T12:00')
  await noteWarnings(db, demoUser.id)
  const raised = await db.select().from(fieldWarnings).where(eq(fieldWarnings.stationId, station!.id))
  for (const advice of ['防寒防冻', '注意补水', '检查棚膜', '排水、清雪']) {
    expect(raised).toContainEqual(expect.objectContaining({ text: expect.stringContaining(advice) }))
  }
})

test('each of many stations warns', async () => {
  goTo('2027-01-10T12:00')
  const now = new Date()
  // With five settings each, 130 stations have 650 rows, all of which noteWarnings has to read in
  // one list.
  const codes = Array.from({ length: 130 }, (_, place) => `M${place}`)
  const stations = await db
    .insert(fieldStations)
    .values(codes.map((code) => ({ code, userId: demoUser.id, warnedUntil: now })))
    .returning()
  for (const { id } of stations) await startWarnings(db, id, now)
  goTo('2027-01-11T07:30')
  await noteWarnings(db, demoUser.id)
  const ids = stations.map(({ id }) => id)
  const whereFrost = and(inArray(fieldWarnings.stationId, ids), eq(fieldWarnings.reading, 'awd'))
  // A station can have more than one frost in a night, so stations are counted and not warnings.
  const warned = await db.selectDistinct({ id: fieldWarnings.stationId }).from(fieldWarnings).where(whereFrost)
  expect(warned).toHaveLength(stations.length)
})
