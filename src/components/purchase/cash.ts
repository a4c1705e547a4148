import { confirm } from '@/runtime/feedback/dialog'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { pay, type PaymentProvider } from '@/runtime/phone/payment'
import { storage } from '@/runtime/phone/storage'
import { ask, fetchResult } from '@/shell/ask'
import { createPaymentOrder, queryPaymentResult } from '@/shell/operations'
import { waitFor } from '@/shell/orSayWhy'
import { $getUid } from '@/shell/user'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'

export interface CashPurchase {
  packageId: number
  /** In yuan. */
  price: number
  /** What the payment service shows the buyer. */
  text: string
  provider: PaymentProvider
}

/**
 * `unconfirmed` is no failure: the user may well have paid. A `cancelled` payment never took place, and the user has
 * been told why.
 */
export type PaymentOutcome = 'paid' | 'unpaid' | 'unconfirmed' | 'cancelled'

/**
 * Sells a package for cash. `report` tells the servers whether it was paid, and gives true when they have it in their
 * books. True once all that is done; otherwise the user has been told why, and another tap goes on where this one
 * ended: a purchase is never paid twice.
 */
export async function buyForCash(
  purchase: CashPurchase,
  report: (isPaid: boolean) => Promise<boolean>,
): Promise<boolean> {
  const outcome = await alipayOrder(purchase)
  if (outcome === 'cancelled') return false
  if (outcome === 'unconfirmed') {
    toast('付款结果还未确认，请稍后再点一次，不会重复付款', { duration: 3000 })
    return false
  }
  const isPaid = outcome === 'paid'
  const isReported = await whileLoading('请等待', () => report(isPaid), { mask: true }).catch(() => undefined)
  if (!isPaid || !isReported) {
    toast(isPaid && isReported === undefined ? '网络请求失败' : '添加失败')
    return false
  }
  lastOrder(purchase).forget()
  return true
}

/**
 * Has the user pay, from the order to the server's confirmation. If an earlier payment may have gone through before the
 * network or the phone failed, its result is checked first, so that nothing is paid twice.
 */
export async function alipayOrder(purchase: CashPurchase): Promise<PaymentOutcome> {
  const last = lastOrder(purchase)
  const known = last.read()
  const outcome = known && (await confirmPayment(known))
  if (outcome === 'unconfirmed') return outcome
  if (outcome === 'paid' && !(await wantsAnother())) return outcome

  const order = await waitFor('请等待', () => createOrder(purchase))
  if (!order) return 'cancelled'
  last.remember(order.out_trade_no)
  if (await pay(purchase.provider, order.orderPay)) return confirmPayment(order.out_trade_no)
  last.forget()
  toast('支付失败,原因为: 用户取消支付')
  return 'cancelled'
}

const createOrder = ({ packageId, price, text, provider }: CashPurchase) =>
  fetchResult(
    createPaymentOrder,
    {
      setmealid: packageId,
      money: price,
      body: text,
      subject: text,
      buytime: 30,
      consumeType: provider === 'alipay' ? 1 : 2,
      IP: '127.0.0.1',
    },
    idempotencyKeyFor(packageId),
  )

/** A confirmation that gets lost is asked for again, after ever longer pauses in ms. */
const confirmPayment = (orderon: string): Promise<PaymentOutcome> =>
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

/** The last payment went through without the app learning of it, so this tap may have been meant for the same thing. */
const wantsAnother = () =>
  confirm({
    text: '您上次的付款已成功，购买的内容已到账。要再买一份吗？',
    confirmText: '再买一份',
    cancelText: '不用了',
  })

/** The order for a package that the user set out to pay last, until its purchase is complete. */
function lastOrder({ packageId }: CashPurchase) {
  const key = `${$getUid()}_payment_${packageId}`
  return {
    read: (): string => storage.get(key),
    remember: (number: string) => storage.set(key, number),
    forget: () => storage.remove(key),
  }
}
