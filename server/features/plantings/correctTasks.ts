/*
 * Brings the open tasks of a planting into line with the current version of its standard. It plans
 * the whole life afresh, pairs each stored task with its counterpart in that plan, then updates,
 * removes or adds tasks where the two disagree. The plan is a shrinking list: take removes what it
 * pairs, so whatever is left at the end has no stored task.
 */
import { and, eq, inArray } from 'drizzle-orm'
import { readDateTime } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { workDigest } from '../standards/corrections'
import { stagesOf as stagesOfProduct } from '../standards/stages'
import { farmOperations, standards } from '../standards/tables'
import { today } from './due'
import { lifeAhead } from './lifeAhead'
import { planTasks } from './plan'
import { stagesOf } from './schedule'
import { plantings, plantingStages } from './tables'

type Planting = typeof plantings.$inferSelect
type Task = typeof farmTasks.$inferSelect
/**
 * Rows ready to insert, where stageId and startsAt are required because take pairs tasks by them.
 */
type PlannedTask = Omit<typeof farmTasks.$inferInsert, 'id'> & Pick<Task, 'stageId' | 'startsAt'>

/** Plans what is still to be done for a planting as its standard says now; what was signed off stays as it was. */
export async function correctTasks(db: Database, planting: Planting) {
  const { id, userId, standardId } = planting
  const [standard] = await shared(db).select().from(standards).where(eq(standards.id, standardId))
  if (!standard) return
  // The version is noted before the check below, so a planting of an edited standard is marked as
  // well although its tasks stay.
  await own(db, userId, plantings).update(id, { plannedBy: standard.version })
  const isUnedited = await shared(db).$count(
    standards,
    and(eq(standards.id, standardId), eq(standards.version, workDigest)),
  )
  // A planting keeps what its farmer's own standard said when it began.
  if (!isUnedited) return

  const planned = await planAnew(db, planting, standard)
  const theirs = own(db, userId, farmTasks)
  const stored = await db
    .select()
    .from(farmTasks)
    .where(inArray(farmTasks.stageId, [...new Set(planned.stageIds)]))
    .orderBy(farmTasks.startsAt, farmTasks.id)
    // A task may be signed off at this moment, and then it stays.
    .for('update')
  const [done, open] = [stored.filter(({ signedOffAt }) => signedOffAt), stored.filter((task) => !task.signedOffAt)]
  // Signed-off tasks claim their counterparts first. Otherwise an open task could take one, or
  // finished work would be inserted again as missing.
  for (const task of done) take(planned.tasks, task)
  for (const task of open) {
    const corrected = take(planned.tasks, task)
    // Work that the standard no longer plans near this day is dropped.
    if (!corrected) await theirs.remove(eq(farmTasks.id, task.id))
    else if (differs(task, corrected)) await theirs.update(task.id, corrected)
  }
  // Only work from today on is added, so a correction doesn't create tasks that are already
  // overdue.
  const missing = planned.tasks.filter(({ startsAt }) => startsAt >= today().toDate())
  if (missing.length) await db.insert(farmTasks).values(missing)
}

/** Stages that are over keep the length that they had in the field. */
async function planAnew(db: Database, planting: Planting, standard: typeof standards.$inferSelect) {
  const known = await stagesOfProduct(db, standard.productId)
  const corrected = await lifeAhead(db, standard.productId, planting.startsOn)
  const schedule = await stagesOf(db, [planting.id])
  // Holds the start of the stage at hand, and moves to its end once its length is settled.
  let ends = readDateTime(planting.startsOn)
  const life = schedule.map((stage) => {
    const { name } = stage
    // A stage that the corrected life doesn't name keeps its stored days, with nothing passed.
    const { days, passed } = { passed: 0, ...(corrected.find((other) => other.name === name) ?? stage) }
    // With a start on 1 March, stored lengths of 10 and 20 days, and today 15 March, the first
    // stage ended on 11 March and keeps its 10 days. The second would end on 31 March, so it takes
    // the corrected length.
    const isOver = ends.add(stage.days, 'day') <= today()
    // Id 0 marks a stage whose name the product's stages don't have.
    const planned = { id: known.find((other) => other.name === name)?.id ?? 0, name, passed }
    ends = ends.add(isOver ? stage.days : days, 'day')
    return { ...planned, days: isOver ? stage.days : days }
  })
  // Life was mapped from the schedule, so the same place means the same stage in both; planTasks'
  // place is used the same way.
  for (const [place, { id, days }] of schedule.entries()) {
    const changed = life[place]!.days
    if (changed !== days) await db.update(plantingStages).set({ days: changed }).where(eq(plantingStages.id, id))
  }
  const operations = await db.select().from(farmOperations).where(eq(farmOperations.standardId, standard.id))
  const tasks: PlannedTask[] = planTasks(life, operations, planting.startsOn).map(({ place, ...task }) => ({
    ...task,
    userId: planting.userId,
    stageId: schedule[place]!.id,
    title: planting.cropName + task.operation,
  }))
  // Stages marked with 0 are left out, so their stored tasks are neither loaded nor changed.
  return { tasks, stageIds: schedule.filter((_, place) => life[place]!.id).map(({ id }) => id) }
}

const dayLength = 24 * 60 * 60 * 1000

/** Takes the task out of a plan that stands for a stored one: the same work of the same stage, on a day nearby. */
function take(planned: PlannedTask[], { stageId, operation, startsAt, cycle }: Task): PlannedTask | undefined {
  // For repeated work the reach stays below half a cycle, so a task can't be paired with the next
  // round: a cycle of 7 gives 3 days, a cycle of 1 only the same day. Other work may move by up to
  // 10 days.
  const reach = cycle ? (cycle - 1) / 2 : 10
  const distance = (task: PlannedTask) => Math.abs(Number(task.startsAt) - Number(startsAt)) / dayLength
  const [nearest] = planned
    .filter((task) => task.stageId === stageId && task.operation === operation && distance(task) <= reach)
    .sort((one, other) => distance(one) - distance(other))
  // Removes it from the caller's own array, so one planned task can't stand for two stored ones.
  if (nearest) planned.splice(planned.indexOf(nearest), 1)
  return nearest
}

/**
 * Compares only the fields that the plan sets. They are compared as text because two Date objects
 * for the same moment are never equal by identity.
 */
const differs = (task: Task, corrected: PlannedTask) =>
  Object.entries(corrected).some(([name, value]) => String(value) !== String(task[name as keyof Task]))
