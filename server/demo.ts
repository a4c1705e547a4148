import { sql } from 'drizzle-orm'
import { shanghai } from '../src/shell/dates'
import type { Database } from './database'
import { loadDemos } from './features'
import { hashPassword } from './passwords'
import { fillReferences } from './references'
import { users } from './tables'

/** The farmer whose greenhouses, cameras and plantings the demo data tells of. */
export const demoUser = { id: 100001, phone: '13800138000', password: 'demo2027', name: '王建国' }

/** Fills a new database, so that every page has something true to show. Of several processes, the first one does. */
export async function fillWithDemoData(db: Database) {
  await fillReferences(db)
  const demos = await loadDemos()
  const password = await hashPassword(demoUser.password)
  await db.transaction(async (transaction) => {
    await transaction.execute(sql`SELECT pg_advisory_xact_lock(hashtext('demo'))`)
    if (await transaction.$count(users)) return
    await transaction
      .insert(users)
      .values({ ...demoUser, password, createdAt: shanghai().subtract(400, 'day').toDate() })
    for (const fill of demos) await fill(transaction)
  })
}
