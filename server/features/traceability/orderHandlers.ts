import { and, desc, eq, gt, isNotNull, isNull, type SQL } from 'drizzle-orm'
import type { PgColumn } from 'drizzle-orm/pg-core'
import { addressLine } from '../../../src/components/address/addressLine'
import { listTraceCodeOrders, shipTraceCodes } from '../../../src/features/traceability/orders/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { payable } from '../../phone/payments'
import { users } from '../../tables'
import { shippingAddresses } from '../shop/tables'
import { settlePayments } from '../wallet/settle'
import { packages, paymentOrders } from '../wallet/tables'
import { traceOrders } from './tables'

const mostOrders = 500

export const orderHandlers = [
  handle(listTraceCodeOrders, async ({ fields, user, db }) => {
    await settlePayments(db, user)
    const isEverybodys = await isAdministrator(db, user)
    if (fields.isshowshop === '0') {
      return { recordsConsume: await listUnpaid(db, isEverybodys ? undefined : own(db, user, paymentOrders).where()) }
    }
    const whereAsked = fields.isshowshop === '2' ? isNotNull(traceOrders.shippedAt) : isNull(traceOrders.shippedAt)
    const whereVisible = isEverybodys ? undefined : own(db, user, traceOrders).where()
    return { traceCodeMessage_ShopInfo: await listPaid(db, and(whereAsked, whereVisible)) }
  }),

  handle(shipTraceCodes, async ({ fields, user, db }) => {
    if (!(await isAdministrator(db, user))) throw new Refusal(0, '只有管理员可以发货')
    const whereThis = and(
      eq(traceOrders.id, wholeNumber(fields.orderId)),
      eq(traceOrders.userId, wholeNumber(fields.userid)),
    )
    const [order] = await shared(db).select().from(traceOrders).where(whereThis).for('update')
    if (!order) throw new Refusal(0, '没有找到这个订单')
    if (order.shippedAt) throw new Refusal(0, '这个订单已经发货')
    const isItsRange = wholeNumber(fields.starNum) === order.start && wholeNumber(fields.endNum) === order.end
    const whereLabelsGo = eq(shippingAddresses.takesLabels, true)
    if (!(await own(db, order.userId, shippingAddresses).find(whereLabelsGo)))
      throw new Refusal(0, '买家还没有填写收货地址，不能发货')
    if (!isItsRange) throw new Refusal(0, `这个订单的码是${order.start}到${order.end}`)
    await shared(db).update(traceOrders).set({ shippedAt: new Date() }).where(whereThis)
    return ''
  }),
]

const isAdministrator = async (db: Database, user: number) => (await own(db, user, users).get()).isAdministrator

const buyer = { name: users.name, phone: users.phone }

/** To whom labels are sent: as their address says, or as far as the buyer is known. */
interface Consignee {
  name: string
  phone: string | null
  address: typeof shippingAddresses.$inferSelect | null
}

const consigneeRecord = ({ name, phone, address }: Consignee) => ({
  user_name: address?.consignee ?? name,
  mobile_phone: address?.phone ?? phone ?? '',
  farm_address: address ? addressLine(address.region, address.street) : '',
})

const whereLabelsGoFor = (buyer: PgColumn) =>
  and(eq(shippingAddresses.userId, buyer), eq(shippingAddresses.takesLabels, true))

async function listPaid(db: Database, which: SQL | undefined) {
  const found = await shared(db)
    .select({ order: traceOrders, buyer, address: shippingAddresses })
    .from(traceOrders)
    .innerJoin(users, eq(users.id, traceOrders.userId))
    .leftJoin(shippingAddresses, whereLabelsGoFor(traceOrders.userId))
    .where(which)
    .orderBy(desc(traceOrders.createdAt))
    .limit(mostOrders)
  return found.map(({ order, buyer, address }) => ({
    id: order.userId,
    orderinfoid: order.id,
    ...consigneeRecord({ ...buyer, address }),
    trace_code_value: order.end - order.start,
    consume_info: order.text,
    consume_time: dateTimeText(order.createdAt),
    star_num: order.start,
  }))
}

/** Orders that can still be paid: one that the buyer has given up is gone soon. */
async function listUnpaid(db: Database, which: SQL | undefined) {
  const payableSince = new Date(Date.now() - payable * 60_000)
  const found = await shared(db)
    .select({ order: paymentOrders, bought: packages, buyer, address: shippingAddresses })
    .from(paymentOrders)
    .innerJoin(packages, and(eq(packages.id, paymentOrders.packageId), eq(packages.kind, 'codes')))
    .innerJoin(users, eq(users.id, paymentOrders.userId))
    .leftJoin(shippingAddresses, whereLabelsGoFor(paymentOrders.userId))
    .where(and(isNull(paymentOrders.settledAt), gt(paymentOrders.createdAt, payableSince), which))
    .orderBy(desc(paymentOrders.createdAt))
    .limit(mostOrders)
  return found.map(({ order, bought, buyer, address }) => ({
    id: order.userId,
    orderinfoid: order.number,
    ...consigneeRecord({ ...buyer, address }),
    trace_code_value: bought.codes,
    consume_info: bought.name,
    consume_time: dateTimeText(order.createdAt),
  }))
}
