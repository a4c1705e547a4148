import { toast } from '@/runtime/feedback/toast'
import { RequestFailed } from '@/runtime/phone/http'
import { $http } from '@/shell/ask'
import { $getUid } from '@/shell/user'
import { bindGreenhouseController, fetchControllerRegistration, type ControllerRegistration } from '../operations'

/** Looks a controller up by its code. Whoever gets nothing has been told why. */
export async function findController(code: string): Promise<ControllerRegistration | undefined> {
  try {
    const { data } = await $http.get(fetchControllerRegistration, { file: `${code}.json` })
    if (data) return data
    toast('无法绑定设备,请检查设备是否通电')
  } catch (error) {
    if (!(error instanceof RequestFailed)) throw error
    const isUnknown = error.statusCode === 404
    toast(isUnknown ? '无法绑定设备,请检查设备是否通电,或者稍后重试' : '第三方接口连接失败,请检查网络设置')
  }
}

/** Puts a controller into a greenhouse. Gives whether it is there; if not, the user has been told why. */
export async function bindController(registration: ControllerRegistration, ghid: number | string): Promise<boolean> {
  // The registration may have fields of these names, too.
  const own = { key: bindGreenhouseController.key, uid: $getUid(), ghid }
  const reply = await $http.get(bindGreenhouseController, { ...registration, ...own }).catch(() => undefined)
  const isBound = Number(reply?.data.code) === 1 && Boolean(reply?.data.result)
  if (!isBound) toast(reply ? reply.data.msg : '网络连接失败,请检查网络设置')
  return isBound
}
