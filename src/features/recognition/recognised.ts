import { defineHandOver } from '@/runtime/pages/handOver'
import type { Match } from './matches'

export interface Recognised {
  crop: string
  /** The address of the copy that the server keeps. */
  photo: string
  matches: Match[]
  /** Photos of the crop can't be told apart yet: `matches` are all diseases that it may have. */
  isNotLearnt?: boolean
}

export const recognised = defineHandOver<Recognised>('recognised')
