import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { beanAccounts } from './tables'

export async function fill(db: Database) {
  await db.insert(beanAccounts).values({ userId: demoUser.id, beans: 120 })
}
