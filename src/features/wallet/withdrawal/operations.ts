import { personalOperation } from '@/shell/operation'

const account = { server: 'app', path: '/account/api', user: 'uid' } as const

export interface WithdrawalSettings {
  /** All coins, and those that can be paid out. */
  accountMap: { lanmoney_value: number; activevalue: number }
  /** The ratio is what one coin brings, in yuan. */
  lanmoneySetmealConfig: { id: number; setmeal_lanmoney_ratio: number }
  /** What the user has asked for, the latest first. */
  cashoutList: Withdrawal[]
}

export const getWithdrawalSettings = personalOperation<object, WithdrawalSettings>({ ...account, key: 2006 })

/** 1 is WeChat, 2 Alipay, 3 UnionPay. */
export type PayoutChannel = 1 | 2 | 3

/** Where money goes: who gets it, and on which account of the channel. */
export interface Payee {
  payee: string
  payeeaccount: string
}

export interface Withdrawal extends Payee {
  cashouttype: PayoutChannel
  /** In yuan. */
  cashoutmoneyvalue: number
  cashouttime: string
}

export interface WithdrawalRequest extends Payee {
  consumeinfo: string
  /** In yuan. */
  cashoutmoneyvalue: number
  /** Coins. */
  consumelanmoneynum: number
  cashoutsetmealid: number
  cashouttype: PayoutChannel
}

/** Takes the coins at once; an administrator checks the request and pays it out. Until then its form can correct it. */
export const requestWithdrawal = personalOperation<WithdrawalRequest, string>({
  ...account,
  key: 20060501,
  changes: 'correctable',
})
