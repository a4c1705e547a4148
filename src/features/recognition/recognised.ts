import { defineHandOver } from '@/runtime/pages/handOver'
import type { Match } from './matches'
import type { KnownDisease } from './operations'

export interface Recognised {
  crop: string
  /** The address of the copy that the server keeps. */
  photo: string
  matches: Match[]
  /** The crop's other diseases that no photo can tell. */
  others: KnownDisease[]
  /** Photos of the crop can't be told apart yet: `matches` are all diseases that it may have. */
  isNotLearnt?: boolean
}

export const recognised = defineHandOver<Recognised>('recognised')
