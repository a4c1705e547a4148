/*
 * Defines the hand-over that takes a `SymptomEntry` to its detail page.
 */
import { defineHandOver } from '@/runtime/pages/handOver'
import type { SymptomEntry } from './operations'

export const tappedSymptom = defineHandOver<SymptomEntry>('symptom', { isPublic: true })
