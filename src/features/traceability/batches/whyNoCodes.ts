import type { BatchTraceInfo, TraceState } from './operations'

const reasons: Partial<Record<TraceState, string>> = {
  [-1]: '这批作物已删除，不能激活追溯码',
  [-2]: '这批作物没有完成过农事，买家没有可查的内容，不能激活追溯码',
  3: '这批作物已下架，重新上架后才能激活追溯码',
}

/** Why a batch can't have trace codes; '' where it can. One that still grows has no trace information. */
export const whyNoCodes = (trace: BatchTraceInfo | undefined): string =>
  trace ? (reasons[trace.finish_state] ?? '') : '作物还在种植，完成种植后才能激活追溯码'
