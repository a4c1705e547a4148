import { toast, whileLoading } from '@/runtime/feedback/toast'
import { pay } from '@/runtime/phone/payment'
import { ask } from '../ask'
import { createPaymentOrder, queryPaymentResult, type PaymentOrder } from '../operations'

/** 1 when the server confirms the payment, -1 otherwise; pages pass it on when they record a purchase. */
export type PaymentOutcome = 1 | -1

/** Has the user pay for a package, from the order to the server's confirmation. */
export async function alipayOrder(packageId: number | string, money: number | string, provider: string, text: string) {
  const order = await whileLoading('请等待', () => getAlipayOrder(packageId, money, text, provider), { mask: true })
  return getAlipayResult(provider, order)
}

/** Gives nothing when the server refuses the order or can't be reached. */
export async function getAlipayOrder(
  packageId: number | string,
  money: number | string,
  text: string,
  provider: string,
): Promise<PaymentOrder | undefined> {
  try {
    const { data } = await ask(createPaymentOrder, {
      setmealid: packageId,
      body: text,
      money,
      subject: text,
      buytime: 30,
      consumeType: provider === 'alipay' ? 1 : 2,
      IP: '127.0.0.1',
    })
    return data.result || undefined
  } catch {
    return undefined
  }
}

/** Pays an order with Alipay, or with WeChat Pay when any other provider is named. */
export async function getAlipayResult(provider: string, order: PaymentOrder | undefined): Promise<PaymentOutcome> {
  const payment = await pay(provider === 'alipay' ? 'alipay' : 'wxpay', order?.orderPay ?? '')
  if (!payment.isDone) {
    toast(`支付失败,原因为: ${payment.reason}`)
    return -1
  }
  return whileLoading('请等待', () => confirmPayment(order!.out_trade_no), { mask: true })
}

/** The user has paid already, so a confirmation that gets lost is asked for again, after ever longer pauses in ms. */
async function confirmPayment(orderon: string): Promise<PaymentOutcome> {
  for (const pause of [0, 500, 1000, 2000]) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    const answer = await ask(queryPaymentResult, { orderon }).catch(() => undefined)
    if (answer?.statusCode === 200) return answer.data.code === 114 ? 1 : -1
  }
  return -1
}
