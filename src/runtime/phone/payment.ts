import { openOverlay } from '../feedback/overlay'
import { whileLoading } from '../feedback/toast'
import { payOrder, type PaymentProvider } from './operations'
import { askPhoneServer } from './server'

export type { PaymentProvider }

const services = {
  alipay: { name: '支付宝', icon: 'alipay', color: '#1677ff' },
  wxpay: { name: '微信支付', icon: 'wechat-pay', color: '#07c160' },
}

/**
 * Has the user pay an order that a server signed. False when they cancelled it. Once the payment service was asked, only
 * the servers know what came of it: its answer may have got lost before the user gave up.
 */
export async function pay(provider: PaymentProvider, order: string): Promise<boolean> {
  const { name, icon, color } = services[provider]
  const asked = new URLSearchParams(order)
  const sent: Promise<unknown>[] = []
  await openOverlay(() => import('./ConsentSheet.vue'), {
    icon,
    color,
    title: `¥${asked.get('money')}`,
    text: `${name} · ${asked.get('subject')}\n演示支付，不会扣款`,
    agreeText: '确认支付',
    declineText: '取消',
    agree() {
      const payment = askPhoneServer(payOrder, { provider, order })
      sent.push(payment)
      return payment
    },
  })
  // The sheet can be closed while a payment is still under way.
  await whileLoading('请等待', () => Promise.allSettled(sent), { mask: true })
  return sent.length > 0
}
