/*
 * Sells trace codes for cash, coins or beans through the shared purchase component. `loadOffers`
 * gathers packages and balances; `exchange` pays with coins or beans, and `report` tells how a
 * cash payment went. Both go through `order`, which turns a package into the server's purchase.
 */
import type { Offer, Sale, SoldPackage } from '@/components/purchase/sale'
import { getAccountValues, recordCashPayment } from '@/features/wallet/operations'
import { ask, fetchResult } from '@/shell/ask'
import type { IdempotencyKey } from '@/shell/idempotencyKey'
import { addTraceCodeOrder, listTraceCodePackages, type TraceCodePackage, type TraceCodePurchase } from './operations'

export const codeSale: Sale = {
  thing: '追溯码',
  text: '稷岚app 购买追溯码',
  async loadOffers() {
    const [found, balances] = await Promise.all([fetchResult(listTraceCodePackages), fetchResult(getAccountValues)])
    // Both answers are needed: with one missing there are no offers at all, rather than some
    // without a balance.
    if (!found || !balances) return undefined
    const { lanmoney_value: coins, nongbean_value: beans } = balances
    return [
      { unit: '元', button: '立即充值', packages: sold(found.caseMoneyMap) },
      { unit: '岚币', balance: coins, button: '立即购买', packages: sold(found.lanmoneyMap) },
      { unit: '农豆', balance: beans, button: '立即购买', packages: sold(found.nongbeanMap) },
    ]
  },
  exchange: (bought, idempotencyKey, { unit }) => order(bought, idempotencyKey, unit, true),
  async report(bought, idempotencyKey, isPaid) {
    // The order comes first, and the payment is recorded only once the order is accepted with code
    // 1. Unpaid orders are reported too, with -1.
    if ((await order(bought, idempotencyKey, '元', isPaid)).data.code !== 1) return false
    const { id, name, price } = bought
    const isprocess = isPaid ? 1 : -1
    await ask(recordCashPayment, { consumevalue: price, consumereturnversionid: id, consumeinfo: name, isprocess })
    return true
  },
}

/**
 * Offers at most the first six packages, in the server's order.
 */
const sold = (packages: TraceCodePackage[]) =>
  packages.slice(0, 6).map((one) => ({
    id: one.id,
    name: one.setmeal_name,
    price: one.setmeal_consume_value,
    count: one.setmeal_get_trace_code_value,
  }))

/**
 * `satisfies` demands a number for each unit an offer can have.
 */
const means = { 元: 1, 岚币: 2, 农豆: 3 } satisfies Record<Offer['unit'], TraceCodePurchase['consumetype']>

function order(
  { id, name, price, count }: SoldPackage,
  idempotencyKey: IdempotencyKey,
  unit: Offer['unit'],
  isPaid: boolean,
) {
  const purchase = {
    consumevalue: price,
    tracecodevalue: count,
    consumesetmealid: id,
    consumeinfo: name,
    consumetype: means[unit],
    ispaysuccess: isPaid ? 1 : -1,
  } as const
  // The caller's key goes along unchanged, so a repeat can be recognised as the same purchase.
  return ask(addTraceCodeOrder, purchase, idempotencyKey)
}
