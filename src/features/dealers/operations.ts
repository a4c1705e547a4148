import { openOperation, personalOperation } from '@/shell/operation'

const index = { server: 'app', path: '/index/api' } as const

/** 1 is 精选, 2 is 优选. */
export type Grade = 1 | 2

/** 1 for those who sell to households, 2 for those who deal in bulk, 3 for those who do both. */
export type Trade = 1 | 2 | 3

/** A business that buys what farms grow, or sells what they need. */
export interface Dealer {
  id: number
  companyName: string
  /** "暂无" or empty where it is unknown. */
  contactPhone: string
  /** The lists of those whom the user knows leave it out. */
  companyAddress?: string
}

export interface DealerDetails extends Dealer {
  companyAddress: string
  companyType: string
  /** What they deal in, joined with "、". */
  companyManagement: string
  legalPerson: string
  /** "0" as long as the user hasn't collected them. */
  crid: string
}

/** Pages count from 0. */
export const listDealersByRegion = openOperation<
  { pageIndex: number; provinces: string; city: string; sctecedState: Grade },
  Dealer[]
>({ ...index, key: '10601' })

/** One count for each grade, in their order. */
export const countDealersByGrade = openOperation<object, { typeNum: number }[]>({ ...index, key: '10603' })

/** Pages count from 0. An empty text finds all dealers, an empty state those of both grades. */
export const searchDealers = openOperation<{ pageIndex: number; content: string; state: Grade | '' }, Dealer[]>({
  ...index,
  key: '107',
})

/** Pages count from 1, and so do provinces, in the order of `provinces`. */
export const listDealersByTrade = openOperation<
  { pageIndex: number; yxtype: Trade | string; type: 1; countriesId: number | string },
  Dealer[]
>({ ...index, key: '106' })

export const getDealer = openOperation<{ id: string }, DealerDetails>({ ...index, key: '108', user: 'uid' })

/** What `markDealer` answers about the user's collection. */
export const isCollected = 902
export const isNotCollected = 903

/**
 * Type 1 notes that the user has seen a dealer. Type 2 puts them into the user's collection or takes them out: as
 * `collect` says, or to and fro where it says nothing.
 */
export const markDealer = personalOperation<{ channelId: number; type: 1 | 2; collect?: 0 | 1 }, string>({
  ...index,
  key: '10602',
  user: 'userid',
  changes: 'repeatable',
})

/** Pages count from 0, as in the next one. */
export const listCollectedDealers = personalOperation<{ type: 2; pageIndex: number }, { resultMap: Dealer[] }>({
  ...index,
  key: '10701',
  user: 'userid',
})

/** Those whom the user has seen, by day, the latest first. */
export const listViewedDealers = personalOperation<
  { type: 1; pageIndex: number },
  { resultMap: { create_date: string; list: Dealer[] }[] }
>({ ...index, key: '10702', user: 'userid' })
