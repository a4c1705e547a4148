import type { Database } from '../../database'
import { fillCatalogue } from './catalogue'

export async function fill(db: Database) {
  await fillCatalogue(db)
}
