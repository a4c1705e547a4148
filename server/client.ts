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

const cookie = 'session'

/** Comes before all routes that read or give a session's cookie. */
export async function signSessions(db: Database): Promise<MiddlewareHandler> {
  const key = await readSecret(db, 'session')
  return async (request, next) => {
    request.set('sessionKey', key)
    await next()
  }
}

export const readSessionToken = (request: Context) => getCookie(request, cookie)?.split('.')[0]

/**
 * Gives a session's cookie. For a user with a phone number it also holds their id, signed, so that `clientOf` needn't ask the
 * database. An account without a number costs nothing, so its user counts as their network address.
 */
export function giveSessionCookie(
  request: Context,
  token: string,
  userWithPhone: number | undefined,
  lifetime: number,
) {
  const parts = userWithPhone ? [token, userWithPhone, signatureOf(request, token, String(userWithPhone))] : [token]
  giveCookie(request, cookie, parts.join('.'), lifetime)
}

/** Who a request counts for, in the request queue and in rate limits: a user's id or else a network address. */
export function clientOf(request: Context): string {
  const [token = '', user = '', signature = ''] = getCookie(request, cookie)?.split('.') ?? []
  const [given, right] = [signature, signatureOf(request, token, user)].map((text) => Buffer.from(text))
  return given!.length === right!.length && timingSafeEqual(given!, right!) ? user : readAddress(request)
}

const signatureOf = (request: Context, token: string, user: string) =>
  createHmac('sha256', request.get('sessionKey')).update(`${token}.${user}`).digest('base64url')
