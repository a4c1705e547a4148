import { checkFieldStationCode, listFieldStations } from '../../../src/features/stations/operations'
import { sample } from '../../sample'
import { sampleFieldStations } from './demo'

export const samples = [
  sample(listFieldStations, {}),
  sample(checkFieldStationCode, { equipmentCode: sampleFieldStations.taken }, { code: 0 }),
]
