import { defineHandOver } from '@/runtime/pages/handOver'
import type { AutomationRule } from '../operations'

/** The rule that the list's user wants to change, for the editor. */
export const ruleOptionsInfo = defineHandOver<AutomationRule>('ruleOptionsInfo')
