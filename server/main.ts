import { join } from 'node:path'
import { serve } from '@hono/node-server'
import { createServers } from './app'
import { serveApp } from './appFiles'
import { openEmbedded, openPostgres } from './database'
import { demoUser, fillWithDemoData, isNew } from './demo'
import { sampleCodes } from './features/devices/sampleCodes'
import { withoutValues } from './log'
import { settings } from './settings'

const { port, appPort, host, databaseUrl, dataFolder, hasDemoData } = settings

const opening = databaseUrl ? openPostgres(databaseUrl) : openEmbedded(dataFolder)
const { db, close } = await opening.catch(giveUp('数据库打不开，请检查 DATABASE_URL 或 DATA_FOLDER'))
if (hasDemoData && (await isNew(db))) await fillWithDemoData(db)

const app = await createServers(db)
if (hasDemoData) app.route('/', sampleCodes(db))
app.route('/', serveApp(join(import.meta.dirname, '../dist')))

const server = serve({ fetch: app.fetch, port, hostname: host }, (address) => {
  console.log(`open http://${host}:${appPort ?? address.port}`)
  if (hasDemoData) console.log(`demo ${demoUser.phone} ${demoUser.password}`)
})
server.on('error', giveUp('端口或地址用不了，请用 PORT 或 HOST 换一个'))

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => {
    server.close()
    void close().then(() => process.exit(0))
  })
}

/** Says first what whoever runs the servers can do about it. */
function giveUp(advice: string) {
  return (error: Error): never => {
    console.error(`${advice}。`, withoutValues(error))
    process.exit(1)
  }
}
