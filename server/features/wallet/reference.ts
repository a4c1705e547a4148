import type { Database } from '../../database'
import { priceList } from './priceList'
import { packages } from './tables'

export const table = packages

/** What everything costs. */
export async function fill(db: Database) {
  await db.insert(packages).values(priceList)
}
