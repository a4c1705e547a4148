import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { currentPage } from '@/runtime/pages/openPages'
import { scanCode } from '@/runtime/phone/scanner'
import { deviceCode } from './deviceCode'
import type { DeviceKind } from './deviceKinds'

/** Adds a device by the code printed on it; `scanned` is called as soon as the scanner has closed. */
export const addDeviceByScan = singleFlight(async (kind: DeviceKind, scanned: () => void) => {
  const { find } = kind
  if (!find) return toast(`很抱歉,暂不支持添加${kind.name}设备`)

  const code = await scanCode().then(deviceCode, () => undefined)
  scanned()
  if (code === undefined) return toast('扫码错误，请重试')
  if (!code) return

  const page = currentPage()
  const goOn = await whileLoading('请稍候', () => find(code), { mask: true }).catch(() => toast('网络请求失败'))
  // The user may have opened another page meanwhile.
  if (currentPage() === page) await goOn?.()
})
