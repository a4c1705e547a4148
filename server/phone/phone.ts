import type { Context } from 'hono'
import { getCookie } from 'hono/cookie'
import { digestOf, giveCookie, makeToken } from '../tokens'

const cookie = 'phone'
/** As long as browsers keep any cookie. */
const lifetime = 400 * 24 * 60 * 60 * 1000

/** The phone that sent a request, independent of the signed-in user. */
export interface Phone {
  /** By what the database knows it. A new phone gets its cookie now, and an old one keeps it for longer. */
  id: () => string
}

export function readPhone(request: Context): Phone {
  let id: string | undefined
  function identify() {
    const token = getCookie(request, cookie) ?? makeToken()
    giveCookie(request, cookie, token, lifetime)
    return digestOf(token)
  }
  return { id: () => (id ??= identify()) }
}
