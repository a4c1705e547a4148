import { getTableColumns, inArray, is, or, sql } from 'drizzle-orm'
import { getTableConfig, PgTable } from 'drizzle-orm/pg-core'
import type { Database } from '../../server/database'
import { isOwned, linksOf, own, usersNamedIn } from '../../server/own'
import { users } from '../../server/tables'

const modules = import.meta.glob<Record<string, unknown>>('/server/**/tables.ts', { eager: true })
export const tables = Object.values(modules).flatMap((module) =>
  Object.values(module).filter((table): table is PgTable => is(table, PgTable)),
)

/**
 * A user's rows of a table, and those of others that name one of their things, such as a camera in their greenhouse.
 * Where a row names several users, it belongs to each.
 */
export async function rowsOf(db: Database, user: number, table: PgTable): Promise<Record<string, unknown>[]> {
  if (!isOwned(table)) return []
  const columns = usersNamedIn(table)
  const whereTheirs = (columns.length > 1 ? columns : [undefined]).map((column) => own(db, user, table, column).where())
  const whereNamed = linksOf(table)
    .filter(({ foreignTable }) => foreignTable !== users && isOwned(foreignTable))
    .map(({ columns, foreignTable, foreignColumns }) => {
      const things = db
        .select({ id: foreignColumns[0]! })
        .from(foreignTable)
        .where(own(db, user, foreignTable).where())
      return inArray(columns[0]!, things)
    })
  return db
    .select()
    .from(table)
    .where(or(...whereTheirs, ...whereNamed))
}

/** Texts that stand in a user's rows and nowhere else, but for what is published: whole tables or columns. */
export async function secretsOf(db: Database, user: number, published: Set<unknown>): Promise<string[]> {
  const secrets = new Set<string>()
  const known = new Set<string>()
  for (const table of tables) {
    const theirs = new Set((await rowsOf(db, user, table)).map((row) => JSON.stringify(row)))
    const columns = getTableColumns(table)
    for (const row of await db.select().from(table)) {
      const isTheirs = theirs.has(JSON.stringify(row)) && !published.has(table)
      for (const [name, text] of Object.entries(row)) {
        if (typeof text === 'string') (isTheirs && !published.has(columns[name]) ? secrets : known).add(text)
      }
    }
  }
  return [...secrets].filter((text) => !known.has(text) && isTelling(text))
}

/** A few digits or letters, or a day, can stand in any reply. */
const isTelling = (text: string) =>
  text.length >= (/\p{Script=Han}/u.test(text) ? 3 : 7) && !/^\d{4}-\d\d-\d\d/.test(text)

/**
 * Tells how a user's rows stand, by table, as often as it is asked. The database notes what is written to, so that only
 * those tables are read again.
 */
export async function watchRowsOf(db: Database, user: number) {
  const read = async (table: PgTable) => [table, JSON.stringify(await rowsOf(db, user, table))] as const
  await db.execute(sql`CREATE TEMPORARY TABLE touched (name text)`)
  await db.execute(sql`
    CREATE FUNCTION pg_temp.touch() RETURNS trigger LANGUAGE plpgsql AS
    $$ BEGIN INSERT INTO touched VALUES (TG_TABLE_NAME); RETURN NULL; END $$`)
  const owned = tables.filter(isOwned)
  for (const table of owned) {
    await db.execute(sql`
      CREATE TRIGGER touch AFTER INSERT OR UPDATE OR DELETE ON ${table}
      FOR EACH STATEMENT EXECUTE FUNCTION pg_temp.touch()`)
  }
  const untouched = await Promise.all(owned.map(read))

  return async () => {
    const { rows } = (await db.execute(sql`SELECT DISTINCT name FROM touched`)) as unknown as { rows: unknown[] }
    const names = JSON.stringify(rows)
    const touched = owned.filter((table) => names.includes(`"${getTableConfig(table).name}"`))
    return new Map([...untouched, ...(await Promise.all(touched.map(read)))])
  }
}
