import { createHash } from 'node:crypto'
import { join } from 'node:path'
import type { PGlite } from '@electric-sql/pglite'
import { DrizzleQueryError } from 'drizzle-orm'
import { drizzle as drizzleNodePostgres } from 'drizzle-orm/node-postgres'
import { migrate as migrateNodePostgres } from 'drizzle-orm/node-postgres/migrator'
import type { PgDatabase, PgQueryResultHKT } from 'drizzle-orm/pg-core'
import { drizzle as drizzlePGlite } from 'drizzle-orm/pglite'
import { migrate as migratePGlite } from 'drizzle-orm/pglite/migrator'
import { Pool, type PoolClient } from 'pg'

/** The embedded database or a PostgreSQL server; who asks it needn't know which. */
export type Database = PgDatabase<PgQueryResultHKT>

const casing = 'snake_case'
const migrationsFolder = join(import.meta.dirname, 'migrations')

export interface OpenDatabase {
  db: Database
  close: () => Promise<void>
}

export async function openPGlite(client: PGlite): Promise<OpenDatabase> {
  const db = drizzlePGlite(client, { casing })
  await migratePGlite(db, { migrationsFolder })
  return { db, close: () => client.close() }
}

export async function openPostgres(connectionString: string): Promise<OpenDatabase> {
  // With its connection ends what PostgreSQL keeps of the queries that came over it.
  const pool = new Pool({ connectionString, maxLifetimeSeconds: 60 * 60 })
  // When PostgreSQL restarts, later requests get new connections. An 'error' event without a listener would end this process.
  pool.on('connect', (client) => client.on('error', ({ message }) => console.error(`数据库连接中断：${message}`)))
  pool.on('error', () => undefined)
  pool.on('connect', nameQueries)
  await migrateAlone(pool)
  return { db: drizzleNodePostgres(pool, { casing }), close: () => pool.end() }
}

/** What has a name, PostgreSQL parses and plans once for each connection: that is more than half of its work. */
function nameQueries(client: PoolClient) {
  const query = client.query.bind(client) as (asked: object | string, ...given: unknown[]) => unknown
  const nameOf = (text: string) => createHash('md5').update(text).digest('hex')
  client.query = ((asked: { text: string } | string, ...given: unknown[]) =>
    query(typeof asked === 'string' ? asked : { ...asked, name: nameOf(asked.text) }, ...given)) as typeof client.query
}

/** Of several processes that start at once, one changes the tables while the others wait. */
async function migrateAlone(pool: Pool) {
  const client = await pool.connect()
  try {
    await client.query("SELECT pg_advisory_lock(hashtext('migration'))")
    await migrateNodePostgres(drizzleNodePostgres(client, { casing }), { migrationsFolder })
  } finally {
    // The lock ends with its connection.
    client.release(true)
  }
}

/** PostgreSQL's code for why it refused a query. */
const codeOf = (error: unknown) =>
  error instanceof DrizzleQueryError ? (error.cause as { code?: string } | undefined)?.code : undefined

/** Whether a number or a text was more than a column or its index can hold. */
export const isTooLarge = (error: unknown) => ['22003', '54000'].includes(codeOf(error) ?? '')

/**
 * Does the work again if another request has written what may be there only once, such as a name, since this one
 * looked. Now it finds that, and says so in its own words.
 */
export async function unlessOvertaken<Result>(work: () => Promise<Result>): Promise<Result> {
  try {
    return await work()
  } catch (error) {
    if (codeOf(error) !== '23505') throw error
    return work()
  }
}
