/*
 * Loads a planting with its stages and tasks and turns them into the schedule that the user sees.
 * findPlanting comes first and settles whether the planting is the user's and not deleted;
 * scheduleOf takes the row it is given without checking again. The list of plantings shares
 * stagesOf and productTypeOf.
 */
import { and, asc, eq, inArray, isNotNull, isNull } from 'drizzle-orm'
import type { PlantingSchedule } from '../../../src/features/plantings/operations'
import { wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { own } from '../../own'
import { taskRecord } from './taskRecord'
import { farmTasks } from '../fieldwork/tables'
import { stages as stagesOfCrops } from '../standards/tables'
import { dayOf, stageOn } from './growth'
import { plantings, plantingStages } from './tables'

type Planting = typeof plantings.$inferSelect

/** One of the user's own plantings. A deleted one is gone for them. */
export const findPlanting = (db: Database, user: number, id: string): Promise<Planting | undefined> =>
  own(db, user, plantings).find(and(eq(plantings.id, wholeNumber(id)), isNull(plantings.deletedAt)))

/** 1 for a crop of the catalogue, 2 for one of the user's own. */
export const productTypeOf = ({ productId, cropId }: Planting) => (productId === cropId ? 1 : 2)

/** The stages of some plantings, those of each in their order. */
export const stagesOf = (db: Database, ids: number[]) =>
  db.select().from(plantingStages).where(inArray(plantingStages.plantingId, ids)).orderBy(asc(plantingStages.position))

/**
 * The id decides between tasks that start at the same moment, so their order stays the same from
 * one load to the next.
 */
const tasksOf = (db: Database, plantingId: number) =>
  db
    .select({ task: farmTasks })
    .from(farmTasks)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .where(eq(plantingStages.plantingId, plantingId))
    .orderBy(asc(farmTasks.startsAt), asc(farmTasks.id))

/**
 * A crop counts as perennial once at least one stage of its standards is tied to a day of the
 * year.
 */
const isPerennial = (db: Database, cropId: number) =>
  db.$count(stagesOfCrops, and(eq(stagesOfCrops.productId, cropId), isNotNull(stagesOfCrops.yearDay)))

/** What is to be done for a planting, stage by stage, and where it stands today. */
export async function scheduleOf(db: Database, planting: Planting): Promise<PlantingSchedule> {
  const stages = await stagesOf(db, [planting.id])
  const tasks = (await tasksOf(db, planting.id)).map(({ task }) => task)
  // There may be no current stage; then the name is empty and the numbers are 0. Otherwise
  // plant_growth_day and all_days both refer to that stage, such as day 40 of 40. Plot name and
  // area come from the planting's own copy, not from the plot as it is now.
  const current = stageOn(stages, dayOf(planting))
  return {
    plant_name: planting.cropName,
    start_date: planting.startsOn,
    massif_name: planting.plotName,
    massif_area: planting.plotArea,
    plant_count: planting.plantedArea,
    thumb: planting.picture,
    product_type: productTypeOf(planting),
    plant_growth_name: current?.stage.name ?? '',
    plant_life_sort: current?.place ?? 0,
    plant_growth_day: current?.day ?? 0,
    all_days: current?.stage.days ?? 0,
    all_task_num: tasks.length,
    finish_task_num: tasks.filter(({ signedOffAt }) => signedOffAt).length,
    goes_on: Boolean(planting.cropId && (await isPerennial(db, planting.cropId))),
    lifelist: stages.map(({ id, name, position }) => ({
      qv_growth_id: id,
      title: name,
      life_sort: position,
      tasklist: tasks.filter(({ stageId }) => stageId === id).map((task) => taskRecord(task, planting.enteredAt)),
    })),
  }
}
