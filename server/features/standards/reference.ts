import type { Database } from '../../database'
import { fillCatalogue } from './catalogue'
import { fillStandards } from './cropStandards'
import { products } from './tables'

export const table = products

export async function fill(db: Database) {
  await fillCatalogue(db)
  await fillStandards(db)
}
