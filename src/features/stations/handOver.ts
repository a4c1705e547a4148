import { defineHandOver } from '@/runtime/pages/handOver'
import type { FieldPackage, FieldStation } from './operations'

/** The station that was tapped in a list, for its own page. */
export const qingchouInfo = defineHandOver<FieldStation>('qingchouInfo')

/** The package that was tapped in the list. */
export const proInfo = defineHandOver<FieldPackage>('pro_info')
