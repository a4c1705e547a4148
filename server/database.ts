import { join } from 'node:path'
import type { PGlite } from '@electric-sql/pglite'
import { sql } from 'drizzle-orm'
import { drizzle as drizzleNodePostgres } from 'drizzle-orm/node-postgres'
import { migrate as migrateNodePostgres } from 'drizzle-orm/node-postgres/migrator'
import type { PgDatabase, PgQueryResultHKT } from 'drizzle-orm/pg-core'
import { drizzle as drizzlePGlite } from 'drizzle-orm/pglite'
import { migrate as migratePGlite } from 'drizzle-orm/pglite/migrator'
import { Pool } from 'pg'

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
  await indexReferences(db)
  return { db, close: () => client.close() }
}

export async function openPostgres(connectionString: string): Promise<OpenDatabase> {
  const pool = new Pool({ connectionString })
  // When PostgreSQL restarts, later requests get new connections. An error that nobody hears would end this process.
  pool.on('connect', (client) => client.on('error', ({ message }) => console.error(`数据库连接中断：${message}`)))
  pool.on('error', () => undefined)
  await migrateAlone(pool)
  return { db: drizzleNodePostgres(pool, { casing }), close: () => pool.end() }
}

/** Of several processes that start at once, one changes the tables while the others wait. */
async function migrateAlone(pool: Pool) {
  const client = await pool.connect()
  try {
    await client.query("SELECT pg_advisory_lock(hashtext('migration'))")
    const db = drizzleNodePostgres(client, { casing })
    await migrateNodePostgres(db, { migrationsFolder })
    await indexReferences(db)
  } finally {
    // The lock ends with its connection.
    client.release(true)
  }
}

/**
 * Without an index on a reference, whoever looks up or removes what belongs to a row reads the whole table. So each gets
 * one that no index of its table's own serves already.
 */
async function indexReferences(db: Database) {
  await db.execute(sql`
    DO $$ DECLARE reference record; BEGIN
      FOR reference IN
        SELECT conrelid::regclass AS name, conname, attname FROM pg_constraint
        JOIN pg_attribute ON attrelid = conrelid AND attnum = conkey[1]
        WHERE contype = 'f' AND NOT EXISTS (SELECT FROM pg_index WHERE indrelid = conrelid AND indkey[0] = conkey[1])
      LOOP
        EXECUTE format('CREATE INDEX IF NOT EXISTS %I ON %s (%I)', reference.conname, reference.name, reference.attname);
      END LOOP;
    END $$`)
}
