/*
 * Fills the tables of this feature with the demo's rows. The dealers go in first, because the
 * views and the collection refer to their ids; the rest belongs to the demo user.
 */
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { demoDealers } from './demoDealers'
import { consignments, dealerCollections, dealers, dealerViews } from './tables'

/**
 * Nine in the morning so many days before today: on 10 May, ago(3) is 7 May, 09:00.
 */
const ago = (days: number) => shanghai().startOf('day').subtract(days, 'day').add(9, 'hour').toDate()

export async function fill(db: Database) {
  await db.insert(dealers).values(demoDealers)
  const userId = demoUser.id
  // Each of these views has cost him beans.
  const seen = [
    { dealerId: 101, seenAt: ago(6) },
    { dealerId: 104, seenAt: ago(4) },
  ]
  // The day is derived from seenAt, so the two columns cannot disagree.
  await db.insert(dealerViews).values(seen.map((view) => ({ ...view, userId, day: dateText(view.seenAt) })))
  await db.insert(dealerCollections).values({ userId, dealerId: 101, collectedAt: ago(6) })
  await db.insert(consignments).values({
    id: 101,
    userId,
    goods: '普罗旺斯番茄',
    quantity: '5000',
    price: 5,
    createdAt: ago(3),
    contact: demoUser.name,
    phone: demoUser.phone,
    address: '山东省潍坊市寿光市孙家集街道三元朱村',
  })
}
