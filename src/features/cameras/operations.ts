import { openOperation, personalOperation } from '@/shell/operation'

const cameraArea = { server: 'iot', path: '/iotQingliao/api' } as const

/** A 青瞭 camera. */
export interface CameraDevice {
  deviceId: string
  deviceRuleName: string
}

export interface CameraList {
  qingliaoInfo: CameraDevice[]
}

export const listCameras = personalOperation<object, CameraList>({
  ...cameraArea,
  key: 40,
  user: 'userId',
})

/** What the server knows of a scanned camera code, and why it doesn't bind a camera. */
export const cameraCode = { free: 908, bound: 902, unknown: 107 }

export const checkCameraCode = openOperation<{ equipmentCode: string }, string>({
  ...cameraArea,
  key: 4011,
  method: 'POST',
})

/** A free camera: its initial name, and its photo in the cloud picture store. */
export interface NewCamera {
  equipmentCode: string
  equipmentPhoto: string
}

export const getCameraByCode = personalOperation<{ equipmentCode: string }, { equipmentCodeInfo: NewCamera }>({
  ...cameraArea,
  key: 4007,
  method: 'POST',
})

interface Binding {
  /** The code printed on the camera. */
  deviceId: string
  /** The crop that it will watch, by number, picture and name. */
  plantType: number
  deviceImage: string
  devicePlant: string
  deviceName: string
  deviceInfoImage: string
  /** A greenhouse, or ''. */
  ghId: string
}

const binding = { ...cameraArea, user: 'userId', method: 'POST', untimed: true, changes: 'once' } as const

export const bindCamera = personalOperation<Binding, string>({ ...binding, key: 4012 })

export const bindCameraToGreenhouse = personalOperation<Binding, string>({ ...binding, key: 4017 })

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

/** Only answers: no tab of the app carries a badge. */
export const clearCameraAlertBadge = personalOperation<object, string>({
  ...cameraArea,
  key: 4009,
  user: 'userId',
  method: 'POST',
})

export interface CameraDetail {
  deviceInfo: CameraDevice & {
    id: number
    /** Its latest snapshot, a name in the cloud picture store. */
    devicePhoto: string
  }
  /** Its latest alerts. */
  deviceWarnPhoto: CameraAlert[]
  /** For which diseases it looks out: a single entry. */
  distributionControlInfoList: DiseaseWatch[]
}

export interface DiseaseWatch {
  id: number
  /** 1 while it looks out. */
  cameraControlIsUse: number
  monitoringCrop: string
}

export const getCameraDetail = personalOperation<{ deviceId: string }, CameraDetail>({
  ...cameraArea,
  key: 4003,
  method: 'POST',
  untimed: true,
})

/** Gives the address of the live stream. */
export const getCameraStreamUrl = personalOperation<{ qingliaoId: string; starTime: 10 }, string>({
  ...cameraArea,
  key: 4018,
  method: 'POST',
  untimed: true,
})

/** `id` is that of the watch, `deviceImage` the crop's picture. */
export const setCameraWatchedCrop = personalOperation<
  { id: number; deviceId: string; monitoringCrop: string; deviceImage: string },
  string
>({ ...cameraArea, key: 4005, untimed: true, changes: 'repeatable' })

/** `id` is that of the watch. */
export const disableCameraDiseaseWatch = personalOperation<
  { id: number; cameraControlIsUse: 1; cameraId: string },
  string
>({ ...cameraArea, key: 4004, method: 'POST', untimed: true, changes: 'repeatable' })

export const renameCamera = personalOperation<{ id: number; deviceRuleName: string }, string>({
  ...cameraArea,
  key: 4008,
  method: 'POST',
  untimed: true,
  changes: 'repeatable',
})
