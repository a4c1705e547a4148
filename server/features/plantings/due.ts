import { and, asc, count, desc, eq, gt, gte, isNull, lt, or, type SQL } from 'drizzle-orm'
import type { Dayjs } from 'dayjs'
import type { PlotTasks } from '../../../src/features/fieldwork/operations'
import { shanghai } from '../../../src/shell/dates'
import { grouped } from '../../../src/shell/grouped'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { plantings, plantingStages } from './tables'
import { taskRecord, whereOverdue } from './taskRecord'

/** Since when it is today, and since when this week. */
export const today = () => shanghai().startOf('day')
export const monday = () => today().subtract((today().day() + 6) % 7, 'day')

/** For how many days what was missed in an orchard still waits to be signed off once the next year's work has begun. */
const daysToCatchUp = 60

const whereGrowing = () => {
  const recently = today().subtract(daysToCatchUp, 'day').toDate()
  const goesOn = and(eq(plantings.goesOn, true), gt(farmTasks.endsAt, recently))
  return and(isNull(plantings.deletedAt), or(isNull(plantings.finishedAt), goesOn))
}

/** Work on what still grows, on any of so many days. */
const whereDue = (first: Dayjs, days: number) =>
  and(whereGrowing(), lt(farmTasks.startsAt, first.add(days, 'day').toDate()), gte(farmTasks.endsAt, first.toDate()))

export async function countDue(db: Database, user: number, first: Dayjs, days: number, which?: SQL): Promise<number> {
  const [due] = await own(db, user, farmTasks)
    .select({ tasks: count() }, and(whereDue(first, days), which))
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .innerJoin(plantings, eq(plantings.id, plantingStages.plantingId))
  return due!.tasks
}

const tasksWithPlots = (db: Database, user: number, which?: SQL) =>
  own(db, user, farmTasks)
    .select({ task: farmTasks, plotId: plantings.plotId, plotName: plantings.plotName }, which)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .innerJoin(plantings, eq(plantings.id, plantingStages.plantingId))

/** What is to be done today, or was already, plot by plot. */
export const listDueToday = async (db: Database, user: number) =>
  byPlot(await tasksWithPlots(db, user, whereDue(today(), 1)).orderBy(asc(farmTasks.startsAt), asc(farmTasks.id)))

/** More than a user goes through at once. */
const mostOverdue = 200

/** What should have been done before today. Of too much, the latest. */
export async function listOverdue(db: Database, user: number) {
  const whereSinceEntry = or(isNull(plantings.enteredAt), gte(farmTasks.endsAt, plantings.enteredAt))
  const whereMissed = and(whereGrowing(), whereOverdue(), whereSinceEntry)
  const latestFirst = tasksWithPlots(db, user, whereMissed).orderBy(desc(farmTasks.endsAt), desc(farmTasks.id))
  const missed = await latestFirst.limit(mostOverdue)
  return byPlot(missed.sort(({ task: one }, { task: other }) => +one.startsAt - +other.startsAt || one.id - other.id))
}

/** Signing work off moves no plot to another place: the next tap would hit another crop. */
const byPlot = (tasks: { task: typeof farmTasks.$inferSelect; plotId: number; plotName: string }[]): PlotTasks[] =>
  [...grouped(tasks, ({ plotId }) => plotId)]
    .sort(([one], [other]) => one - other)
    .map(([massif_id, onIt]) => ({
      massif_id,
      massif_name: onIt.at(-1)!.plotName,
      taskList: onIt.map(({ task }) => taskRecord(task)),
    }))

/** Work ends with the planting for which it was, but for trees and vines that go on. */
export async function hasEnded(db: Database, user: number, { stageId }: typeof farmTasks.$inferSelect) {
  if (!stageId) return false
  const [found] = await own(db, user, plantings)
    .select({ planting: plantings }, eq(plantingStages.id, stageId))
    .innerJoin(plantingStages, eq(plantingStages.plantingId, plantings.id))
  return Boolean(found?.planting.deletedAt || (found?.planting.finishedAt && !found.planting.goesOn))
}
