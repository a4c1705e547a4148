import { cameraCode, checkCameraCode, listCameraAlerts, listCameras } from '../../../src/features/cameras/operations'
import { sample } from '../../sample'
import { sampleCameras } from './demo'
import { cameraAlerts } from './tables'

export const samples = [
  sample(listCameras, {}),
  sample(listCameraAlerts, {}),
  sample(checkCameraCode, { equipmentCode: sampleCameras.taken }, { code: cameraCode.bound }),
]

/** Diseases have the same names for everybody. */
export const published = [cameraAlerts.name]
