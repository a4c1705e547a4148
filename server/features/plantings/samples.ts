import {
  deletePlanting,
  finishPlanting,
  listPlantings,
  loadPlantingCropCounters,
  loadPlantingSchedule,
} from '../../../src/features/plantings/operations'
import { sample } from '../../sample'
import { plantings } from './tables'

export const samples = [
  sample(listPlantings, {}),
  sample(finishPlanting, { pid: 101 }),
  sample(deletePlanting, { pid: 101 }),
  sample(loadPlantingSchedule, { plant_id: 101 }),
  sample(loadPlantingCropCounters, { name: '番茄', product_id: 29, product_type: '1', plant_info_id: 101 }),
]

/** Other things happen on the same days. */
export const published = [plantings.startsOn]
