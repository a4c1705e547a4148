import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { users } from '../../tables'
import { enterprises } from './tables'

export async function fill(db: Database) {
  await db.update(users).set({ headPicture: '/wang-jianguo.png' }).where(eq(users.id, demoUser.id))
  await db.insert(enterprises).values({ id: 101, ownerId: demoUser.id, name: '建国家庭农场' })
}
