/*
 * Fills a database with a demo user's history and that of two friends. Invitations come first, so
 * that a friend's later purchase finds its inviter. Purchases go through an order, a payment and
 * settlePayments, while other changes are booked as movements with a date in the past. Where a
 * movement has a matching row in another table, both are written here by hand and have to agree.
 */
import type { Dayjs } from 'dayjs'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { payments } from '../../phone/tables'
import { invitations } from '../login/tables'
import { move, type Movement } from './ledger'
import { packageNamed } from './priceList'
import { buyPackage } from './packages'
import { payVipOrder, settlePayments } from './settle'
import { paymentOrders, signIns, vipOrders, withdrawals } from './tables'

const [li, zhang] = [100011, 100012] as const
/**
 * Nine in the morning in Shanghai unless another hour is given, so daysAgo(1) is yesterday at
 * 9:00.
 */
const daysAgo = (days: number, hour = 9) => shanghai().startOf('day').subtract(days, 'day').add(hour, 'hour')

/** Half a year of buying, earning and spending. */
export async function fill(db: Database) {
  const invited = [li, zhang].map((userId) => ({ userId, inviterId: demoUser.id, activity: '102' }))
  await db.insert(invitations).values(invited)

  // The id is fixed because payVipOrder names this order as 101 below.
  await db.insert(vipOrders).values({
    id: 101,
    userId: demoUser.id,
    packageId: packageNamed('一年vip', 'yuan').id,
    createdAt: daysAgo(165).toDate(),
  })
  await buy(db, demoUser.id, '一年vip', 165)
  await payVipOrder(db, demoUser.id, '101')
  await buy(db, demoUser.id, '500个追溯码', 62)
  // The buyer was invited by the demo user, who is rewarded for this first payment. The other
  // friend buys nothing and stays pending.
  await buy(db, li, '一年vip', 40)
  await buyPackage(db, demoUser.id, packageNamed('30个追溯码', 'beans').id, 'demo', daysAgo(31).toDate())

  // The oldest come first, since earnings are worked out from a running sum in the order of
  // booking. The second friend's 5 beans also have to arrive before the question takes them.
  // Movements of one user and kind need different refs, or the later one is dropped as a repeat.
  const moves: [user: number, at: Dayjs, movement: Movement][] = [
    [demoUser.id, daysAgo(12), { kind: 'question', ref: '0', text: '专家提问', beans: -5 }],
    [demoUser.id, daysAgo(9), { kind: 'withdrawal', ref: 'demo', text: '微信提现', coins: -10 }],
    [demoUser.id, daysAgo(6), { kind: 'dealer', ref: 'demo-1', text: '查看渠道商', beans: -2 }],
    [demoUser.id, daysAgo(4), { kind: 'dealer', ref: 'demo-2', text: '查看渠道商', beans: -2 }],
    [demoUser.id, daysAgo(1), { kind: 'task', ref: '101', text: '完成农事任务', beans: 2, points: 1 }],
    [demoUser.id, daysAgo(1), { kind: 'task', ref: '102', text: '完成农事任务', beans: 2, points: 1 }],
    [demoUser.id, daysAgo(1), { kind: 'sign', ref: dateText(daysAgo(1)), text: '每日签到', beans: 5, coins: 5 }],
    [zhang, daysAgo(1), { kind: 'sign', ref: dateText(daysAgo(1)), text: '每日签到', beans: 5 }],
    [zhang, shanghai().subtract(6, 'hour'), { kind: 'question', ref: '0', text: '专家提问', beans: -5 }],
  ]
  for (const [user, at, movement] of moves) await move(db, user, movement, at.toDate())
  // One row for each of the two sign movements above, on the same day.
  await db.insert(signIns).values([demoUser.id, zhang].map((userId) => ({ userId, day: dateText(daysAgo(1)), run: 1 })))
  // The same 10 coins as in the withdrawal movement: the movement lowers the balance, this row
  // lowers what can still be withdrawn.
  const withdrawn = { coins: 10, money: 10, channel: 'weixin', createdAt: daysAgo(9).toDate() } as const
  const payee = { payee: '王建国', account: 'wjg_shouguang' }
  await db.insert(withdrawals).values({ userId: demoUser.id, ...withdrawn, ...payee })
}

/** Sets out to pay for a package, and gives the order's number. */
async function order(db: Database, userId: number, name: string, days: number) {
  const { id: packageId, price: money } = packageNamed(name, 'yuan')
  const createdAt = daysAgo(days)
  // Fourteen digits of time and ten of user, so 100011 ends the number as 0000100011. As the hour
  // is fixed, two orders of one user need different days.
  const number = `${createdAt.format('YYYYMMDDHHmmss')}${String(userId).padStart(10, '0')}`
  await db
    .insert(paymentOrders)
    .values({ number, userId, packageId, money, subject: name, createdAt: createdAt.toDate() })
  return number
}

/**
 * The payment has the time of its order, and settling at once books the goods before the next step
 * of the history.
 */
async function buy(db: Database, userId: number, name: string, days: number) {
  const orderNumber = await order(db, userId, name, days)
  await db.insert(payments).values({ orderNumber, provider: 'wxpay', paidAt: daysAgo(days).toDate() })
  await settlePayments(db, userId)
}
