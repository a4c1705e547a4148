import { and, desc, eq, lt } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { crops, type Crop } from '../../pictures/crops'
import { farmTasks } from '../fieldwork/tables'
import { ownStandard } from '../standards/demo'
import { standards } from '../standards/tables'
import { createPlanting } from './createPlanting'
import { plantings, plantingStages, plots } from './tables'

const today = () => shanghai().startOf('day')
/** A time on a day that lies so many days from today. */
const at = (day: number, hour: number) => today().add(day, 'day').hour(hour).toDate()

/** What a planting looks like during a stage, by what the stage's name contains. */
const looks = [
  [/准备/, 'soil'],
  [/苗|莲座/, 'seedling'],
  [/蔓|蕾|花/, 'flower'],
  [/./, 'fruit'],
] as const
export type Look = (typeof looks)[number][1]

export const photoOf = (crop: Crop, look: Look) =>
  look === 'fruit' ? `task-${crops[crop]}.jpg` : `task-${crops[crop]}-${look}.jpg`

const lookIn = (stage: string) => looks.find(([words]) => words.test(stage))![1]

/** Everything that the demo farmer grows and grew; days are counted from today. */
const batches: {
  id: number
  plot: number
  crop: Crop
  area: number
  starts: number
  finished?: number
  deleted?: number
  delisted?: number
}[] = [
  { id: 105, plot: 101, crop: '番茄', area: 3, starts: -272, finished: -115 },
  { id: 106, plot: 103, crop: '黄瓜', area: 2, starts: -170, finished: -60, delisted: -20 },
  { id: 104, plot: 104, crop: '辣椒', area: 1, starts: -150, finished: -3 },
  { id: 101, plot: 101, crop: '番茄', area: 3, starts: -109 },
  { id: 102, plot: 102, crop: '草莓', area: 2, starts: -168 },
  { id: 107, plot: 103, crop: '生菜', area: 2, starts: -58, deleted: -50 },
  { id: 103, plot: 103, crop: '黄瓜', area: 2, starts: -44 },
  { id: 108, plot: 104, crop: '生菜', area: 1, starts: 0 },
]

/** Where the greenhouses stand. */
const home = { address: '山东省潍坊市寿光市孙家集街道三元朱村', latitude: 36.81, longitude: 118.69 }

/** The tasks around today keep ids by which other demo data speaks of them. */
const tasksAround = [
  { id: 101, title: '番茄整枝打杈', day: -1 },
  { id: 102, title: '草莓除草', day: -1 },
  { id: 103, title: '番茄滴灌', day: 0 },
  { id: 104, title: '黄瓜追肥', day: 0 },
  { id: 105, title: '草莓查蓟马', day: 0 },
  { id: 106, title: '番茄采收', day: 1 },
]

/** A farm with its past: what was finished, what grows, and what is to be done today. */
export async function fill(db: Database) {
  await db.insert(plots).values(
    [
      { id: 101, name: '1号番茄棚', area: 3, ...home },
      { id: 102, name: '2号草莓棚', area: 2, ...home },
      { id: 103, name: '3号黄瓜棚', area: 2, ...home },
      { id: 104, name: '育苗棚', area: 1, ...home },
      { id: 105, name: '北坡苹果园', area: 18, address: '山东省潍坊市寿光市洛城街道屯西村' },
      { id: 106, name: '河东葡萄园', area: 6.5, address: '山东省潍坊市寿光市洛城街道寨里村' },
    ].map((plot) => ({ ...plot, userId: demoUser.id })),
  )

  const grown = new Map<string, number>()
  for (const { id, plot, crop, area, starts, finished, deleted, delisted } of batches) {
    const number = (grown.get(crop) ?? 0) + 1
    grown.set(crop, number)
    const firstDay = today().add(starts, 'day')
    await createPlanting(db, {
      id,
      userId: demoUser.id,
      plotId: plot,
      standardId: await findStandard(db, crop === '草莓' ? ownStandard : `${crop}，绿色，日光温室`),
      plantedArea: area,
      startsOn: firstDay.format('YYYY-MM-DD'),
      batchName: `${crop}-${firstDay.format('YYYYMMDD')}-0${number}`,
    })
    const dayOr = (day?: number) => (day === undefined ? null : at(day, 17))
    const end = { finishedAt: dayOr(finished), deletedAt: dayOr(deleted), delistedAt: dayOr(delisted) }
    await db.update(plantings).set(end).where(eq(plantings.id, id))
    await signOffUntil(db, id, at((finished ?? deleted ?? -1) + 1, 0), crop)
  }

  for (const { id, title, day } of tasksAround) {
    await db
      .update(farmTasks)
      .set({ id })
      .where(and(eq(farmTasks.title, title), eq(farmTasks.startsAt, at(day, 8))))
  }
  // One was forgotten.
  await db
    .update(farmTasks)
    .set({ signedOffAt: null, isRewarded: false, photos: null })
    .where(and(eq(farmTasks.title, '番茄查烟粉虱'), eq(farmTasks.startsAt, at(-4, 8))))
}

async function findStandard(db: Database, name: string) {
  const [standard] = await db.select().from(standards).where(eq(standards.name, name))
  return standard!.id
}

/** The work of each day was signed off on that day, and the last of each stage was photographed. */
async function signOffUntil(db: Database, plantingId: number, end: Date, crop: Crop) {
  const schedule = await db.select().from(plantingStages).where(eq(plantingStages.plantingId, plantingId))
  for (const { id, name } of schedule) {
    const whereDone = and(eq(farmTasks.stageId, id), lt(farmTasks.endsAt, end))
    await db.update(farmTasks).set({ signedOffAt: farmTasks.endsAt, isRewarded: true }).where(whereDone)
    const [last] = await db.select().from(farmTasks).where(whereDone).orderBy(desc(farmTasks.endsAt)).limit(1)
    if (last)
      await db
        .update(farmTasks)
        .set({ photos: photoOf(crop, lookIn(name)) })
        .where(eq(farmTasks.id, last.id))
  }
}
