/*
 * Hands the price list to `keep` for the packages table, keyed by id.
 */
import type { Database } from '../../database'
import { keep } from '../../references'
import { priceList } from './priceList'
import { packages } from './tables'

/** What everything costs. */
export async function fill(db: Database) {
  await keep(db, packages, [packages.id], priceList)
}
