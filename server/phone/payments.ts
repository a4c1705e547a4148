import { createHmac, timingSafeEqual } from 'node:crypto'
import { payOrder } from '../../src/runtime/phone/operations'
import { handle } from '../handler'
import { Refusal } from '../refusal'
import type { Database } from '../database'
import { settleOrder } from '../features/wallet/settle'
import { readSecret } from '../secrets'
import { payments } from './tables'

/** What the phone's payment service is asked to collect, and what it shows the user. */
interface Order {
  out_trade_no: string
  subject: string
  /** In yuan. */
  money: string
}

/** For so many minutes an order can be paid. */
export const payable = 30

/** The order as a text that only our servers can write. */
export async function signOrder(db: Database, order: Order): Promise<string> {
  const expires = String(Date.now() + payable * 60_000)
  const text = new URLSearchParams({ ...order, expires }).toString()
  return `${text}&sign=${await signatureOf(db, text)}`
}

export const paymentHandlers = [
  handle(payOrder, async ({ fields, db }) => {
    const { out_trade_no } = await readOrder(db, fields.order)
    // An order is paid once, however often its confirmation arrives.
    await db
      .insert(payments)
      .values({ orderNumber: out_trade_no, provider: fields.provider, paidAt: new Date() })
      .onConflictDoNothing()
    await settleOrder(db, out_trade_no)
    return ''
  }),
]

async function readOrder(db: Database, signed: string): Promise<Order> {
  const [text = '', signature = ''] = signed.split('&sign=')
  const given = Buffer.from(signature)
  const expected = Buffer.from(await signatureOf(db, text))
  const isOurs = given.length === expected.length && timingSafeEqual(given, expected)
  if (!isOurs) throw new Refusal(0, '订单无效')
  const order = new URLSearchParams(text)
  if (Number(order.get('expires')) < Date.now()) throw new Refusal(0, '订单已过期，请重新购买')
  return Object.fromEntries(order) as unknown as Order
}

const signatureOf = async (db: Database, text: string) =>
  createHmac('sha256', await readSecret(db, 'payment'))
    .update(text)
    .digest('hex')
