import { $h5_address } from '@/shell/settings'
import type { BatchTraceInfo } from './operations'

/** Where any phone sees how a batch with codes grew. */
export const tracePage = ({ trace_code }: BatchTraceInfo) =>
  `${$h5_address}/pages/H5ShareView/traceCodeInfo/traceCodeInfo?traceCode=${trace_code}`
