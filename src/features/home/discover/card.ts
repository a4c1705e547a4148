/*
 * Carries one discover card between pages under the name 'discoverInfo'.
 */
import { defineHandOver } from '@/runtime/pages/handOver'
import type { DiscoverCard } from './operations'

export const discoverInfo = defineHandOver<DiscoverCard>('discoverInfo', { isPublic: true })
