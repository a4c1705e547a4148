import { defineHandOver } from '@/runtime/pages/handOver'
import type { Match } from './matches'

export interface Recognised {
  crop: string
  /** The address of the copy that the server keeps. */
  photo: string
  matches: Match[]
  /** No spots are to be seen. */
  isHealthy?: boolean
}

export const recognised = defineHandOver<Recognised>('recognised')
