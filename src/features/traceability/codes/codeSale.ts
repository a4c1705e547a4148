import type { Offer, Sale, SoldPackage } from '@/components/purchase/sale'
import { recordCashPayment } from '@/features/wallet/operations'
import { ask } from '@/shell/ask'
import { addTraceCodeOrder, type TraceCodePurchase } from './operations'

const means = { 元: 1, 岚币: 2, 农豆: 3 } satisfies Record<Offer['unit'], TraceCodePurchase['consumetype']>

const order = ({ id, name, price, count }: SoldPackage, unit: Offer['unit'], isPaid: boolean) =>
  ask(addTraceCodeOrder, {
    consumevalue: price,
    tracecodevalue: count,
    consumesetmealid: id,
    consumeinfo: name,
    consumetype: means[unit],
    ispaysuccess: isPaid ? 1 : -1,
  })

export const codeSale: Sale = {
  text: '稷岚app 购买追溯码',
  exchange: (bought, { unit }) => order(bought, unit, true),
  async report(bought, isPaid) {
    if ((await order(bought, '元', isPaid)).data.code !== 1) return false
    const { id, name, price } = bought
    const isprocess = isPaid ? 1 : -1
    await ask(recordCashPayment, { consumevalue: price, consumereturnversionid: id, consumeinfo: name, isprocess })
    return true
  },
}
