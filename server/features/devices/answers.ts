/*
 * Answers listCameras with an empty list, whatever is asked.
 */
import { listCameras } from '../../../src/features/devices/operations'
import { answer } from '../../answer'

export const answers = [answer(listCameras, () => ({ qingliaoInfo: [] }))]
