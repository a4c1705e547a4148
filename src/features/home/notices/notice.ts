import { defineHandOver } from '@/runtime/pages/handOver'
import type { Notice } from './operations'

/** The tapped announcement or help article. */
export const tappedNotice = defineHandOver<Notice>('notice', { isPublic: true })
