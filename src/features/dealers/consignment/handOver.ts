import { defineHandOver } from '@/runtime/pages/handOver'
import type { ConsignmentSale } from './operations'

/** What was tapped in the list of things to be sold. */
export const tappedSale = defineHandOver<ConsignmentSale>('info')
