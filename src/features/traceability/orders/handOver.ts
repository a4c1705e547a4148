import { defineHandOver } from '@/runtime/pages/handOver'
import type { TraceCodeOrder } from './operations'

/** The order that an administrator ships. */
export const orderToShip = defineHandOver<TraceCodeOrder>('account')
