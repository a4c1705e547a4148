import { personalOperation } from '@/shell/operation'

const account = { server: 'app', path: '/account/api', user: 'uid' } as const

export interface BeanPackage {
  id: number
  setmeal_name: string
  /** In coins or in yuan, as the list says that it stands in. */
  setmeal_consume_money: number
  setmeal_get_nongbean_value: number
}

/** The packages that are bought with coins, and those for cash. */
export const listBeanPackages = personalOperation<
  object,
  { nongbeanSetmealConfig: { lanmoneyMap: BeanPackage[]; membersMap: BeanPackage[] } }
>({ ...account, key: 200603 })

export interface BeanPurchase {
  consumevalue: number
  nongbeanvalue: number
  consumesetmealid: number
  consumeinfo: string
  /** 1 paid, -1 not paid. */
  isprocess: 1 | -1
  /** 1 with coins; 2 reports a cash payment, which has brought its beans already. */
  currenttwo: 1 | 2
}

/** Code 706 refuses a purchase that the balance can't pay. */
export const buyBeanPackage = personalOperation<BeanPurchase, string>({ ...account, key: 20060502, changes: 'once' })
