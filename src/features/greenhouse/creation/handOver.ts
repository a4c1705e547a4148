import { defineHandOver } from '@/runtime/pages/handOver'
import type { WaitingGreenhouse } from '../binding/operations'

/** The greenhouse that waits for a controller which was scanned again. */
export const waitingGreenhouse = defineHandOver<WaitingGreenhouse>('waitingGreenhouse')
