/*
 * Checks the list of plantings against the demo farm: first that areas come from the plantings,
 * then how the overview, the groups by plot and the crop counters change once plantings are
 * finished or deleted. The expected figures depend on the demo data and on each test leaving the
 * rows as the next one needs them.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer, newIdempotencyKey } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { plantings } from './tables'
import {
  deletePlanting,
  finishPlanting,
  listPlantings,
  loadPlantingCropCounters,
} from '@/features/plantings/operations'
import { ask } from '@/shell/ask'

test('what is planted counts, not the plot on which it grows', async () => {
  await askAsDemoFarmer()
  await db.update(plantings).set({ plantedArea: 0.5 }).where(eq(plantings.id, 101))
  const { data } = await ask(listPlantings)
  expect(data.landPlantList![0]!.plantList[0]).toMatchObject({ plant_id: 101, massif_area: 0.5 })
  // The next test expects 8 mu in total, with 3 of them from this planting.
  await db.update(plantings).set({ plantedArea: 3 }).where(eq(plantings.id, 101))
})

test('a planting ends once, and counts from then on only as history', async () => {
  await askAsDemoFarmer()
  const load = async () => (await ask(listPlantings)).data
  const before = await load()
  expect(before.overview).toMatchObject({ plantArea: 8, massifNum: 6, plantBatchNum: 4 })
  // Seven plantings on four plots, though only four still grow: finished ones such as 105 stay
  // listed.
  expect(before.landPlantList?.map(({ plantList }) => plantList.map(({ plant_id }) => plant_id))).toEqual([
    [101, 105],
    [102],
    [103, 106],
    [108, 104],
  ])
  expect(before.landPlantList![0]!.plantList).toMatchObject([
    { state: 1, all_days: 155, plant_growth_name: '结果期', product_type: 1 },
    { state: 3, all_days: 158, finish_task_num: 0 },
  ])

  // A fresh key makes each call a request of its own, so a second ending is really tried.
  const end = async (operation: typeof finishPlanting, pid: number) =>
    (await ask(operation, { pid }, newIdempotencyKey())).data.success
  expect(await end(finishPlanting, 101)).not.toBe('error')
  expect(await end(finishPlanting, 102)).not.toBe('error')
  expect(await end(deletePlanting, 101)).toBe('error')
  expect(await end(deletePlanting, 103)).not.toBe('error')
  expect(await end(finishPlanting, 103)).toBe('error')
  // Deleting only marks the planting; its row remains.
  expect(await db.$count(plantings, eq(plantings.id, 103))).toBe(1)

  const after = await load()
  expect(after.overview).toMatchObject({ plantArea: 1, plantBatchNum: 1 })
  expect(after.plantNumlist?.map(({ plant_name }) => plant_name)).toEqual(['生菜'])
  const counters = { name: '番茄', product_id: 29, product_type: '1', plant_info_id: 101 }
  expect((await ask(loadPlantingCropCounters, counters)).data).toMatchObject({ id: 29, taskNumber: 0, binghai: 12 })
})
