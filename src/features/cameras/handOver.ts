import { defineHandOver } from '@/runtime/pages/handOver'
import type { CameraAlert } from './operations'

/** The alerts of one camera, for the list of them. */
export const cameraMessages = defineHandOver<CameraAlert[]>('qingliaoDeviceMessageList')

/** The alert that was tapped in a list, for its own page. */
export const tappedAlert = defineHandOver<CameraAlert>('info')

/** The alert that a link carries as JSON; nothing where it carries something else. */
export function alertIn(info = ''): CameraAlert | undefined {
  try {
    const alert = JSON.parse(info) as Partial<CameraAlert> | null
    return typeof alert?.warnBh === 'string' ? (alert as CameraAlert) : undefined
  } catch {
    return undefined
  }
}
