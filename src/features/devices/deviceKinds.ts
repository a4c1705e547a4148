import { toast } from '@/runtime/feedback/toast'
import { openPage } from '@/runtime/pages/stack'
import { RequestFailed, type Response } from '@/runtime/phone/http'
import { cameraCode, checkCameraCode, listCameras, type CameraList } from '@/features/cameras/operations'
import { waitingGreenhouse } from '@/features/greenhouse/creation/handOver'
import { findController } from '@/features/greenhouse/binding/controller'
import { hasController, isReporting, listGreenhouses } from '@/features/greenhouse/list/operations'
import { qingchouInfo } from '@/features/stations/handOver'
import { checkFieldStationCode, listFieldStations } from '@/features/stations/operations'
import { ask } from '@/shell/ask'
import { resultOf, type ReplyEnvelope } from '@/shell/operation'
import { $getUid } from '@/shell/user'

/** One device as the tab shows it. */
export interface Device {
  title: string
  isOnline: boolean
  /** Why it can't be online at all. */
  lack?: string
  open: () => void
}

export interface DeviceKind {
  name: string
  /** What it is called by farmers who don't know our names. */
  commonName: string
  /** Names in the cloud picture store. */
  icon: string
  emptyPicture: string
  /** Devices that can be offline are listed in two sections. */
  canBeOffline?: boolean
  list: () => Promise<Device[]>
  /**
   * Looks a scanned code up, and gives the way to the page that binds the device. Where there is none, the user has been
   * told why. Missing where none can be added.
   */
  find?: (code: string) => Promise<(() => unknown) | void>
}

/** A server that broke down has said nothing about any device, whatever came with its answer. */
async function answerTo<Reply>(request: Promise<Response<Reply>>) {
  const response = await request
  if (response.statusCode >= 500) throw new RequestFailed(response)
  return response
}

/** What index.html has asked for, where it was for this user. */
const askedEarly = () => (window.early?.user === $getUid() ? window.early : undefined)

/** The first list, where it is there before its page: then that page is drawn only once. */
export function firstDevices() {
  const arrived = askedEarly()?.arrived
  return arrived && camerasIn(arrived.data)
}

const camerasIn = (reply: ReplyEnvelope<CameraList>): Device[] =>
  (resultOf(reply)?.qingliaoInfo ?? []).map(({ deviceId, deviceRuleName }) => ({
    title: deviceRuleName,
    isOnline: true,
    open: () => openPage('/pages/wlServices/photoIndex/monitor/monitor', { deviceId }),
  }))

const cameras: DeviceKind = {
  name: '青瞭',
  commonName: '摄像头',
  icon: 'devices/camera.png',
  emptyPicture: 'devices/no-camera.png',

  async list() {
    const early = askedEarly()?.cameras
    // The next time, it would be old.
    delete window.early
    const { data } = (await early) ?? (await answerTo(ask(listCameras)))
    return camerasIn(data)
  },

  async find(code) {
    const { data } = await answerTo(ask(checkCameraCode, { equipmentCode: code }))
    switch (Number(data.code)) {
      case cameraCode.free:
        toast('设备可用', { kind: 'success' })
        return () => openPage('/pages/wlServices/photoIndex/sxtresult/sxtresult', { deviceId: code, dpid: '' })
      case cameraCode.bound:
        return toast(data.msg || '设备已被绑定')
      case cameraCode.unknown:
        return toast('找不到设备')
      default:
        return toast(data.msg || '网络请求失败')
    }
  },
}

const greenhouses: DeviceKind = {
  name: '青庐',
  commonName: '大棚',
  icon: 'devices/greenhouse.png',
  emptyPicture: 'devices/no-greenhouse.png',
  canBeOffline: true,

  async list() {
    const { data } = await answerTo(ask(listGreenhouses))
    return (resultOf(data)?.mapList ?? []).map((greenhouse) => ({
      title: greenhouse.gh_name,
      isOnline: isReporting(greenhouse),
      lack: hasController(greenhouse) ? undefined : '未绑定设备，请添加设备',
      open: () => openPage('/pages/wlServices/agricultural/Inside/newInside', { id: greenhouse.id }),
    }))
  },

  async find(code) {
    const found = await findController(code)
    if (!found) return
    const { ghid, waiting } = found
    return () =>
      ghid
        ? openPage('/pages/wlServices/agricultural/Inside/newInside', { id: ghid })
        : openPage(
            '/pages/wlServices/agricultural/Addshed/newAddshed',
            { id: code },
            waiting && waitingGreenhouse.with(waiting),
          )
  },
}

const guards: DeviceKind = {
  name: '青卫',
  commonName: '安防',
  icon: 'devices/guard.png',
  emptyPicture: 'devices/no-guard.png',
  list: () => Promise.resolve([]),
}

const fieldStations: DeviceKind = {
  name: '青畴',
  commonName: '气象站',
  icon: 'devices/station.png',
  emptyPicture: 'devices/no-station.png',

  async list() {
    const { data } = await answerTo(ask(listFieldStations))
    return (resultOf(data) ?? []).map((station) => ({
      title: station.device_name,
      isOnline: true,
      open: () => openPage('/pages/qingchou/index/jilan-qingchou-index', {}, qingchouInfo.with(station)),
    }))
  },

  async find(code) {
    const { data } = await answerTo(ask(checkFieldStationCode, { equipmentCode: code }))
    if (data.code !== 1) return toast(data.msg)
    return () => openPage('/pages/qingchou/device/addDevice', { id: code })
  },
}

export const deviceKinds = [cameras, greenhouses, guards, fieldStations]
