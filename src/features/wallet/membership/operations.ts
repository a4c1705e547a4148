import { openOperation, personalOperation } from '@/shell/operation'

const account = { server: 'app', path: '/account/api' } as const

export interface VipPackage {
  id: number
  name: string
  /** In yuan. */
  price: number
  /** HTML. */
  info: string
}

/** The first one is the main offer; the first four stand for a month, a quarter, half a year and a year. */
export const listVipPackages = openOperation<object, VipPackage[]>({ ...account, key: '200607' })

/** Gives the new order's id. */
export const createVipOrder = personalOperation<
  { vipbuyinfo: string; vipbyvalue: number; vipsetmealid: number },
  { resuMap: number }
>({ ...account, key: '20060401', user: 'uid', changes: 'once' })

/** An order for a membership, paid or not. */
export interface VipOrder {
  vipbuyinfo: string
  /** In yuan. */
  vipbuyvalue: number
  vipsetmealid: number
  /** The buyer's. */
  name: string
  vipbuytime: string
  /** 1 once it is paid. */
  ispaysuccess: 0 | 1
}

export const getVipOrder = personalOperation<{ orderid: string }, { resultMap: VipOrder }>({
  ...account,
  key: '20060402',
})

/** Code 1 when the servers know of the payment. */
export const markVipOrderPaid = personalOperation<{ id: string }, string>({
  ...account,
  key: '20060406',
  changes: 'repeatable',
})

/** What a membership brings at once. */
export interface VipPackageRewards {
  nongbean_value: number
  lanmoney_value: number
  credit_value: number
}

export const getVipPackageRewards = personalOperation<{ vipsetmealid: number }, { resultMap: VipPackageRewards }>({
  ...account,
  key: '20060701',
  user: 'uid',
})
