import { createHash, randomBytes } from 'node:crypto'
import type { Context } from 'hono'
import { setCookie } from 'hono/cookie'

/** A secret that only its holder knows: cookies and one-time codes. The database keeps digests. */
export const makeToken = () => randomBytes(32).toString('base64url')

export const digestOf = (token: string) => createHash('sha256').update(token).digest('hex')

export function giveCookie(request: Context, name: string, token: string, lifetime: number) {
  setCookie(request, name, token, {
    path: '/',
    httpOnly: true,
    // Some requests that move machines or spend beans are plain GETs, so no other site may send this cookie.
    sameSite: 'Strict',
    secure: isEncrypted(request),
    maxAge: lifetime / 1000,
  })
}

const isEncrypted = (request: Context) =>
  request.req.header('x-forwarded-proto') === 'https' || request.req.url.startsWith('https:')
