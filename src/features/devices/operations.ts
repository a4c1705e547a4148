/*
 * Describes the personal request that lists the user's cameras through the 青瞭 path of the IoT
 * server.
 */
import { personalOperation } from '@/shell/operation'

/** A 青瞭 camera. */
export interface CameraDevice {
  deviceId: string
  deviceRuleName: string
}

export const listCameras = personalOperation<object, { qingliaoInfo: CameraDevice[] }>({
  server: 'iot',
  path: '/iotQingliao/api',
  key: 40,
  user: 'userId',
})
