import { and, eq, inArray, type InferSelectModel } from 'drizzle-orm'
import { readingKinds, type Reading } from '../../../src/features/stations/readings'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own } from '../../own'
import { lastReportBefore, readingsOf, reportEvery } from './readings'
import { fieldStations, fieldWarnings, fieldWarningSettings } from './tables'

type Station = InferSelectModel<typeof fieldStations>
type Setting = InferSelectModel<typeof fieldWarningSettings>

/** What every station warns of until its user says otherwise: frost, heat, dry air, storm and rain. */
const fromTheStart: { reading: Reading; isBelow: boolean; limit: number }[] = [
  { reading: 'awd', isBelow: true, limit: 0 },
  { reading: 'awd', isBelow: false, limit: 35 },
  { reading: 'asd', isBelow: true, limit: 20 },
  { reading: 'phws', isBelow: false, limit: 10 },
  { reading: 'phyl', isBelow: false, limit: 0 },
]

/** What is to be done about it, after the reading and its limit. */
const advice: Partial<Record<Reading, [below: string, above: string]>> = {
  awd: ['请注意防寒防冻', '请注意通风降温'],
  asd: ['空气干燥，请注意补水', '请注意排湿，谨防病害'],
  phws: ['', '请检查棚膜、支架和防风设施'],
  phyl: ['', '开始下雨或下雪，请注意排水、清雪'],
}

/** Gives a station that has just found its plot the warnings that each one has. */
export async function startWarnings(db: Database, stationId: number, setAt: Date) {
  await db.insert(fieldWarningSettings).values(fromTheStart.map((setting) => ({ ...setting, stationId, setAt })))
}

/** Warnings are noted for at most this time back. */
const longestMemory = 30 * 24 * 60 * 60 * 1000

/** Stores what a user's stations have warned of since the last call. */
export async function noteWarnings(db: Database, user: number) {
  const now = new Date()
  const hasNews = ({ warnedUntil }: Station) => !warnedUntil || warnedUntil < lastReportBefore(now)
  const withNews = (await own(db, user, fieldStations).list()).filter(hasNews).map(({ id }) => id)
  if (!withNews.length) return
  const whereNews = inArray(fieldStations.id, withNews)
  await catchUp(db, async (transaction) => {
    const mine = own(transaction, user, fieldStations)
    const stations = await mine.list(whereNews).orderBy(fieldStations.id).for('update')
    const whereOn = and(eq(fieldWarningSettings.isOn, true), inArray(fieldWarningSettings.stationId, withNews))
    const most = withNews.length * fromTheStart.length
    const settings = await own(transaction, user, fieldWarningSettings).list(whereOn).limit(most)
    const raised = stations.flatMap((station) =>
      settings
        .filter(({ stationId }) => stationId === station.id)
        .flatMap((setting) => raisedBy(setting, station, now)),
    )
    if (raised.length) await transaction.insert(fieldWarnings).values(raised)
    await mine.update(whereNews, { warnedUntil: now })
  })
}

/** A warning for each time that the reading went beyond its limit, however long it stayed there. */
function raisedBy(setting: Setting, station: Station, now: Date) {
  const since = Math.max(station.warnedUntil?.getTime() ?? 0, setting.setAt.getTime(), now.getTime() - longestMemory)
  const reading = setting.reading as Reading
  const warnings = []
  const start = lastReportBefore(new Date(since))
  let wasBeyond = isBeyond(setting, station, start)
  for (let time = start.getTime() + reportEvery; time <= now.getTime(); time += reportEvery) {
    const raisedAt = new Date(time)
    const isNews = !wasBeyond
    wasBeyond = isBeyond(setting, station, raisedAt)
    if (!wasBeyond || !isNews) continue
    const text = describe(setting, valueAt(setting, station, raisedAt))
    warnings.push({ stationId: station.id, reading, raisedAt, text })
  }
  return warnings
}

const valueAt = ({ reading }: Setting, station: Station, time: Date) => readingsOf(station, time)[reading as Reading]

/** The time of day in Shanghai, as "08:00:00". A month has thousands of reports, too many for a library of dates. */
const clockAt = (time: Date) => new Date(time.getTime() + 8 * 60 * 60 * 1000).toISOString().slice(11, 19)

function isBeyond(setting: Setting, station: Station, time: Date): boolean {
  const { isBelow, limit, from, to, setAt } = setting
  const clock = clockAt(time)
  if (time < setAt || clock < from || clock > to) return false
  const value = valueAt(setting, station, time)
  return isBelow ? value < limit : value > limit
}

function describe({ reading, isBelow, limit }: Setting, value: number): string {
  const { name, unit } = readingKinds[reading as Reading]
  const [below, above] = advice[reading as Reading] ?? []
  const about = isBelow ? below : above
  return `${name}${value}${unit}，${isBelow ? '低于' : '高于'}${limit}${unit}${about ? `，${about}` : ''}`
}
