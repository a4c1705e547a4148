import { and, eq, gt } from 'drizzle-orm'
import type { Context } from 'hono'
import { forgetClient, giveSessionCookie, readSessionToken } from './client'
import type { Database } from './database'
import { sessions, users } from './tables'
import { digestOf, makeToken } from './tokens'

const day = 24 * 60 * 60 * 1000
const lifetime = 180 * day

/** Who asks, and how that changes. */
export interface Session {
  user: number | null
  /** Came through a login provider and has yet to bind a phone. Until then they can do nothing else. */
  newcomer: number | null
  signIn: (user: number) => Promise<void>
  signInNewcomer: (user: number) => Promise<void>
  signOut: () => Promise<void>
  /** By what the database knows the session. */
  digest: () => string | undefined
  /** Lets a phone into the session that began for it, but whose cookie got lost on its way. */
  takeUp: (digest: string) => Promise<void>
}

export async function readSession(request: Context, db: Database): Promise<Session> {
  const token = readSessionToken(request)
  let digest = token && digestOf(token)

  /** The cookie opens nothing any more, and taking it back could, on a slow network, take the next one instead. */
  async function signOut() {
    if (digest) await db.delete(sessions).where(eq(sessions.digest, digest))
    Object.assign(session, { user: null, newcomer: null })
  }

  async function giveCookie(token: string, userId: number) {
    const [account] = await db.select({ phone: users.phone }).from(users).where(eq(users.id, userId))
    giveSessionCookie(request, token, account?.phone ? userId : undefined, lifetime)
  }

  async function begin(userId: number, isNewcomer: boolean) {
    await signOut()
    const newToken = makeToken()
    digest = digestOf(newToken)
    await db.insert(sessions).values({ digest, userId, isNewcomer, lastUsed: new Date() })
    await giveCookie(newToken, userId)
    session[isNewcomer ? 'newcomer' : 'user'] = userId
  }

  async function takeUp(begun: string) {
    if (begun === digest) return
    const newToken = makeToken()
    digest = digestOf(newToken)
    const [taken] = await db.update(sessions).set({ digest }).where(eq(sessions.digest, begun)).returning()
    if (taken) await giveCookie(newToken, taken.userId)
  }

  const found = digest ? await find(db, digest) : undefined
  if (token && !found) forgetClient(token)
  // Use prolongs the session, and so the cookie.
  if (found && found.lastUsed.getTime() < Date.now() - day) {
    await db.update(sessions).set({ lastUsed: new Date() }).where(eq(sessions.digest, found.digest))
    await giveCookie(token!, found.userId)
  }
  const session: Session = {
    user: found && !found.isNewcomer ? found.userId : null,
    newcomer: found?.isNewcomer ? found.userId : null,
    signIn: (user) => begin(user, false),
    signInNewcomer: (user) => begin(user, true),
    signOut,
    digest: () => digest,
    takeUp,
  }
  return session
}

async function find(db: Database, digest: string) {
  const whereAlive = and(eq(sessions.digest, digest), gt(sessions.lastUsed, new Date(Date.now() - lifetime)))
  const [found] = await db.select().from(sessions).where(whereAlive)
  return found
}

/** Signs a user out everywhere, as after a change of password. */
export const endSessionsOf = (db: Database, user: number) => db.delete(sessions).where(eq(sessions.userId, user))
