import { defineHandOver } from '@/runtime/pages/handOver'
import type { CameraAlert } from './operations'

/** The alerts of one camera, for the list of them. */
export const cameraMessages = defineHandOver<CameraAlert[]>('qingliaoDeviceMessageList')

/** The alert that was tapped in a list, for its own page. */
export const tappedAlert = defineHandOver<CameraAlert>('info')
