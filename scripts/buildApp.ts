import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises'
import { dirname, join, relative } from 'node:path'
import { promisify } from 'node:util'
import { lock } from 'proper-lockfile'

const root = join(import.meta.dirname, '..')
const madeOf = ['src', 'public', 'scripts', 'index.html', 'vite.config.ts', 'package-lock.json']
const digestFile = '.made-of'
const month = 30 * 24 * 60 * 60 * 1000

/**
 * Builds the app into a folder, unless it is there and nothing that it is made of has changed. A server may be serving
 * that folder meanwhile: each file takes its place whole, index.html last, and scripts of earlier builds stay for a month,
 * since phones that have the app open still ask for them.
 */
export async function buildApp(folder = join(root, 'dist')) {
  await mkdir(folder, { recursive: true })
  const unlock = await lock(folder, {
    lockfilePath: join(folder, '.lock'),
    retries: { retries: 120, factor: 1, minTimeout: 500 },
  })
  try {
    const digest = await digestOfSources()
    const built = await readFile(join(folder, digestFile), 'utf8').catch(() => '')
    if (built === digest) return
    const fresh = join(folder, '.new')
    const options = ['--logLevel', 'warn', '--outDir', fresh, '--emptyOutDir']
    await run('npx', ['vite', 'build', ...options], { cwd: root, env: { ...process.env, NODE_ENV: 'production' } })
    await moveInto(folder, fresh)
    await writeFile(join(folder, digestFile), digest)
    await rm(fresh, { recursive: true })
  } finally {
    await unlock()
  }
}

const run = promisify(execFile)

async function digestOfSources() {
  const { PUBLIC_ADDRESS, SHOP_PHONE } = process.env
  const hash = createHash('sha256').update(JSON.stringify([PUBLIC_ADDRESS, SHOP_PHONE]))
  for (const file of (await Promise.all(madeOf.map((path) => filesIn(join(root, path))))).flat()) {
    // Written by the build itself.
    if (file.endsWith('.d.ts')) continue
    hash.update(relative(root, file)).update(await readFile(file))
  }
  return hash.digest('hex')
}

async function filesIn(path: string): Promise<string[]> {
  if (!(await stat(path)).isDirectory()) return [path]
  const entries = await readdir(path, { recursive: true, withFileTypes: true })
  return entries
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name))
    .sort()
}

async function moveInto(folder: string, fresh: string) {
  const pageLast = (file: string) => Number(relative(fresh, file).startsWith('index.html'))
  for (const file of (await filesIn(fresh)).sort((one, other) => pageLast(one) - pageLast(other))) {
    const target = join(folder, relative(fresh, file))
    await mkdir(dirname(target), { recursive: true })
    await rename(file, target)
  }
  for (const file of await filesIn(join(folder, 'assets'))) {
    if (Date.now() - (await stat(file)).mtimeMs > month) await rm(file)
  }
}

if (process.argv[1] === import.meta.filename) await buildApp()
