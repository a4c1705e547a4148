import { fsyncSync } from 'node:fs'
import { mkdir } from 'node:fs/promises'
import { join } from 'node:path'
import { PGlite } from '@electric-sql/pglite'
import { NodeFS } from '@electric-sql/pglite/nodefs'
import { openPGlite, type OpenDatabase } from './database'
import { lockFolder } from './folderLock'
import { withoutValues } from './log'

/** Opens the embedded database in a folder, alone: a second process in the same folder would lose rows. */
export async function openEmbedded(folder: string): Promise<OpenDatabase> {
  await mkdir(folder, { recursive: true })
  const unlock = await lockFolder(folder)
  const client = await PGlite.create({ fs: new SyncedFiles(join(folder, 'database')), startParams: synced })
  const { db, close } = await openPGlite(client)
  const cleaning = setInterval(() => void clean(client), 10 * 60 * 1000).unref()

  async function closeAndUnlock() {
    clearInterval(cleaning)
    await close()
    await unlock()
  }
  return { db, close: closeAndUnlock }
}

/** By itself the database leaves it to the system when its files reach the disk: "-F". */
const synced = [...PGlite.defaultStartParams.filter((param) => param !== '-F'), '-c', 'wal_sync_method=fsync']

interface FileSystem {
  NODEFS: { stream_ops: { fsync?: (stream: { nfd?: number }) => number } }
}

/** What was answered survives a power cut: files are on the disk when the database believes so. */
class SyncedFiles extends NodeFS {
  override async init(...given: Parameters<NodeFS['init']>) {
    const made = await super.init(...given)
    made.emscriptenOpts.preRun?.push((module: unknown) => {
      const { stream_ops } = (module as FileSystem).NODEFS
      stream_ops.fsync = ({ nfd }) => {
        if (nfd !== undefined) fsyncSync(nfd)
        return 0
      }
    })
    return made
  }
}

/** A PostgreSQL server does this beside its work; here nobody else would free the log and the space of dead rows. */
async function clean(client: PGlite) {
  try {
    await client.exec('CHECKPOINT')
    await client.exec('VACUUM ANALYZE')
  } catch (error) {
    console.error('数据库没能清理：', withoutValues(error as Error))
  }
}
