import { getTableColumns } from 'drizzle-orm'
import type { PgTable } from 'drizzle-orm/pg-core'
import type { Database } from '../../server/database'
import { isOwned, linksOf } from '../../server/own'
import { users } from '../../server/tables'
import { rowsOf, tables } from './belongings'

/** How much higher the ids of the neighbour's things are. */
const further = 500_000

/**
 * Copies a farmer's rows for a neighbour, under other ids; what only the farmer had written reads backwards. What comes
 * back turns an id or a code, as a request names it, into that of the neighbour's own thing, if there is one.
 */
export async function copyFarm(db: Database, farmer: number, neighbour: number, secrets: string[]) {
  const owned = tables
    .filter((table) => table !== users && isOwned(table))
    .sort((one, other) => depth(one) - depth(other))
  const rows = new Map<PgTable, Record<string, unknown>[]>()
  for (const table of owned) rows.set(table, await rowsOf(db, farmer, table))
  const isIdIn = (table: PgTable | undefined, value: unknown) => rows.get(table!)?.some(({ id }) => id === value)

  const renamed = (text: string) => (secrets.includes(text) ? [...text].reverse().join('') : text)

  for (const [table, theirs] of rows) {
    const columns = getTableColumns(table)
    const copied = ([name, value]: [string, unknown]) => {
      if (typeof value === 'string') return [name, renamed(value)]
      const link = linksOf(table).find((link) => link.columns[0] === columns[name])
      if (link?.foreignTable === users) return [name, value === farmer ? neighbour : value]
      const isId = link ? isIdIn(link.foreignTable, value) : name === 'id'
      return [name, isId ? (value as number) + further : value]
    }
    const copies = theirs.map((row) => Object.fromEntries(Object.entries(row).map(copied)) as object)
    if (copies.length) await db.insert(table).overridingSystemValue().values(copies).onConflictDoNothing()
  }

  return (value: unknown) => {
    if (typeof value === 'string' && secrets.includes(value)) return renamed(value)
    const id = Number(value)
    // A small number mostly says something else, such as which kind or which page.
    return id > 100 && owned.some((table) => isIdIn(table, id)) ? id + further : undefined
  }
}

/** Rows come after those to which they refer. */
const depth = (table: PgTable): number =>
  Math.max(0, ...linksOf(table).map(({ foreignTable }) => (foreignTable === table ? 0 : depth(foreignTable) + 1)))
