import { eq, inArray, type InferSelectModel } from 'drizzle-orm'
import { readingKinds, type Reading } from '../../../src/features/stations/readings'
import { shanghai } from '../../../src/shell/dates'
import { catchUp } from '../../carryOut'
import type { Database } from '../../database'
import { own } from '../../own'
import { lastReportBefore, readingsOf, reportEvery } from './readings'
import { fieldStations, fieldWarnings, fieldWarningSettings } from './tables'

type Station = InferSelectModel<typeof fieldStations>
type Setting = InferSelectModel<typeof fieldWarningSettings>

/** What every station warns of until its user says otherwise: frost, dry air, storm and rain. */
const fromTheStart: { reading: Reading; isBelow: boolean; limit: number }[] = [
  { reading: 'awd', isBelow: true, limit: 0 },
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

/** Beyond this nobody misses what a station would have warned of while nobody asked. */
const longestMemory = 30 * 24 * 60 * 60 * 1000

/** Writes down what a user's stations have warned of since somebody last asked. */
export async function noteWarnings(db: Database, user: number) {
  const now = new Date()
  const hasNews = ({ warnedUntil }: Station) => !warnedUntil || warnedUntil < lastReportBefore(now)
  const withNews = (await own(db, user, fieldStations).list()).filter(hasNews).map(({ id }) => id)
  if (!withNews.length) return
  const areThese = inArray(fieldStations.id, withNews)
  await catchUp(db, async (transaction) => {
    const mine = own(transaction, user, fieldStations)
    const stations = await mine.list(areThese).orderBy(fieldStations.id).for('update')
    const settings = await own(transaction, user, fieldWarningSettings).list(eq(fieldWarningSettings.isOn, true))
    const raised = stations.flatMap((station) =>
      settings
        .filter(({ stationId }) => stationId === station.id)
        .flatMap((setting) => raisedBy(setting, station, now)),
    )
    if (raised.length) await transaction.insert(fieldWarnings).values(raised)
    await mine.update(areThese, { warnedUntil: now })
  })
}

/** A warning for each time that the reading went beyond its limit, however long it stayed there. */
function raisedBy(setting: Setting, station: Station, now: Date) {
  const since = Math.max(station.warnedUntil?.getTime() ?? 0, setting.setAt.getTime(), now.getTime() - longestMemory)
  const reading = setting.reading as Reading
  const warnings = []
  for (
    let time = lastReportBefore(new Date(since)).getTime() + reportEvery;
    time <= now.getTime();
    time += reportEvery
  ) {
    const raisedAt = new Date(time)
    if (!isBeyond(setting, station, raisedAt) || isBeyond(setting, station, new Date(time - reportEvery))) continue
    warnings.push({
      stationId: station.id,
      reading,
      raisedAt,
      text: describe(setting, valueAt(setting, station, raisedAt)),
    })
  }
  return warnings
}

const valueAt = ({ reading }: Setting, station: Station, time: Date) => readingsOf(station, time)[reading as Reading]

function isBeyond(setting: Setting, station: Station, time: Date): boolean {
  const { isBelow, limit, from, to, setAt } = setting
  const clock = shanghai(time).format('HH:mm:ss')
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
