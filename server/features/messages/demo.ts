import { lt } from 'drizzle-orm'
import type { Database } from '../../database'
import { messages } from './tables'

/** The farmer has read what their purchases, friends and neighbours brought until yesterday. */
export async function fill(db: Database) {
  const yesterday = new Date(Date.now() - 24 * 60 * 60 * 1000)
  await db.update(messages).set({ readAt: yesterday }).where(lt(messages.createdAt, yesterday))
}
