import {
  loadCropPestKnowledge,
  loadDiseaseMedicines,
  loadSolutionPlans,
} from '../../../src/features/knowledge/operations'
import { sample } from '../../sample'

export const samples = [
  sample(loadCropPestKnowledge, { cropid: 29 }),
  sample(loadDiseaseMedicines, { diseaseid: 1001 }),
  sample(loadSolutionPlans, { flagInfo: '11115' }),
]
