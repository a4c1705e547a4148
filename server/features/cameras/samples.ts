import { cameraCode, checkCameraCode, listCameraAlerts, listCameras } from '../../../src/features/cameras/operations'
import { sample } from '../../sample'
import { sampleCameras } from './demo'

export const samples = [
  sample(listCameras, {}),
  sample(listCameraAlerts, {}),
  sample(checkCameraCode, { equipmentCode: sampleCameras.taken }, { code: cameraCode.bound }),
]
