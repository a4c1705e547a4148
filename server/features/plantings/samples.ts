import { loadPlantingSchedule } from '../../../src/features/plantings/operations'
import { sample } from '../../sample'
import { plantings } from './tables'

export const samples = [sample(loadPlantingSchedule, { plant_id: 101 })]

/** Other things happen on the same days. */
export const published = [plantings.startsOn]
