import { toast, whileLoading } from '@/runtime/feedback/toast'
import { openPage } from '@/runtime/pages/stack'
import type { Response } from '@/runtime/phone/http'
import type { PaymentProvider } from '@/runtime/phone/payment'
import type { ReplyEnvelope } from '@/shell/operation'
import type { IdempotencyKey } from '@/shell/idempotencyKey'
import { buyForCash } from './cash'

export interface SoldPackage {
  id: number
  name: string
  price: number
  /** How many beans or trace codes the buyer gets. */
  count: number
}

/** What is sold for one means of payment. */
export interface Offer {
  unit: '元' | '岚币' | '农豆'
  /** What the buyer has of it; unknown for cash. */
  balance?: number
  button: string
  packages: SoldPackage[]
}

/** What the user is about to buy. */
interface Choice {
  offer: Offer
  bought: SoldPackage
  /** Takes a payment in cash. */
  provider: PaymentProvider
}

/** One kind of thing, and how it changes hands. */
export interface Sale {
  thing: string
  /** What the payment service shows the buyer. */
  text: string
  loadOffers: () => Promise<Offer[] | undefined>
  /** Takes coins or beans for it. */
  exchange: (
    bought: SoldPackage,
    idempotencyKey: IdempotencyKey,
    offer: Offer,
  ) => Promise<Response<ReplyEnvelope<string>>>
  /** Tells the servers whether it was paid in cash; true when they have it in their books. */
  report: (bought: SoldPackage, idempotencyKey: IdempotencyKey, isPaid: boolean) => Promise<boolean>
}

/** The means of payment, as the result page knows them. */
const means = { 岚币: 1, 元: 2, 农豆: 3 }

/** From the tap on "buy" to the page that says what came of it; whatever keeps the user from it is told. */
export async function sell({ offer, bought, provider }: Choice, sale: Sale, idempotencyKey: IdempotencyKey) {
  const isInCash = offer.unit === '元'
  const isSold = isInCash
    ? await buyForCash({ packageId: bought.id, price: bought.price, text: sale.text, provider }, (isPaid) =>
        sale.report(bought, idempotencyKey, isPaid),
      )
    : await exchange(offer, bought, sale, idempotencyKey)
  if (!isSold) return
  toast('添加成功', { kind: 'success' })
  await openPage('/pages/my/Withdrawal_success/Withdrawal_success', {
    consumeinfo: bought.name,
    consumevalue: bought.price,
    type: means[offer.unit],
    nongbeanvalue: bought.count,
    ...(isInCash ? { fenleiType: provider } : {}),
  })
}

async function exchange(
  offer: Offer,
  bought: SoldPackage,
  sale: Sale,
  idempotencyKey: IdempotencyKey,
): Promise<boolean> {
  const pay = () => sale.exchange(bought, idempotencyKey, offer)
  const reply = await whileLoading('请等待', pay, { mask: true }).catch(() => undefined)
  if (reply?.data.code === 1) return true
  if (!reply) toast('网络请求失败')
  else toast((reply.data.code === 706 && reply.data.msg) || '添加失败')
  return false
}
