import { toast, whileLoading } from '@/runtime/feedback/toast'
import { pay } from '@/runtime/phone/payment'
import { ask } from '../ask'
import { createPaymentOrder, queryPaymentResult, type PaymentOrder } from '../operations'

/**
 * `unconfirmed` is no failure: the user may well have paid. A `cancelled` payment never took place, and the user has
 * been told so.
 */
export type PaymentOutcome = 'paid' | 'unpaid' | 'unconfirmed' | 'cancelled'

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
    return 'cancelled'
  }
  return confirmPayment(order!.out_trade_no)
}

/** The user may have paid already, so a confirmation that gets lost is asked for again, after ever longer pauses in ms. */
export const confirmPayment = (orderon: string): Promise<PaymentOutcome> =>
  whileLoading(
    '请等待',
    async () => {
      for (const pause of [0, 500, 1000, 2000]) {
        await new Promise((resolve) => setTimeout(resolve, pause))
        const code = await ask(queryPaymentResult, { orderon }).then(
          ({ data }) => Number(data?.code),
          () => undefined,
        )
        if (code === 114) return 'paid'
        if (code === 113) return 'unpaid'
      }
      return 'unconfirmed'
    },
    { mask: true },
  )
