import type { Query } from '@/runtime/pages/link'
import type { Kind } from './kind'
import { kindsByMode } from './menu/kindsByMode'
import { kindsByType } from './kindsByType'

/** Which kind of knowledge a page shows. Each way to it names the kind in its own words. */
export const kindOf = ({ index, type = index, mode }: Query): Kind | undefined =>
  kindsByType[type ?? ''] ?? kindsByMode[mode ?? '']
