/*
 * Brings the server up in steps that each need the one before: take the port, open the database,
 * fill it, build the app unless `appPort` is set, then replace the placeholder routes by the real
 * ones. From then on it only waits for a signal to stop.
 */
import { once } from 'node:events'
import type { Server } from 'node:http'
import { join } from 'node:path'
import { serve } from '@hono/node-server'
import { Hono } from 'hono'
import { buildApp } from '../scripts/buildApp'
import { createServers } from './app'
import { serveApp } from './appFiles'
import { openPostgres } from './database'
import { demoUser, fillWithDemoData } from './demo'
import { openEmbedded } from './embeddedDatabase'
import { exitWith } from './exitWith'
import { withoutValues } from './log'
import { fillReferences } from './references'
import { sampleCodes } from './sampleCodes'
import { settings } from './settings'

const { port, appPort, host, databaseUrl, dataFolder, hasDemoData } = settings

// The port is taken first, so that a second start by mistake ends before it builds or fills anything.
let app = new Hono().all('*', (request) => request.text('正在启动，请稍候', 503, { 'Retry-After': '2' }))
/**
 * `fetch` looks up `app` at each request, so the assignment further down switches later requests
 * from the 503 to the real routes on the same listener.
 */
const server = serve({ fetch: (...request) => app.fetch(...request), port, hostname: host }) as Server
await once(server, 'listening').catch(exitWith('端口或地址用不了，请用 PORT 或 HOST 换一个'))

const opening = databaseUrl ? openPostgres(databaseUrl) : openEmbedded(dataFolder)
const { db, close } = await opening.catch(exitWith('数据库打不开，请检查 DATABASE_URL 或 DATA_FOLDER'))
await (hasDemoData ? fillWithDemoData(db) : fillReferences(db)).catch(exitWith('数据写不进数据库', withoutValues))

// In development the app comes from its sources.
if (!appPort) await buildApp().catch(exitWith('App 没能构建'))

const servers = await createServers(db)
if (hasDemoData) servers.route('/', sampleCodes(db))
// Hono tries routes in the order in which they were added, so the operations go before the app's
// files.
servers.route('/', serveApp(join(import.meta.dirname, '../dist')))
app = servers

/**
 * Gives the port that was really taken, which differs from `port` where that is 0.
 */
const address = server.address()
console.log(`open http://${host}:${appPort ?? (typeof address === 'object' && address?.port)}`)
if (hasDemoData) console.log(`demo ${demoUser.phone} ${demoUser.password}`)

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void stop())

/** Graceful shutdown: running requests are answered first, but for at most ten seconds. */
async function stop() {
  const closed = once(server.close(), 'close')
  setTimeout(() => server.closeAllConnections(), 10_000).unref()
  await closed
  // Requests still being answered need the database, so it closes after the last connection.
  await close()
  process.exit(0)
}
