import { personalOperation } from '@/shell/operation'

const account = { server: 'app', path: '/account/api' } as const

/** A user's wallet at a glance. */
export interface WalletAccount {
  user_name: string
  /** A path on the image host for uploads. */
  user_headimg: string
  /** 0 for a user without membership. */
  is_vip: number
  vip_level: number
  /** The membership's last day. */
  time: string
  /** Coins, beans and points. */
  lanmoney_value: number
  nongbean_value: number
  credit_value: number
}

export const getAccountRecord = personalOperation<object, WalletAccount>({ ...account, key: 200601, user: 'uid' })

/** What can pay for something, and the trace codes that are still to be used. */
export interface AccountBalances {
  lanmoney_value: number
  nongbean_value: number
  trace_code: number
}

export const getAccountValues = personalOperation<object, AccountBalances>({
  ...account,
  key: 20060508,
  user: 'userId',
})

/** What earns beans. */
export type GrantTag = 'task_get_nong_bean' | 'sign_get_nong_bean'

/** Reports an action that earns beans. They have come with the action itself, so that no lost report costs them. */
export const grantBeans = personalOperation<{ businessTag: GrantTag }, string>({
  ...account,
  key: '2003',
  user: 'uid',
})

/** Code 505 when the days in a row go on, 507 when they begin anew; `msg` says what it brought. */
export const signInDaily = personalOperation<object, string>({
  server: 'app',
  path: '/personal/api',
  key: 50118,
  user: 'uid',
  // The servers know the day themselves, so tomorrow's is never taken for a repeat of today's.
  changes: 'repeatable',
})

export interface CashPaymentReport {
  /** In yuan. */
  consumevalue: number | string
  consumereturnversionid: number | string
  consumeinfo: string
  /** 1 when it was paid; pages that sell memberships say so under the second name. */
  isprocess?: 1 | -1
  ispaysuccess?: 1
}

/** Code 1 when the servers have this payment in their books, whatever the app says about it. */
export const recordCashPayment = personalOperation<CashPaymentReport, string>({
  ...account,
  key: '200605040',
  user: 'uid',
})

export interface CashRecord {
  consume_info: string
  consume_value: number
  consume_time: string
}

export interface BalanceRecord {
  info: string
  /** Spent, or received. */
  type: 'consume' | 'product'
  value: number
  time: string
}

const records = { ...account, user: 'userId' } as const

export const listCashRecords = personalOperation<{ pageIndex: '0' }, CashRecord[]>({ ...records, key: 20060509 })
export const listCoinRecords = personalOperation<{ pageIndex: 0 }, { recordsConsume: BalanceRecord[] }>({
  ...records,
  key: 200608,
})
export const listBeanRecords = personalOperation<{ pageIndex: '0' }, BalanceRecord[]>({ ...records, key: 200609 })
