import { toast } from '@/runtime/feedback/toast'
import { RequestFailed } from '@/runtime/phone/http'
import { $http, resultIn } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { $getUid } from '@/shell/user'
import { bindGreenhouseController, fetchControllerRegistration, type ControllerRegistration } from './operations'

export const noAnswer = '网络连接失败,请检查网络设置'

/**
 * Looks a controller up by its code. Toasts the reason where that fails, and the greenhouse where the user has bound it
 * already.
 */
export async function findController(code: string): Promise<ControllerRegistration | undefined> {
  const found = await orSayWhy(fetchController(code), noAnswer)
  if (found?.ghid) toast(`这台设备已在「${found.gh_name}」`, { kind: 'success' })
  return found
}

/** The same without toasts. */
export async function fetchController(code: string): Promise<ControllerRegistration> {
  const response = await $http.get(fetchControllerRegistration, { file: `${code}.json` })
  // A refusal names no device.
  if (!response.data.did) throw new RequestFailed(response)
  return response.data
}

export async function bindController(registration: ControllerRegistration, ghid: number | string) {
  // The registration may have fields of these names, too. What it says of a waiting greenhouse is for the app alone.
  const own = { key: bindGreenhouseController.key, uid: $getUid(), ghid, waiting: '' }
  return resultIn(await $http.get(bindGreenhouseController, { ...registration, ...own }))
}
