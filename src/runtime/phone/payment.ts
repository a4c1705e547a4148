import { openOverlay } from '../feedback/overlay'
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
  let wasSent = false
  await openOverlay(() => import('./ConsentSheet.vue'), {
    icon,
    color,
    title: `¥${asked.get('money')}`,
    text: `${name} · ${asked.get('subject')}\n演示支付，不会扣款`,
    agreeText: '确认支付',
    declineText: '取消',
    agree() {
      wasSent = true
      return askPhoneServer(payOrder, { provider, order })
    },
  })
  return wasSent
}
