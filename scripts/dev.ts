import { spawn } from 'node:child_process'
import { createServer } from 'vite'
import { settings } from '../server/settings'

/** The app from its sources, beside servers that start again whenever their code changes. */
const servers = spawn('tsx', ['watch', '--clear-screen=false', 'server/main.ts'], { stdio: 'inherit' })
process.once('exit', () => servers.kill())

const app = await createServer({
  server: {
    host: settings.host,
    proxy: { '^/(?!h5/).+': `http://${settings.host}:${settings.port}` },
  },
})
await app.listen()
app.printUrls()
