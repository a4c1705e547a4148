import { loadDiseaseMedicines, loadSolutionPlans } from '../../../src/features/knowledge/operations'
import { sample } from '../../sample'

export const samples = [
  sample(loadDiseaseMedicines, { diseaseid: 101 }),
  sample(loadSolutionPlans, { flagInfo: '11115' }),
]
