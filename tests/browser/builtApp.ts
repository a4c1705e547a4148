import { execFile } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { serve } from '@hono/node-server'
import type { Hono } from 'hono'
import { serveApp } from '../../server/appFiles'

/** Builds the app in this folder as it ships, and serves it on a free port beside what the servers answer. */
export async function serveBuiltApp(root: string, servers: Hono) {
  const folder = await mkdtemp(join(tmpdir(), 'built-'))
  const env = { ...process.env, NODE_ENV: 'production' }
  // Two tests may build at the same moment, each into its own folder.
  const settings = ['--config', 'vite.config.ts', '--outDir', folder, '--bypass-lock']
  await promisify(execFile)('npx', ['vite', 'build', root, ...settings], { env })

  servers.route('/', serveApp(folder))
  const server = serve({ fetch: servers.fetch, port: 0, hostname: '127.0.0.1' })
  if (!server.listening) await new Promise((listening) => server.once('listening', listening))
  async function close() {
    server.close()
    await rm(folder, { recursive: true })
  }
  return { origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close }
}
