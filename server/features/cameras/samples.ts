/*
 * Gives each camera operation example fields to be asked with. They rely on the cameras that the
 * demo data stores, so codes come from `sampleCameras` and are not repeated here.
 */
import {
  bindCamera,
  bindCameraToGreenhouse,
  cameraCode,
  checkCameraCode,
  clearCameraAlertBadge,
  disableCameraDiseaseWatch,
  getCameraByCode,
  getCameraDetail,
  getCameraStreamUrl,
  listCameraAlerts,
  listCameras,
  renameCamera,
  setCameraWatchedCrop,
} from '../../../src/features/cameras/operations'
import { sample } from '../../sample'
import { sampleCameras } from './demo'
import { cameraAlerts } from './tables'

/**
 * The first free code, QL20260718; the default only matters if the list were empty.
 */
const [free = ''] = sampleCameras.free
/**
 * Shared by both ways of binding; the one to a greenhouse replaces `ghId`.
 */
const binding = {
  deviceId: free,
  plantType: 3,
  deviceImage: '',
  devicePlant: '西红柿',
  deviceName: '育苗棚',
  deviceInfoImage: '',
  ghId: '',
}

/**
 * Id 1 and the `taken` code mean the same camera, provided the demo cameras were the first rows in
 * a new table, where ids count from 1.
 */
export const samples = [
  sample(listCameras, {}),
  sample(listCameraAlerts, {}),
  sample(clearCameraAlertBadge, {}, { isAlike: true }),
  sample(checkCameraCode, { equipmentCode: sampleCameras.taken }, { code: cameraCode.bound }),
  sample(getCameraByCode, { equipmentCode: free }, { isAlike: true }),
  sample(bindCamera, binding),
  sample(bindCameraToGreenhouse, { ...binding, ghId: '101' }),
  sample(getCameraDetail, { deviceId: sampleCameras.taken }),
  sample(getCameraStreamUrl, { qingliaoId: sampleCameras.taken, starTime: 10 }),
  sample(setCameraWatchedCrop, { id: 1, deviceId: sampleCameras.taken, monitoringCrop: '黄瓜', deviceImage: '' }),
  sample(disableCameraDiseaseWatch, { id: 1, cameraControlIsUse: 1, cameraId: sampleCameras.taken }),
  sample(renameCamera, { id: 1, deviceRuleName: '西头番茄棚' }),
]

/** Diseases have the same names for everybody. */
export const published = [cameraAlerts.name]
