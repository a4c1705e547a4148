import type { Query } from '@/runtime/pages/link'
import type { Kind } from './kind'
import { modes } from './menu/modes'
import { types } from './types'

/** Which kind of knowledge a page shows. Each way to it names the kind in its own words. */
export const kindOf = ({ index, type = index, mode }: Query): Kind | undefined => types[type ?? ''] ?? modes[mode ?? '']
