import { and, eq, gt } from 'drizzle-orm'
import type { Context } from 'hono'
import { deleteCookie, getCookie } from 'hono/cookie'
import type { Database } from './database'
import { sessions } from './tables'
import { digestOf, giveCookie, makeToken } from './tokens'

const cookie = 'session'
const day = 24 * 60 * 60 * 1000
const lifetime = 180 * day

/** Who asks, and how that changes. */
export interface Session {
  user: number | null
  signIn: (user: number) => Promise<void>
  signOut: () => Promise<void>
}

export async function readSession(request: Context, db: Database): Promise<Session> {
  const token = getCookie(request, cookie)
  const digest = token && digestOf(token)

  async function signOut() {
    if (digest) await db.delete(sessions).where(eq(sessions.digest, digest))
    deleteCookie(request, cookie, { path: '/' })
    session.user = null
  }

  async function signIn(userId: number) {
    await signOut()
    const newToken = makeToken()
    await db.insert(sessions).values({ digest: digestOf(newToken), userId, lastUsed: new Date() })
    giveCookie(request, cookie, newToken, lifetime)
    session.user = userId
  }

  const session: Session = { user: digest ? await userOf(db, digest) : null, signIn, signOut }
  return session
}

async function userOf(db: Database, digest: string): Promise<number | null> {
  const now = Date.now()
  const isAlive = and(eq(sessions.digest, digest), gt(sessions.lastUsed, new Date(now - lifetime)))
  const [found] = await db.select().from(sessions).where(isAlive)
  if (found && found.lastUsed.getTime() < now - day) {
    await db
      .update(sessions)
      .set({ lastUsed: new Date(now) })
      .where(isAlive)
  }
  return found?.userId ?? null
}
