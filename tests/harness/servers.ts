/*
 * Gives a test file its own copy of the filled database and runs the app's servers on it. The copy
 * is made while this module loads, so the tests of one file share its rows. `connect` hands
 * requests to the servers' `fetch` directly.
 */
import { randomBytes } from 'node:crypto'
import { afterAll, inject } from 'vitest'
import { createServers } from '../../server/app'
import { openPGlite, openPostgres, type OpenDatabase } from '../../server/database'
import { databaseOn, onServer } from './filledDatabase'
import { openSnapshot } from './snapshot'

const filled = inject('filledDatabase')

async function copyFilledDatabase(): Promise<OpenDatabase> {
  if ('file' in filled) return openPGlite(await openSnapshot(filled.file))
  const { server, template } = filled
  // Test files run as threads of one process, so the process id would not tell their copies apart.
  const name = `copy_${randomBytes(6).toString('hex')}`
  await onServer(server, `CREATE DATABASE ${name} TEMPLATE ${template}`)
  const { db, close } = await openPostgres(databaseOn(server, name))
  async function closeAndDrop() {
    // PostgreSQL refuses to drop a database that still has connections.
    await close()
    await onServer(server, `DROP DATABASE ${name}`)
  }
  return { db, close: closeAndDrop }
}

const { db, close } = await copyFilledDatabase()
afterAll(close)

/** The test file's own copy of the filled database. */
export { db }

export const servers = await createServers(db)
export const origin = 'http://localhost:3000'

/** One browser's way to the servers, with its own cookies. */
export function connect(to = servers) {
  const cookies = new Map<string, string>()

  return async (address: string | URL, init: RequestInit = {}): Promise<Response> => {
    const request = new Request(new URL(address, origin), init)
    request.headers.set('cookie', [...cookies].map((cookie) => cookie.join('=')).join('; '))
    const response = await to.fetch(request)
    for (const line of response.headers.getSetCookie()) {
      // Attributes are ignored: "a=1; Path=/" stores a as 1, while "a=; Max-Age=0" has no value
      // and deletes it.
      const [name = '', value = ''] = line.split(';')[0]!.split('=')
      if (value) cookies.set(name, value)
      else cookies.delete(name)
    }
    return response
  }
}
