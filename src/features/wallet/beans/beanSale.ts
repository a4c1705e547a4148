import type { Sale, SoldPackage } from '@/components/purchase/sale'
import { ask } from '@/shell/ask'
import { recordCashPayment } from '../operations'
import { buyBeanPackage } from './operations'

const purchaseOf = ({ id, name, price, count }: SoldPackage) => ({
  consumevalue: price,
  nongbeanvalue: count,
  consumesetmealid: id,
  consumeinfo: name,
})

export const beanSale: Sale = {
  text: '稷岚app 购买农豆',
  exchange: (bought) => ask(buyBeanPackage, { ...purchaseOf(bought), isprocess: 1, currenttwo: 1 }),
  async report(bought, isPaid) {
    const { id, name, price } = bought
    const isprocess = isPaid ? 1 : -1
    const replies = await Promise.all([
      ask(recordCashPayment, { consumevalue: price, consumereturnversionid: id, consumeinfo: name, isprocess }),
      ask(buyBeanPackage, { ...purchaseOf(bought), isprocess, currenttwo: 2 }),
    ])
    return replies.every(({ data }) => data.code === 1)
  },
}
