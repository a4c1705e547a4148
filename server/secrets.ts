import { eq } from 'drizzle-orm'
import type { Database } from './database'
import { settings } from './settings'
import { secrets } from './tables'
import { makeToken } from './tokens'

/** A key that only the servers know: the one from the settings, or else one made when it was first needed. */
export async function readSecret(db: Database, name: keyof typeof settings.secrets): Promise<string> {
  const chosen = settings.secrets[name]
  if (chosen) return chosen
  const [kept] = await db.select().from(secrets).where(eq(secrets.name, name))
  if (kept) return kept.value
  await db.insert(secrets).values({ name, value: makeToken() }).onConflictDoNothing()
  return readSecret(db, name)
}
