/*
 * Turns an operation and the fields given for it into an address, the fields to send and the
 * operation's patience. Given fields override the key and the user, but not the time stamp.
 */
import type { Fields } from '@/runtime/phone/http'
import type { Operation } from './operation'
import { bases } from './settings'

/** Where an operation is asked, and what goes along. */
export function requestFor(operation: Operation<unknown, unknown>, asker: string | null, given: object = {}) {
  const { key, keyField = 'key', user, untimed, server, path, patience } = operation
  const fields: Fields = {
    ...(key === undefined ? {} : { [keyField]: key }),
    ...(user ? { [user]: asker } : {}),
    ...given,
    ...(untimed ? {} : { t: Date.now() }),
  }
  return { address: bases[server] + fillPath(path, fields), fields, patience }
}

/**
 * Fills "/plots/:id" with id "a/b" to "/plots/a%2Fb" and takes id out of the shared fields, so it
 * isn't sent twice.
 */
function fillPath(path: string, fields: Fields): string {
  return path.replace(/:(\w+)/g, (_, name: string) => {
    const value = String(fields[name] ?? '')
    delete fields[name]
    return encodeURIComponent(value)
  })
}
