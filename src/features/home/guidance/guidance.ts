import { defineHandOver } from '@/runtime/pages/handOver'
import type { GuidanceArticle } from './operations'

/** The tapped article. */
export const tappedGuidance = defineHandOver<GuidanceArticle>('nongjizhidao', { isPublic: true })
