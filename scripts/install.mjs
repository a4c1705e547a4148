// Runs before anything is installed, so it needs nothing but Node.js.
import { execFileSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const [major, minor] = process.versions.node.split('.').map(Number)
// Refuses 20.18, and lets 20.19 and 22.0 through.
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`需要 Node.js 20.19 或更新的版本，现在是 ${process.versions.node}`)
  process.exit(1)
}

/**
 * Sends the output of commands to standard error, leaving standard output free. A command that
 * fails throws, which ends the script.
 */
const run = (command, ...words) => execFileSync(command, words, { stdio: ['ignore', 2, 2] })

const stamp = 'node_modules/.installed'
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
// The stamp holds the digest of the lock file and is written last, so a failed install or trimming
// is repeated on the next run. It lies in `node_modules`, which `npm ci` deletes first.
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
  run('npm', 'ci', '--no-audit', '--no-fund', '--loglevel', 'error')
  keepOnly('node_modules/onnxruntime-web/dist', /^(ort\.node\.min|ort-wasm-simd-threaded)\.(mjs|wasm)$/)
  writeFileSync(stamp, wanted)
}

const hasBrowser = process.env.CHROMIUM || isThere('chromium-headless-shell') || isThere('chromium')
if (process.argv.includes('--browser') && !hasBrowser) {
  // Where `getuid` doesn't exist, as on Windows, the result is undefined, so this throws instead
  // of trying `apt-get`.
  if (process.getuid?.() !== 0) throw new Error('Install Chromium, or name yours in CHROMIUM')
  run('apt-get', 'update')
  run('apt-get', 'install', '-y', '--no-install-recommends', 'chromium-headless-shell', 'fonts-noto-cjk')
}

/** The package brings 140 MB of builds for browsers and graphics cards; Node.js reads 15 MB of them. */
function keepOnly(folder, used) {
  for (const file of readdirSync(folder)) if (!used.test(file)) rmSync(join(folder, file))
}

function isThere(command) {
  try {
    // `which` exits with an error for an unknown command, and `execFileSync` turns that into an
    // exception.
    execFileSync('which', [command])
    return true
  } catch {
    return false
  }
}
