import { openOverlay } from '../feedback/overlay'
import { payOrder, type PaymentProvider } from './operations'
import { askPhoneServer } from './server'

export type { PaymentProvider }

const services = {
  alipay: { name: '支付宝', icon: 'alipay', color: '#1677ff' },
  wxpay: { name: '微信支付', icon: 'wechat-pay', color: '#07c160' },
}

export type Payment = { isDone: true } | { isDone: false; reason: string }

/** Has the user pay an order that a server signed. */
export async function pay(provider: PaymentProvider, order: string): Promise<Payment> {
  const { name, icon, color } = services[provider]
  const asked = new URLSearchParams(order)
  if (!asked.has('money')) return { isDone: false, reason: '订单无效' }
  const isDone = await openOverlay(() => import('./ConsentSheet.vue'), {
    icon,
    color,
    title: `¥${asked.get('money')}`,
    text: `${name} · ${asked.get('subject')}\n演示支付，不会扣款`,
    agreeText: '确认支付',
    declineText: '取消',
    agree: () => askPhoneServer(payOrder, { provider, order }),
  })
  return isDone ? { isDone } : { isDone: false, reason: '用户取消支付' }
}
