/*
 * Builds the list of a user's plantings together with the figures above it. One query fetches the
 * plantings, and their stages and open tasks are then loaded for all ids at once and matched in
 * memory, so the number of queries doesn't grow with the list. Finished plantings appear under
 * their plots, but the overview and the areas per crop count only those that still grow.
 */
import { and, count, desc, eq, inArray, isNull, lte } from 'drizzle-orm'
import type { CropArea, FarmOverview, Planting, PlantingList } from '../../../src/features/plantings/operations'
import { shanghai } from '../../../src/shell/dates'
import { grouped } from '../../../src/shell/grouped'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { dayOf, stageOn } from './growth'
import { sumOfAreas } from './plots'
import { productTypeOf, stagesOf } from './schedule'
import { plantings, plantingStages, plots } from './tables'

type Row = typeof plantings.$inferSelect
type Stage = typeof plantingStages.$inferSelect

/** A user's plantings, also finished ones, plot by plot and the newest first. Plots without any are left out. */
export async function plantingsOf(db: Database, user: number): Promise<PlantingList> {
  const rows = await own(db, user, plantings)
    .list(isNull(plantings.deletedAt))
    .orderBy(desc(plantings.startsOn), desc(plantings.id))
  const ids = rows.map(({ id }) => id)
  const stages = grouped(await stagesOf(db, ids), ({ plantingId }) => plantingId)
  const openTasks = await countOpenTasks(db, ids)

  const batches = rows.map((row) => ({ row, stages: stages.get(row.id) ?? [] }))
  const growing = batches.filter(({ row }) => !row.finishedAt)
  // Plots come in the order of their ids. The heading of each takes the plot name stored with its
  // newest planting, not the one in the table of plots.
  const usedPlots = [...grouped(batches, ({ row }) => row.plotId)].sort(([one], [other]) => one - other)
  return {
    overview: overviewOf(growing, await own(db, user, plots).count()),
    plantNumlist: areasOf(growing.map(({ row }) => row)),
    landPlantList: usedPlots.map(([, onIt]) => ({
      massif_name: onIt[0]!.row.plotName,
      plantList: onIt.map(({ row, stages }) => plantingRecord(row, stages, openTasks.get(row.id) ?? 0)),
    })),
  }
}

/** Tasks that have begun and aren't signed off, of plantings that still grow. */
async function countOpenTasks(db: Database, ids: number[]): Promise<Map<number, number>> {
  // The limit is the end of today in Shanghai, so a task that starts later today counts already.
  const whereOpen = and(isNull(farmTasks.signedOffAt), lte(farmTasks.startsAt, shanghai().endOf('day').toDate()))
  const counted = await db
    .select({ id: plantings.id, open: count() })
    .from(farmTasks)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .innerJoin(plantings, eq(plantings.id, plantingStages.plantingId))
    .where(and(inArray(plantings.id, ids), isNull(plantings.finishedAt), whereOpen))
    .groupBy(plantings.id)
  // Plantings without open tasks yield no row here, which is why the caller falls back to 0.
  return new Map(counted.map(({ id, open }) => [id, open]))
}

const daysOf = (stages: Stage[]) => stages.reduce((sum, { days }) => sum + days, 0)

/**
 * For a growing planting all_days is the planned length, the sum of its stages; for a finished one
 * it is the day that dayOf gives. A planting with no current stage gets an empty stage name.
 */
const plantingRecord = (row: Row, stages: Stage[], openTasks: number): Planting => ({
  plant_id: row.id,
  plant_type_id: row.productId,
  plant_name: row.cropName,
  batch_name: row.batchName,
  thumb: row.picture,
  product_type: productTypeOf(row),
  state: row.finishedAt ? 3 : 1,
  start_date: row.startsOn,
  massif_area: row.plantedArea,
  plant_growth_name: stageOn(stages, dayOf(row))?.stage.name ?? '',
  finish_task_num: openTasks,
  all_days: row.finishedAt ? dayOf(row) : daysOf(stages),
})

function overviewOf(growing: { row: Row; stages: Stage[] }[], massifNum: number): FarmOverview {
  const allDays = growing.reduce((sum, { stages }) => sum + daysOf(stages), 0)
  // Days beyond the plan don't count: on day 170 of 155 planned days a planting adds 155, so
  // progress can't pass 100. Without any planned days allDays is 0 and is returned itself, which
  // avoids dividing by zero.
  const passed = growing.reduce((sum, { row, stages }) => sum + Math.min(dayOf(row), daysOf(stages)), 0)
  return {
    plantArea: sumOfAreas(growing.map(({ row }) => row)),
    massifNum,
    plantBatchNum: growing.length,
    plantProgress: allDays && Math.round((passed / allDays) * 100),
  }
}

/**
 * Batches of the same crop name are added up, 3 and 0.5 mu giving 3.5, and the first batch lends
 * its picture.
 */
const areasOf = (growing: Row[]): CropArea[] =>
  [...grouped(growing, ({ cropName }) => cropName)].map(([crop, batches]) => ({
    plant_name: crop,
    plant_area: sumOfAreas(batches),
    head_url: batches[0]!.picture,
  }))
