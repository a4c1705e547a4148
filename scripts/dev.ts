import { spawn } from 'node:child_process'
import { createServer } from 'vite'
import { settings } from '../server/settings'

const { host, port } = settings
const serversPort = port + 1

/** The servers start again whenever their code changes; the app in front of them comes from its sources. */
const servers = spawn('tsx', ['watch', '--clear-screen=false', 'server/main.ts'], {
  env: { ...process.env, PORT: String(serversPort), APP_PORT: String(port) },
  stdio: 'inherit',
})
process.once('exit', () => servers.kill())

const app = await createServer({
  server: {
    host,
    port,
    strictPort: true,
    // Everything but the app's own files; a shared link names its page behind two slashes.
    proxy: { '^/(?!h5/[^/]|h5/$).+': `http://${host}:${serversPort}` },
  },
})
await app.listen()
