import { fetchResult } from '@/shell/ask'
import { $h5_address } from '@/shell/settings'
import { getBatchTraceInfo } from './operations'

/** Where any phone sees how a batch grew; nothing for one without codes. */
export async function tracePageOf(plant_id: number) {
  const info = await fetchResult(getBatchTraceInfo, { plant_id })
  if (!info?.trace_code) return undefined
  const webFront = info.h5_address || $h5_address
  return `${webFront}/pages/H5ShareView/traceCodeInfo/traceCodeInfo?traceCode=${info.trace_code}`
}
