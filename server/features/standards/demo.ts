/*
 * Gives the demo user a copy of the catalogue's strawberries and of one standard for them, both of
 * which must exist already.
 */
import { eq } from 'drizzle-orm'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { copyProduct, copyStandard } from './copies'
import { standards } from './tables'

/** The demo farmer grows strawberries in a way of their own. */
export const ownStandard = '建国家草莓，绿色，日光温室'

export async function fill(db: Database) {
  const strawberries = nineCrops.find(({ name }) => name === '草莓')!.id
  // Comes first so that the product gets this fixed id; copyStandard then finds and reuses it.
  await copyProduct(db, demoUser.id, strawberries, 1000001)
  const [model] = await db.select().from(standards).where(eq(standards.name, '草莓，绿色，日光温室'))
  await copyStandard(db, demoUser.id, model!.id, ownStandard)
}
