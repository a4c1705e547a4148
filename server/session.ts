import { createHash, randomBytes } from 'node:crypto'
import { and, eq, gt } from 'drizzle-orm'
import type { Context } from 'hono'
import { deleteCookie, getCookie, setCookie } from 'hono/cookie'
import type { Database } from './database'
import { sessions } from './tables'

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
    const newToken = randomBytes(32).toString('base64url')
    await db.insert(sessions).values({ digest: digestOf(newToken), userId, lastUsed: new Date() })
    setCookie(request, cookie, newToken, {
      path: '/',
      httpOnly: true,
      // Some requests that move machines or spend beans are plain GETs, so no other site may send this cookie.
      sameSite: 'Strict',
      secure: isEncrypted(request),
      maxAge: lifetime / 1000,
    })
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

const digestOf = (token: string) => createHash('sha256').update(token).digest('hex')

const isEncrypted = (request: Context) =>
  request.req.header('x-forwarded-proto') === 'https' || request.req.url.startsWith('https:')
