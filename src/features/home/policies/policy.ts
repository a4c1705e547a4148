import { defineHandOver } from '@/runtime/pages/handOver'
import type { Policy } from './operations'

/** The tapped policy. */
export const tappedPolicy = defineHandOver<Policy>('policy', { isPublic: true })
