import { openOperation } from '@/shell/operation'
import type { PictureNameList } from '@/shell/pictures'

const answers = { server: 'app', path: '/answer/api' } as const

/** A post as its author's timeline shows it. */
export interface DayPost {
  id: string
  /** Its first four pictures. */
  pic: PictureNameList
  /** How many it has. */
  sfm: number
  remarks: string
}

/** What somebody posted on one day. */
export interface DayGroup {
  day: number
  month: number
  list: DayPost[]
}

interface TimelinePage {
  /** Whose timeline it is; anybody may read it. */
  userId: string
  /** Counts from 0. */
  pageIndex: number
}

export const listUserCircles = openOperation<TimelinePage, { circleInfoMap: DayGroup[] }>({ ...answers, key: '420' })

export const listUserQuestions = openOperation<TimelinePage, { answerInfoMap: DayGroup[] }>({
  ...answers,
  key: '42001',
})

export const listUserSupplyDemand = openOperation<TimelinePage, { denmendInfoMap: DayGroup[] }>({
  ...answers,
  key: '42002',
  untimed: true,
})
