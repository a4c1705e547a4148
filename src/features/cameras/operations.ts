import { openOperation, personalOperation } from '@/shell/operation'

const cameraArea = { server: 'iot', path: '/iotQingliao/api' } as const

/** A 青瞭 camera. */
export interface CameraDevice {
  deviceId: string
  deviceRuleName: string
}

export const listCameras = personalOperation<object, { qingliaoInfo: CameraDevice[] }>({
  ...cameraArea,
  key: 40,
  user: 'userId',
})

/** What the server knows of a scanned camera code. */
export const cameraCode = { free: 908, bound: 902, unknown: 107 }

export const checkCameraCode = openOperation<{ equipmentCode: string }, string>({
  ...cameraArea,
  key: 4011,
  method: 'POST',
})
