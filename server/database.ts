import { mkdir } from 'node:fs/promises'
import { join } from 'node:path'
import { PGlite } from '@electric-sql/pglite'
import { drizzle as drizzleNodePostgres } from 'drizzle-orm/node-postgres'
import { migrate as migrateNodePostgres } from 'drizzle-orm/node-postgres/migrator'
import type { PgDatabase, PgQueryResultHKT } from 'drizzle-orm/pg-core'
import { drizzle as drizzlePGlite } from 'drizzle-orm/pglite'
import { migrate as migratePGlite } from 'drizzle-orm/pglite/migrator'
import { Pool } from 'pg'
import { lock } from 'proper-lockfile'

/** The embedded database or a PostgreSQL server; who asks it needn't know which. */
export type Database = PgDatabase<PgQueryResultHKT>

const casing = 'snake_case'
const migrationsFolder = join(import.meta.dirname, 'migrations')

export interface OpenDatabase {
  db: Database
  close: () => Promise<void>
}

/** Opens the embedded database in a folder, alone: a second process in the same folder would lose rows. */
export async function openEmbedded(folder: string): Promise<OpenDatabase> {
  await mkdir(folder, { recursive: true })
  const unlock = await lock(folder).catch(() => {
    throw new Error(`另一个进程正在使用数据文件夹 ${folder}`)
  })
  const { db, close } = await openPGlite(await PGlite.create(join(folder, 'database')))
  async function closeAndUnlock() {
    await close()
    await unlock()
  }
  return { db, close: closeAndUnlock }
}

export async function openPGlite(client: PGlite): Promise<OpenDatabase> {
  const db = drizzlePGlite(client, { casing })
  await migratePGlite(db, { migrationsFolder })
  return { db, close: () => client.close() }
}

export async function openPostgres(connectionString: string): Promise<OpenDatabase> {
  const pool = new Pool({ connectionString })
  const db = drizzleNodePostgres(pool, { casing })
  await migrateNodePostgres(db, { migrationsFolder })
  return { db, close: () => pool.end() }
}
