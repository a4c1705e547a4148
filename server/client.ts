import { createHmac, timingSafeEqual } from 'node:crypto'
import type { Context, MiddlewareHandler } from 'hono'
import { getCookie } from 'hono/cookie'
import { readAddress } from './address'
import type { Database } from './database'
import { readSecret } from './secrets'
import { giveCookie } from './tokens'

declare module 'hono' {
  interface ContextVariableMap {
    sessionKey: string
  }
}

const sessionCookie = 'session'
const clientCookie = 'client'

/** Comes before all routes that read or give a session's cookie. */
export async function signSessions(db: Database): Promise<MiddlewareHandler> {
  const key = await readSecret(db, 'session')
  return async (request, next) => {
    request.set('sessionKey', key)
    await next()
  }
}

export const readSessionToken = (request: Context) => getCookie(request, sessionCookie)

/**
 * Gives a session's cookie. For a user with a phone number another one holds their id, signed, so that `clientOf` needn't ask
 * the database. An account without a number costs nothing, so its user counts as their network address.
 */
export function giveSessionCookie(
  request: Context,
  token: string,
  userWithPhone: number | undefined,
  lifetime: number,
) {
  giveCookie(request, sessionCookie, token, lifetime)
  if (!userWithPhone) return
  const user = String(userWithPhone)
  giveCookie(request, clientCookie, `${user}.${signatureOf(request, token, user)}`, lifetime)
}

/** Who a request counts for, in the request queue and in rate limits: a user's id or else a network address. */
export function clientOf(request: Context): string {
  const token = readSessionToken(request)
  const [user = '', signature = ''] = getCookie(request, clientCookie)?.split('.') ?? []
  if (!token || ended.has(token)) return readAddress(request)
  const [given, right] = [signature, signatureOf(request, token, user)].map((text) => Buffer.from(text))
  return given!.length === right!.length && timingSafeEqual(given!, right!) ? user : readAddress(request)
}

/** Whether `clientOf` gave a signed-in user, and no network address. */
export const isUser = (client: string) => /^\d+$/.test(client)

/** Tokens of sessions that were ended. Their cookies may be in the hands of a thief, who mustn't use up the user's limits. */
const ended = new Set<string>()

export function forgetClient(token: string) {
  ended.add(token)
  const [oldest] = ended
  if (ended.size > 10_000) ended.delete(oldest!)
}

const signatureOf = (request: Context, token: string, user: string) =>
  createHmac('sha256', request.get('sessionKey')).update(`${token}.${user}`).digest('base64url')
