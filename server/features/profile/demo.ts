import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { enterprises } from './tables'

export async function fill(db: Database) {
  await db.insert(enterprises).values({ id: 101, ownerId: demoUser.id, name: '建国家庭农场' })
}
