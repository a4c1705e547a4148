import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { beanAccounts, memberships } from './tables'

export async function fill(db: Database) {
  await db.insert(beanAccounts).values({ userId: demoUser.id, beans: 120 })
  await db.insert(memberships).values({ userId: demoUser.id, level: 2, lastDay: dateText(shanghai().add(200, 'day')) })
}
