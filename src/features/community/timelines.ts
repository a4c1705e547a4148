import type { DateStyle } from '@/components/posts/DayPosts.vue'
import { openPage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import type { DayGroup } from '@/features/experts/operations'
import { listUserCircles, listUserQuestions, listUserSupplyDemand } from './operations'

export interface Timeline {
  /** What it consists of, as the title bar says. */
  what: string
  load: (userId: string, pageIndex: number) => Promise<DayGroup[] | undefined>
  dates: DateStyle
  /** The one of another user's circle has a heading, and says whose it is also where there is nothing. */
  title?: string
  empty: string
  open: (id: string) => unknown
}

const circle = {
  what: '圈子',
  load: async (userId: string, pageIndex: number) =>
    (await fetchResult(listUserCircles, { userId, pageIndex }))?.circleInfoMap,
  open: (infoId: string) => openPage('/pages/plant/nongyou', { infoId, typeId: 1 }),
}

/** In what the timelines of a user differ. */
export const timelines = {
  ownCircle: { ...circle, dates: 'line', empty: '没有找到发布圈子记录...' },
  othersCircle: { ...circle, dates: 'column', title: '他(她)的圈子', empty: '没有找到发布圈子记录' },
  questions: {
    what: '问答',
    load: async (userId, pageIndex) => (await fetchResult(listUserQuestions, { userId, pageIndex }))?.answerInfoMap,
    dates: 'line',
    empty: '没有找到发布问答记录...',
    open: (infoId) => openPage('/pages/Question/answer/answerlist/answerlist', { infoId, typeId: 2, photoType: 1 }),
  },
  offers: {
    what: '供求',
    load: async (userId, pageIndex) => (await fetchResult(listUserSupplyDemand, { userId, pageIndex }))?.denmendInfoMap,
    dates: 'line',
    empty: '没有找到发布供求记录',
    open: (id) => openPage('/pages/Question/demand/Detailspage/Detailspage', { id }),
  },
} satisfies Record<string, Timeline>
