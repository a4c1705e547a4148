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

/** Something that a camera recognised. */
export interface CameraAlert {
  id: number
  warnType: keyof typeof alertKinds
  /** What happened, in one line. */
  warnInfo: string
  /** The name of what was recognised, such as a disease. */
  warnBh: string
  /** The camera's photo, a name in the cloud picture store. */
  warnCameraPhoto: string
  /** When it happened, with its day and without. */
  createTime: string
  createTime2: string
}

/** What an alert tells of. */
export const alertKinds = { '0': '疑似病害', '1': '未知人员' }

export interface AlertDay {
  createTime1: string
  list: CameraAlert[]
}

/** What all cameras of the user recognised, the latest first. */
export const listCameraAlerts = personalOperation<object, { qingliaoWarnRuleList: AlertDay[] }>({
  ...cameraArea,
  key: 4002,
  user: 'userId',
  method: 'POST',
})
