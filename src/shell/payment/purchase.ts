import { renewProfile } from '@/features/profile/storedProfile'
import { confirm } from '@/runtime/feedback/dialog'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import type { PaymentProvider } from '@/runtime/phone/payment'
import { storage } from '@/runtime/phone/storage'
import { $getUid } from '../user'
import { confirmPayment, getAlipayOrder, getAlipayResult, type PaymentOutcome } from './cash'

export interface CashPurchase {
  packageId: number
  /** In yuan. */
  price: number
  /** What the payment service shows the buyer. */
  text: string
  provider: PaymentProvider
  /** Tells the servers how the payment (1) or the attempt (-1) ended; true when they have it in their books. */
  report: (isPaid: 1 | -1) => Promise<boolean>
}

/**
 * Sells a package for cash. True once it is paid and reported; otherwise the user has been told why, and another tap
 * goes on where this one ended: nobody pays twice for one purchase.
 */
export async function buyForCash(purchase: CashPurchase): Promise<boolean> {
  const outcome = await payOnce(purchase)
  if (outcome === 'cancelled') return false
  if (outcome === 'unconfirmed') {
    toast('付款结果还未确认，请稍后再点一次，不会重复付款', { duration: 3000 })
    return false
  }
  const isPaid = outcome === 'paid'
  const report = () => purchase.report(isPaid ? 1 : -1)
  const isReported = await whileLoading('请等待', report, { mask: true }).catch(() => undefined)
  if (!isPaid || !isReported) {
    toast(isPaid && isReported === undefined ? '网络请求失败' : '添加失败')
    return false
  }
  lastOrder(purchase).forget()
  await whileLoading('请等待', renewProfile, { mask: true })
  return true
}

/** Whoever may have paid already, before the network or the phone gave out, isn't asked to pay again. */
async function payOnce({ packageId, price, text, provider }: CashPurchase): Promise<PaymentOutcome> {
  const last = lastOrder({ packageId })
  const known = last.read()
  const outcome = known && (await confirmPayment(known.number))
  if (outcome === 'unconfirmed') return outcome
  if (outcome === 'paid' && (known!.since > Date.now() - halfAnHour || !(await wantsAnother()))) return outcome

  const order = await whileLoading('请等待', () => getAlipayOrder(packageId, price, text, provider), { mask: true })
  if (order) last.remember(order.out_trade_no)
  return getAlipayResult(provider, order)
}

const halfAnHour = 30 * 60 * 1000

/** Hours later, nobody but the buyer knows whether they still mean the purchase that never came to its end. */
const wantsAnother = () =>
  confirm({
    text: '您上次的付款已成功，购买的内容已到账。要再买一份吗？',
    confirmText: '再买一份',
    cancelText: '不用了',
  })

/** The order for a package that the user set out to pay last, until its purchase is complete. */
function lastOrder({ packageId }: Pick<CashPurchase, 'packageId'>) {
  const key = `${$getUid()}_payment_${packageId}`
  return {
    read: (): { number: string; since: number } | undefined => storage.get(key) || undefined,
    remember: (number: string) => storage.set(key, { number, since: Date.now() }),
    forget: () => storage.remove(key),
  }
}
