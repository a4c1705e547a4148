import { defineHandOver } from '@/runtime/pages/handOver'
import type { FieldStation } from './operations'

/** The station that was tapped in a list, for its own page. */
export const qingchouInfo = defineHandOver<FieldStation>('qingchouInfo')
