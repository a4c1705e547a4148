import type { Query } from '@/runtime/pages/link'
import { channels } from './withdrawal/channels'
import type { PayoutChannel } from './withdrawal/operations'

interface Result {
  title: string
  headline: string
  note?: string
  facts: Record<string, string>
}

/** By how it was paid: 1 with coins, 2 in cash, 3 with beans. */
const purchases: Record<string, { title: string; unit: string }> = {
  1: { title: '兑换成功', unit: '岚币' },
  2: { title: '充值成功', unit: '元' },
  3: { title: '兑换成功', unit: '农豆' },
}

export function purchaseResult({
  type = '',
  consumeinfo = '',
  consumevalue = '',
  fenleiType,
}: Query): Result | undefined {
  const kind = purchases[type]
  if (!kind) return undefined
  const inCash = fenleiType === 'alipay' ? '支付宝付款' : '微信付款'
  return {
    title: kind.title,
    headline: `${consumeinfo}已到账`,
    facts: { 付款方式: type === '2' ? inCash : `${kind.unit}兑换`, 购买金额: consumevalue + kind.unit },
  }
}

export const withdrawalResult = ({ id = '', value = '' }: Query): Result => ({
  title: '提现成功',
  headline: '提现申请提交成功',
  note: '我们将会后台审核通过后,三天之内到账',
  facts: { 收款方式: channels[Number(id) as PayoutChannel]?.name ?? '', 提现金额: value && `${value}元` },
})
