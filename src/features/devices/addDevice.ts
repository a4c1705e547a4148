import { toast } from '@/runtime/feedback/toast'
import { scanCode } from '@/runtime/phone/scanner'
import type { DeviceKind } from './deviceKinds'

/** Adds a device by the code printed on it; `scanned` is called as soon as the scanner has closed. */
export async function addDeviceByScan(kind: DeviceKind, scanned: () => void) {
  if (!kind.add) return toast(`很抱歉,暂不支持添加${kind.name}设备`)

  const code = await scanCode().catch(() => undefined)
  scanned()
  if (code === undefined) return toast('扫码错误，请重试')
  if (!code) return
  await kind.add(code).catch(() => toast('网络请求失败'))
}
