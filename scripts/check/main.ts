import { exec } from 'node:child_process'
import { build, type Rollup } from 'vite'
import { findLateFunctions } from './functions'
import { findScreensOnServers } from './serverImports'
import { findLateStyles } from './styles'

/** Each tool reads again only what has changed since its last run. */
const cache = 'node_modules/.cache'
const tools = [
  `vue-tsc --noEmit --incremental --tsBuildInfoFile ${cache}/types`,
  `eslint --cache --cache-strategy content --cache-location ${cache}/eslint .`,
  `prettier --check --log-level warn --cache --cache-strategy content --cache-location ${cache}/prettier/.prettier-cache .`,
]

const run = (command: string) =>
  new Promise<string[]>((resolve) =>
    exec(command, { maxBuffer: Infinity }, (error, stdout, stderr) =>
      resolve(error ? [stdout + stderr || error.message] : []),
    ),
  )

/** Tells of what the oldest browsers lack: in the files that they get, but for their names as in `src`. */
async function findLate(): Promise<string[]> {
  process.env.NODE_ENV = 'production'
  const settings = { write: false, minify: false, cssMinify: false, reportCompressedSize: false }
  const { output } = (await build({ logLevel: 'warn', build: settings })) as Rollup.RollupOutput
  const scripts = output.flatMap((file) => {
    // Only the browsers that need them load these.
    const isForOlder = file.type === 'chunk' && file.facadeModuleId?.includes('/runtime/older/')
    return file.type === 'chunk' && !isForOlder ? [{ name: file.fileName, code: file.code }] : []
  })
  const sheets = output.flatMap((file) => {
    if (file.type === 'chunk' || !/\.(css|html)$/.test(file.fileName)) return []
    const [, inPage] = /<style>(.*?)<\/style>/s.exec(String(file.source)) ?? []
    return [{ name: file.fileName, code: inPage ?? String(file.source) }]
  })
  return [...findLateFunctions(scripts), ...findLateStyles(sheets)]
}

const faults = (await Promise.all([...tools.map(run), findLate()])).flat().concat(findScreensOnServers())
console.error(faults.join('\n'))
process.exit(faults.length ? 1 : 0)
