import { personalOperation } from '@/shell/operation'
import type { TraceCodeHome } from '../codes/operations'

/**
 * 1 under tracing, 2 traceable but without codes, 3 taken off the shelf; what can't be traced still grows (0), was
 * deleted (-1) or has no farm work to show (-2).
 */
export type TraceState = 1 | 2 | 3 | 0 | -1 | -2

/** What a grower's trace codes are doing. */
export interface TraceSummary {
  userInfo: TraceCodeHome
  /** How often buyers opened a trace page today. */
  sweepRecordSize: number
  /** How many messages they left altogether. */
  leavingMessageSize: number
  trace_code_activate: number
}

export const getTraceOverview = personalOperation<object, TraceSummary>({
  server: 'app',
  path: '/index/api',
  key: 10901,
  user: 'user_id',
})

/** A planting, as what grew on it is traced. */
export interface TraceBatch {
  id: number
  finish_state: TraceState
  batch_name: string
  /** Days since planting, until it ended. */
  plant_growth_day: number
  /** 1 for a crop of the catalogue, else one of the user's own. */
  product_type: number
  /** The crop's picture. */
  thumb_1: string
  /** The day on which it was taken off the shelf. */
  update_date: string
}

/** One group for each state, also where it has no batches. */
export const listBatchesByTraceState = personalOperation<
  object,
  { finish_state: TraceState; finish_state_List: TraceBatch[] }[]
>({ server: 'app', path: '/index/api', key: 1090103, user: 'user_id' })

const personal = { server: 'app', path: '/personal/api' } as const

/** Names the state in which the batch stands: 1 takes it off the shelf, 3 puts it back. */
export const setBatchShelfState = personalOperation<{ plantInfoId: number | string; plantState: 1 | 3 }, string>({
  ...personal,
  key: 1090105,
  user: 'user_id',
  changes: 'repeatable',
})

export interface BatchTraceInfo {
  finish_state: TraceState
  batch_name: string
  /** The first of its codes; '' without any. */
  trace_code: string
  /** How many it has. */
  TraceCount: number
  /** For how many days it keeps, or "暂无". */
  plant_quality_day: number | string
  /** When it was produced, and until when it keeps. Null where no harvest is recorded. */
  plant_start_date: string | null
  plant_end_date: string | null
  /** Where buyers read that it was grown: province and city, or '' where the enterprise has no address. */
  origin: string
}

/** A batch that still grows has none. */
export const getBatchTraceInfo = personalOperation<{ plant_id: number | string }, BatchTraceInfo>({
  ...personal,
  key: 1090505,
  user: 'userId',
})

/** How many codes the user has activated. */
export const countTraceCodes = personalOperation<object, { TraceCount: number }>({
  ...personal,
  key: 1090303,
  user: 'userid',
})

/** Notes when the user last looked after their codes. */
export const recordTraceRequestDate = personalOperation<object, string>({
  ...personal,
  key: 1090302,
  user: 'userid',
  changes: 'repeatable',
})
