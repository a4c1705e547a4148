import {
  and,
  getTableColumns,
  notInArray,
  sql,
  type InferInsertModel,
  type InferSelectModel,
  type SQL,
} from 'drizzle-orm'
import { toSnakeCase } from 'drizzle-orm/casing'
import type { PgColumn, PgTable } from 'drizzle-orm/pg-core'
import type { Database } from './database'
import { loadReferences } from './features'

/** Runs at each start, so that corrected documents reach databases that are filled already. */
export async function fillReferences(db: Database) {
  const references = await loadReferences()
  await db.transaction(async (transaction) => {
    await transaction.execute(sql`SELECT pg_advisory_xact_lock(hashtext('references'))`)
    for (const { fill } of references) await fill(transaction)
  })
}

type Documented = PgTable & { id: PgColumn }

/**
 * Writes rows to which others refer, and gives them in the same order. Each is known by the columns of its `names`, and
 * keeps its id whatever else changes.
 */
export async function keep<Table extends Documented>(
  db: Database,
  table: Table,
  names: PgColumn[],
  rows: InferInsertModel<Table>[],
): Promise<InferSelectModel<Table>[]> {
  const others = Object.entries(getTableColumns(table)).filter(
    ([, column]) => !column.primary && !names.includes(column),
  )
  const set = Object.fromEntries(others.map(([name]) => [name, sql.raw(`excluded.${toSnakeCase(name)}`)]))
  const kept = db
    .insert(table)
    .values(rows)
    .onConflictDoUpdate({ target: names, set: set as never })
  return (await kept.returning()) as InferSelectModel<Table>[]
}

/** Removes what the documents no longer hold. Where users have rows in the same table, `whereDocumented` tells theirs apart. */
export async function removeOthers(db: Database, table: Documented, kept: { id: number }[], whereDocumented?: SQL) {
  const ids = kept.map(({ id }) => id)
  await db.delete(table).where(and(notInArray(table.id, ids), whereDocumented))
}
