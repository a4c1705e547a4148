import { defineHandOver } from '@/runtime/pages/handOver'

/** What the fertigation site is told about a machine. */
export const webViewData = defineHandOver<Record<string, string>>('web_view_data')
