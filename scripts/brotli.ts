import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'
import type { Plugin } from 'vite'

/** Puts a Brotli file beside each script and style sheet: smaller than what the servers compress during a request. */
export const brotli: Plugin = {
  name: 'brotli',
  apply: 'build',
  async writeBundle({ dir }, bundle) {
    const files = Object.keys(bundle).filter((name) => /\.(js|css)$/.test(name))
    await Promise.all(
      files.map(async (name) => {
        const path = join(dir!, name)
        await writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path)))
      }),
    )
  },
}
