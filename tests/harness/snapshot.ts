import { readFileSync, writeFileSync } from 'node:fs'
import { deserialize, serialize } from 'node:v8'
import { MemoryFS, PGlite } from '@electric-sql/pglite'

/** Where the embedded database keeps its files. */
const root = '/pglite/data'

type Files = PGlite['Module']['FS']

/** Writes all files of an embedded database into one. */
export async function saveSnapshot(client: PGlite, snapshot: string) {
  // Template databases and the write-ahead log would be two thirds of it.
  await client.exec('UPDATE pg_database SET datistemplate = false')
  await client.exec('DROP DATABASE template0')
  await client.exec('DROP DATABASE template1')
  await client.exec('SET wal_recycle = off')
  await client.exec('SELECT pg_switch_wal()')
  await client.exec('CHECKPOINT')
  writeFileSync(snapshot, serialize(filesIn(client.Module.FS, root)))
}

/** By their paths; a folder has no content. */
function filesIn(files: Files, folder: string): [path: string, content: Uint8Array | null][] {
  const names = (files.readdir(folder) as string[]).filter((name) => !['.', '..'].includes(name))
  return names.flatMap((name) => {
    const path = `${folder}/${name}`
    return files.isDir(files.stat(path).mode)
      ? [[path, null], ...filesIn(files, path)]
      : [[path, withoutZeros(path, files.readFile(path))]]
  })
}

/** Log files are made 16 MB long in advance, and filled later. */
function withoutZeros(path: string, content: Uint8Array): Uint8Array {
  if (!path.includes('/pg_wal/')) return content
  return content.slice(0, content.findLastIndex(Boolean) + 1)
}

/** Opens a copy of the saved database. That takes a third of the time of `loadDataDir`, which unpacks an archive. */
export const openSnapshot = (snapshot: string) =>
  PGlite.create({
    fs: new SnapshotFiles(snapshot),
    // At its start the database clears its buffers, 128 MB unless told otherwise.
    startParams: [...PGlite.defaultStartParams, '-c', 'shared_buffers=8MB'],
  })

class SnapshotFiles extends MemoryFS {
  constructor(private snapshot: string) {
    super()
  }

  override async init(...given: Parameters<MemoryFS['init']>) {
    const made = await super.init(...given)
    made.emscriptenOpts.preRun?.push(({ FS }: { FS: Files }) => {
      FS.mkdirTree(root)
      for (const [path, content] of deserialize(readFileSync(this.snapshot)) as ReturnType<typeof filesIn>) {
        if (content) FS.writeFile(path, content, { canOwn: true })
        else FS.mkdir(path)
      }
    })
    return made
  }
}
