import { and, desc, eq, gt, isNotNull, isNull, type SQL } from 'drizzle-orm'
import { listTraceCodeOrders, shipTraceCodes } from '../../../src/features/traceability/orders/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { readPerson } from '../../person'
import { payable } from '../../phone/payments'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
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
    const buyer = await readPerson(db, order.userId)
    if (!buyer.farmAddress) throw new Refusal(0, '买家还没有填写收货地址，不能发货')
    if (!isItsRange) throw new Refusal(0, `这个订单的码是${order.start}到${order.end}`)
    await shared(db).update(traceOrders).set({ shippedAt: new Date() }).where(whereThis)
    return ''
  }),
]

const isAdministrator = async (db: Database, user: number) => (await own(db, user, users).get()).isAdministrator

/** To whom labels are sent. */
const consignee = { name: users.name, phone: users.phone, address: profiles.farmAddress }

type Consignee = { name: string; phone: string | null; address: string | null }

const consigneeRecord = ({ name, phone, address }: Consignee) => ({
  user_name: name,
  mobile_phone: phone ?? '',
  farm_address: address ?? '',
})

async function listPaid(db: Database, which: SQL | undefined) {
  const found = await shared(db)
    .select({ order: traceOrders, to: consignee })
    .from(traceOrders)
    .innerJoin(users, eq(users.id, traceOrders.userId))
    .leftJoin(profiles, eq(profiles.userId, traceOrders.userId))
    .where(which)
    .orderBy(desc(traceOrders.createdAt))
    .limit(mostOrders)
  return found.map(({ order, to }) => ({
    id: order.userId,
    orderinfoid: order.id,
    ...consigneeRecord(to),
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
    .select({ order: paymentOrders, bought: packages, to: consignee })
    .from(paymentOrders)
    .innerJoin(packages, and(eq(packages.id, paymentOrders.packageId), eq(packages.kind, 'codes')))
    .innerJoin(users, eq(users.id, paymentOrders.userId))
    .leftJoin(profiles, eq(profiles.userId, paymentOrders.userId))
    .where(and(isNull(paymentOrders.settledAt), gt(paymentOrders.createdAt, payableSince), which))
    .orderBy(desc(paymentOrders.createdAt))
    .limit(mostOrders)
  return found.map(({ order, bought, to }) => ({
    id: order.userId,
    orderinfoid: order.number,
    ...consigneeRecord(to),
    trace_code_value: bought.codes,
    consume_info: bought.name,
    consume_time: dateTimeText(order.createdAt),
  }))
}
