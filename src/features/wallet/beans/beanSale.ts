/*
 * Sells beans for cash or for coins in the shape of a `Sale`. Package lists from the servers
 * become offers through `sold`; a bought package goes back through `purchaseOf`, either as an
 * exchange for coins or as the report of a cash payment.
 */
import type { Sale, SoldPackage } from '@/components/purchase/sale'
import { ask, fetchResult } from '@/shell/ask'
import { getAccountValues, recordCashPayment } from '../operations'
import { buyBeanPackage, listBeanPackages, type BeanPackage } from './operations'

export const beanSale: Sale = {
  thing: '农豆',
  text: '稷岚app 购买农豆',
  async loadOffers() {
    const [found, balances] = await Promise.all([fetchResult(listBeanPackages), fetchResult(getAccountValues)])
    // Without the balance the coin offer can't be shown, so one failed answer withholds both.
    if (!found || !balances) return undefined
    const { membersMap, lanmoneyMap } = found.nongbeanSetmealConfig
    return [
      { unit: '元', button: '立即充值', packages: sold(membersMap) },
      { unit: '岚币', balance: balances.lanmoney_value, button: '立即充值', packages: sold(lanmoneyMap) },
    ]
  },
  exchange: (bought, idempotencyKey) =>
    ask(buyBeanPackage, { ...purchaseOf(bought), isprocess: 1, currenttwo: 1 }, idempotencyKey),
  async report(bought, idempotencyKey, isPaid) {
    const { id, name, price } = bought
    const isprocess = isPaid ? 1 : -1
    const replies = await Promise.all([
      ask(recordCashPayment, { consumevalue: price, consumereturnversionid: id, consumeinfo: name, isprocess }),
      ask(buyBeanPackage, { ...purchaseOf(bought), isprocess, currenttwo: 2 }, idempotencyKey),
    ])
    // Payment and purchase are reported side by side, and the report counts only when both are
    // answered with code 1.
    return replies.every(({ data }) => data.code === 1)
  },
}

/**
 * At most four packages of a list are offered, in the servers' order.
 */
const sold = (packages: BeanPackage[]) =>
  packages.slice(0, 4).map((one) => ({
    id: one.id,
    name: one.setmeal_name,
    price: one.setmeal_consume_money,
    count: one.setmeal_get_nongbean_value,
  }))

const purchaseOf = ({ id, name, price, count }: SoldPackage) => ({
  consumevalue: price,
  nongbeanvalue: count,
  consumesetmealid: id,
  consumeinfo: name,
})
