/*
 * Fills the catalogue first, and the standards once that has finished.
 */
import type { Database } from '../../database'
import { fillCatalogue } from './catalogue'
import { fillStandards } from './cropStandards'

export async function fill(db: Database) {
  await fillCatalogue(db)
  await fillStandards(db)
}
