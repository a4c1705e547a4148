/*
 * Finds the purchase or withdrawal that an address describes in the lists from the servers, and
 * turns it into the texts of a result. The address only selects: amounts, times and payees come
 * from the record found. Without a matching record both loaders give undefined, so a made-up
 * address yields no success.
 */
import type { Query } from '@/runtime/pages/link'
import { fetchResult } from '@/shell/ask'
import { listBeanRecords, listCashRecords, listCoinRecords, type BalanceRecord } from './operations'
import { channels, period } from './withdrawal/channels'
import { getWithdrawalSettings } from './withdrawal/operations'

interface Result {
  title: string
  headline: string
  note?: string
  facts: Record<string, string>
}

/** What a user bought last, by how they paid: 1 with coins, 2 in cash, 3 with beans. */
const purchases: Record<string, { title: string; unit: string; load: () => Promise<BalanceRecord[] | undefined> }> = {
  1: {
    title: '兑换成功',
    unit: '岚币',
    // A missing result stays undefined through the optional chaining, and loadPurchase then treats
    // it like a purchase not found.
    load: async () => (await fetchResult(listCoinRecords, { pageIndex: 0 }))?.recordsConsume,
  },
  2: {
    title: '充值成功',
    unit: '元',
    // Cash records have other field names, so they are brought into the shape of the balance
    // records. The fixed type lets them pass the filter in loadPurchase.
    load: async () =>
      (await fetchResult(listCashRecords, { pageIndex: '0' }))?.map((paid) => ({
        info: paid.consume_info,
        type: 'consume',
        value: paid.consume_value,
        time: paid.consume_time,
      })),
  },
  3: { title: '兑换成功', unit: '农豆', load: () => fetchResult(listBeanRecords, { pageIndex: '0' }) },
}

/** The purchase that the page's address names, as the servers have it in their books. */
export async function loadPurchase({ type = '', consumeinfo, consumevalue, fenleiType }: Query) {
  // An unknown type gives undefined here although the declared type doesn't say so, hence the
  // optional call below.
  const kind = purchases[type]
  // The query holds text, so the amount is compared as text: 200 matches '200' but not '200.0'.
  const bought = (await kind?.load())?.find(
    ({ info, type, value }) => type === 'consume' && info === consumeinfo && String(value) === consumevalue,
  )
  if (!kind || !bought) return
  // Matters for cash alone; whatever isn't 'alipay' reads as WeChat.
  const inCash = fenleiType === 'alipay' ? '支付宝付款' : '微信付款'
  return {
    title: kind.title,
    headline: `${bought.info}已到账`,
    note: bought.info.endsWith('追溯码') ? '现在就可以激活。印好的标签会寄到您的收货地址' : '',
    facts: {
      付款方式: type === '2' ? inCash : `${kind.unit}兑换`,
      购买金额: bought.value + kind.unit,
      购买时间: bought.time,
    },
  } satisfies Result
}

/** The same for a withdrawal. */
export async function loadWithdrawal({ id, value }: Query) {
  const asked = (await fetchResult(getWithdrawalSettings))?.cashoutList.find(
    ({ cashouttype, cashoutmoneyvalue }) => String(cashouttype) === id && String(cashoutmoneyvalue) === value,
  )
  if (!asked) return
  // The channel's account label becomes the name of a fact: for channel 3 the number stands under
  // 银行卡号.
  const { name, account } = channels[asked.cashouttype]
  return {
    title: '提现成功',
    headline: '提现申请提交成功',
    note: `我们将会后台审核通过后，${period}`,
    facts: {
      收款方式: name,
      收款人: asked.payee,
      [account]: asked.payeeaccount,
      提现金额: `${asked.cashoutmoneyvalue}元`,
      申请时间: asked.cashouttime,
    },
  } satisfies Result
}
