import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { stages } from './tables'

/** A product's stages in order. */
export const stagesOf = (db: Database, productId: number) =>
  db.select().from(stages).where(eq(stages.productId, productId)).orderBy(stages.position, stages.id)
