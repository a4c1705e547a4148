import { sql } from 'drizzle-orm'
import type { PgTable } from 'drizzle-orm/pg-core'
import type { Database } from './database'
import { loadReferences } from './features'

/** What a feature's reference.ts exports: knowledge that is the same for everybody, such as which crops there are. */
export interface Reference {
  /** As long as it's empty, the feature's knowledge is missing. */
  table: PgTable
  fill: (db: Database) => Promise<void>
}

/** Gives a database what it lacks, be it new or from before a feature came. Of several processes, the first one does. */
export async function fillReferences(db: Database) {
  const references = await loadReferences()
  await db.transaction(async (transaction) => {
    await transaction.execute(sql`SELECT pg_advisory_xact_lock(hashtext('references'))`)
    for (const { table, fill } of references) if (!(await transaction.$count(table))) await fill(transaction)
  })
}
