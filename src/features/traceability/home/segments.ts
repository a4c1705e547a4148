import type { TraceState } from '../batches/operations'

export interface Segment {
  tagid: number
  title: string
  states: TraceState[]
  /** Stands there without a batch: what is missing, what to do about it, and the button that leads there. */
  none: { text: string; advice?: string; button?: string }
}

const notTraceable = '您暂时还没有可追溯的作物信息'

/** Where a batch stands as soon as it has codes. */
export const traced: Segment = {
  tagid: 1,
  title: '追溯中',
  states: [1],
  none: { text: notTraceable, advice: '赶快去种植吧', button: '马上创建' },
}

/** In which order batches are shown, by how far they can be traced. */
export const segments: Segment[] = [
  traced,
  {
    tagid: 2,
    title: '可追溯',
    states: [2],
    none: { text: notTraceable, advice: '赶快去完成种植任务吧', button: '马上发布' },
  },
  {
    tagid: 3,
    title: '不可追溯',
    states: [0, -1, -2],
    none: { text: '您暂时还没有不可追溯的作物信息', advice: '赶快去种植吧', button: '马上发布' },
  },
  { tagid: 4, title: '已下架', states: [3], none: { text: '您暂时没有已经下架的作物追溯信息' } },
]
