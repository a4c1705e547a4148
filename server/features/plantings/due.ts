import { and, asc, count, desc, eq, gte, isNull, lt, type SQL } from 'drizzle-orm'
import type { Dayjs } from 'dayjs'
import type { PlotTasks } from '../../../src/features/fieldwork/operations'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { plantings, plantingStages } from '../plantings/tables'
import { taskRecord } from './records'
import { farmTasks } from './tables'

/** Since when it is today, and since when this week. */
export const today = () => shanghai().startOf('day')
export const monday = () => today().subtract((today().day() + 6) % 7, 'day')

const whereGrowing = and(isNull(plantings.finishedAt), isNull(plantings.deletedAt))

/** Work on what still grows, on any of so many days. */
const whereDue = (first: Dayjs, days: number) =>
  and(whereGrowing, lt(farmTasks.startsAt, first.add(days, 'day').toDate()), gte(farmTasks.endsAt, first.toDate()))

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
  byPlot(
    await tasksWithPlots(db, user, whereDue(today(), 1)).orderBy(
      asc(plantings.plotId),
      asc(farmTasks.startsAt),
      asc(farmTasks.id),
    ),
  )

/** Nobody goes through more of it at once. */
const mostOverdue = 200

/** What should have been done before today, the latest first. */
export async function listOverdue(db: Database, user: number) {
  const whereMissed = and(whereGrowing, isNull(farmTasks.signedOffAt), lt(farmTasks.endsAt, today().toDate()))
  return byPlot(
    await tasksWithPlots(db, user, whereMissed).orderBy(desc(farmTasks.endsAt), desc(farmTasks.id)).limit(mostOverdue),
  )
}

function byPlot(due: { task: typeof farmTasks.$inferSelect; plotId: number; plotName: string }[]): PlotTasks[] {
  const plots = new Map<number, PlotTasks>()
  for (const { task, plotId, plotName } of due) {
    const plot = plots.get(plotId) ?? { massif_id: plotId, massif_name: plotName, taskList: [] }
    plots.set(plotId, plot)
    plot.taskList.push(taskRecord(task))
  }
  return [...plots.values()]
}

/** Work ends with the planting for which it was. */
export async function hasEnded(db: Database, user: number, { stageId }: typeof farmTasks.$inferSelect) {
  if (!stageId) return false
  const [planting] = await own(db, user, plantings)
    .select({ finishedAt: plantings.finishedAt, deletedAt: plantings.deletedAt }, eq(plantingStages.id, stageId))
    .innerJoin(plantingStages, eq(plantingStages.plantingId, plantings.id))
  return Boolean(planting?.finishedAt || planting?.deletedAt)
}
