import { join } from 'node:path'
import { serve } from '@hono/node-server'
import { createServers } from './app'
import { serveApp } from './appFiles'
import { openEmbedded, openPostgres } from './database'
import { demoUser, fillWithDemoData, isNew } from './demo'
import { sampleCodes } from './features/devices/sampleCodes'
import { settings } from './settings'

const { port, host, databaseUrl, dataFolder } = settings
const { db, close } = databaseUrl ? await openPostgres(databaseUrl) : await openEmbedded(dataFolder)
const hasDemoData = !databaseUrl
if (hasDemoData && (await isNew(db))) await fillWithDemoData(db)

const app = await createServers(db)
if (hasDemoData) app.route('/', sampleCodes(db))
app.route('/', serveApp(join(import.meta.dirname, '../dist')))

const server = serve({ fetch: app.fetch, port, hostname: host }, (address) => {
  console.log(`open http://${host}:${address.port}`)
  if (hasDemoData) console.log(`demo ${demoUser.phone} ${demoUser.password}`)
})

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => {
    server.close()
    void close().then(() => process.exit(0))
  })
}
