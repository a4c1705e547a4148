import { defineHandOver } from '@/runtime/pages/handOver'
import type { Match } from './matches'

export interface Recognised {
  crop: string
  /** The address of the copy that the server keeps. */
  photo: string
  matches: Match[]
}

export const recognised = defineHandOver<Recognised>('recognised')
