import { fetchControllerRegistration, listGreenhouses } from '../../../src/features/greenhouse-setup/operations'
import { sample } from '../../sample'
import { sampleControllers } from './demo'

export const samples = [
  sample(listGreenhouses, {}),
  sample(fetchControllerRegistration, { file: `${sampleControllers.taken}.json` }),
]
