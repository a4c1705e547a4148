/*
 * Offers memberships for cash and keeps the orders for them. An order starts without a payment
 * number; reporting it as paid goes through `payVipOrder`, which ties it to a settled payment or
 * refuses, and from then on the order reads as paid. Names, prices and rewards come from the
 * package each time, as the order stores only the package's id.
 */
import { eq } from 'drizzle-orm'
import {
  createVipOrder,
  getVipOrder,
  getVipPackageRewards,
  listVipPackages,
  markVipOrderPaid,
} from '../../../src/features/wallet/membership/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { own } from '../../own'
import { readPerson } from '../../person'
import { countAttempt } from '../../rateLimit'
import { findPackage, listPackages } from './packages'
import { payVipOrder } from './settle'
import { packages, vipOrders } from './tables'

export const vipOrderHandlers = [
  handle(listVipPackages, async ({ db }) => {
    const sold = await listPackages(db, 'membership', 'yuan')
    return sold.map((one) => ({ id: one.id, name: one.name, price: one.price, info: describe(one) }))
  }),

  handle(createVipOrder, async ({ fields, user, db }) => {
    // At most 100 orders in 24 * 60 = 1440 minutes, which is one day, counted for each user by the
    // name.
    await countAttempt(db, { name: `vip orders of ${user}`, most: 100, minutes: 24 * 60 })
    // Looked up before the insert, so that no order is written for a package of another kind.
    const { id: packageId } = await findMembership(db, wholeNumber(fields.vipsetmealid))
    const [order] = await db
      .insert(vipOrders)
      .values({ userId: user, packageId, createdAt: new Date() })
      .returning({ id: vipOrders.id })
    return { resuMap: order!.id }
  }),

  handle(getVipOrder, async ({ fields, user, db }) => {
    // `paymentNumber` is null until `payVipOrder` has found a payment, and that alone decides
    // `ispaysuccess`.
    const { packageId, createdAt, paymentNumber } = await own(db, user, vipOrders).get(fields.orderid)
    // This is the package's present price: an old order shows a new price once the package has
    // changed.
    const { name, price } = await findMembership(db, packageId)
    return {
      resultMap: {
        vipbuyinfo: name,
        vipbuyvalue: price,
        vipsetmealid: packageId,
        name: (await readPerson(db, user)).name,
        vipbuytime: dateTimeText(createdAt),
        ispaysuccess: paymentNumber ? (1 as const) : (0 as const),
      },
    }
  }),

  handle(markVipOrderPaid, async ({ fields, user, db }) => {
    await payVipOrder(db, user, fields.id)
    return ''
  }),

  handle(getVipPackageRewards, async ({ fields, db }) => {
    const { beans, coins, points } = await findMembership(db, wholeNumber(fields.vipsetmealid))
    return { resultMap: { nongbean_value: beans, lanmoney_value: coins, credit_value: points } }
  }),
]

/**
 * Packages of every kind share one series of ids, so the condition on the kind keeps a bean
 * package's id from passing as a membership.
 */
const findMembership = (db: Database, id: number) => findPackage(db, id, eq(packages.kind, 'membership'))

/**
 * The app gets this as HTML in `info`. The 5 coins a day are written out here and have to match
 * `coinsForMembers` of the sign-in.
 */
const describe = ({ name, days, level, beans, coins, points }: typeof packages.$inferSelect) =>
  [
    `<p><strong>${name}</strong>，有效期${days}天，会员等级VIP${level}</p>`,
    `<p>开通即赠${beans}农豆、${coins}岚币、${points}积分</p>`,
    '<p>会员每天签到得5岚币</p>',
    '<p>到期前续费，剩余天数会累加</p>',
  ].join('')
