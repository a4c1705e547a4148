/*
 * Starts an old Chromium under Playwright, and fetches it on the first launch. The browser is kept
 * in the cache folder of the user's home, and its mere existence there counts as a finished
 * install, so the install puts it in place only at the end. Playwright doesn't run the browser
 * directly but a Node script, which gets the browser's path and options.
 */
import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { mkdir, mkdtemp, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliDecompress } from 'node:zlib'
import { chromium } from 'playwright-core'

const cache = join(homedir(), '.cache')
const file = join(cache, 'chromium-80')

/** The package that brings it is for this kind of machine. */
export const runsHere = process.platform === 'linux' && process.arch === 'x64'

export async function launchOldestChromium() {
  if (!existsSync(file)) await install()
  const adapter = ['--import', 'tsx', 'tests/browser/oldestChromiumAdapter.ts', file]
  const options = ['--headless', '--no-sandbox', '--disable-gpu', '--remote-debugging-pipe']
  // The order matters: Node's own options, the script, then what the script receives. Playwright's
  // default options are left out.
  return chromium.launch({ executablePath: process.execPath, ignoreDefaultArgs: true, args: [...adapter, ...options] })
}

/** Only this test needs it, so it stands in no list of packages: it is as large as all of them. */
async function install() {
  await mkdir(cache, { recursive: true })
  // Lies beside the final place, so the rename stays within one file system, and two installs at
  // once don't share a folder.
  const folder = await mkdtemp(`${file}-`)
  const run = (command: string, ...words: string[]) => promisify(execFile)(command, words, { cwd: folder })
  await run('npm', 'pack', 'chrome-aws-lambda@2.1.1')
  const pack = await readFile(join(folder, 'chrome-aws-lambda-2.1.1.tgz'))
  // Compared before anything is unpacked; another version needs another digest.
  if (createHash('sha256').update(pack).digest('hex') !== digest) throw new Error('The oldest Chromium is another one')
  await run('tar', 'xf', 'chrome-aws-lambda-2.1.1.tgz', 'package/bin/chromium.br')
  const content = await promisify(brotliDecompress)(await readFile(join(folder, 'package/bin/chromium.br')))
  await writeFile(join(folder, 'chromium'), content, { mode: 0o755 })
  await rename(join(folder, 'chromium'), file)
  await rm(folder, { recursive: true })
}

const digest = '94f8953cd47c3fbd9d0ba8f50d2e5aa4e8136ca52b37e2babcc12e43018ade77'
