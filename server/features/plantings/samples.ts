import { loadPlantingSchedule } from '../../../src/features/plantings/operations'
import { sample } from '../../sample'

export const samples = [sample(loadPlantingSchedule, { plant_id: 101 })]
