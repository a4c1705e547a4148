import { personalOperation } from '@/shell/operation'

const account = { server: 'app', path: '/account/api' } as const
const own = { ...account, user: 'userId' } as const

/** A time during which invitations are rewarded. */
export interface PromotionActivity {
  id: number
  activitystarttime: string
  activityendtime: string
}

/** In the order in which the keys name them: sharing, registration, a friend's payments. */
export const getPromotionActivities = personalOperation<{ activeKey: string }, { activeInfo: PromotionActivity[] }>({
  ...account,
  key: 2002,
  user: 'uid',
})

/** Credits the beans for an invitation that was shared, once a day. */
export const rewardActivityShare = personalOperation<{ activeId: number }, string>({
  ...own,
  key: '200501',
  changes: 'repeatable',
})

/** In coins. */
export interface EarningsOverview {
  allEarning: number
  /** Yesterday's, in spite of its name. */
  todayEarning: number
  earningOverview: {
    /** Comes once the invited friends have paid for something. */
    lanmoney_not_active_value: number
    /** Can be paid out. */
    lanmoney_active_value: number
  }
}

export const getEarningsOverview = personalOperation<object, EarningsOverview>({ ...own, key: '20060504' })

export interface EarningRecord {
  produce_info: string
  produce_time: string
  produce_value: number
}

export interface PendingReward {
  /** 2 is a reward in coins. */
  prizetype: number
  prizenum: number
  sendDate: string
  /** The friend whose first payment brings it. */
  user_name: string
}

export interface InvitedUser {
  user_name: string
  /** When they registered. */
  sendDate: string
}

export const listEarningRecords = personalOperation<{ pageIndex: number }, { recordsConsume: EarningRecord[] }>({
  ...own,
  key: '20060505',
})
export const listPendingRewards = personalOperation<{ pageIndex: number }, { activityInactive: PendingReward[] }>({
  ...own,
  key: '20060506',
})
export const listInvitedUsers = personalOperation<{ pageIndex: number }, { invitedUsers: InvitedUser[] }>({
  ...own,
  key: '20060507',
})
