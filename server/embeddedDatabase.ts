import { fsyncSync } from 'node:fs'
import { mkdir, readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { PGlite } from '@electric-sql/pglite'
import { NodeFS } from '@electric-sql/pglite/nodefs'
import { openPGlite, type OpenDatabase } from './database'
import { roomIn, watchRoom } from './diskSpace'
import { lockFolder } from './folderLock'
import { exitWith } from './exitWith'
import { reasonOf } from './log'

/** Opens the embedded database in a folder, alone: a second process in the same folder would lose rows. */
export async function openEmbedded(folder: string): Promise<OpenDatabase> {
  const database = join(folder, 'database')
  await mkdir(database, { recursive: true })
  const unlock = await lockFolder(folder)
  await refuseToOverwrite(database)
  const client = await start(database)
  const { db, close } = await openPGlite(client)
  const chores = [
    setInterval(() => void clean(client), 10 * 60 * 1000).unref(),
    watchRoom(client, () => roomIn(folder)),
  ]

  async function closeAndUnlock() {
    chores.forEach(clearInterval)
    await close()
    await unlock()
  }
  return { db, close: closeAndUnlock }
}

/** A folder without this file passes for an empty one, and a new database would take the place of what is there. */
async function refuseToOverwrite(folder: string) {
  const files = await readdir(folder)
  if (!files.length || files.includes('PG_VERSION')) return
  throw new Error(`${folder} 里有文件，但缺少 PG_VERSION。请从备份恢复，或先把这个文件夹移走`)
}

/** The number by which the database's files know a full disk. */
const noSpace = 51

/**
 * When the database crashes, it writes the reason to stderr, and queries from then on never return. So the process ends,
 * too.
 */
async function start(folder: string): Promise<PGlite> {
  let isOpen = false
  let lastWords = ''
  function onStderr(line: string) {
    const [, words] = / (?:FATAL|PANIC): +(.*)/.exec(line) ?? []
    if (words && isOpen) exitWith('数据库停了，请重新启动')(new Error(words))
    lastWords = words ?? lastWords
    return true
  }
  try {
    const client = await PGlite.create({ fs: new SyncedFiles(folder), startParams: synced, onStderr })
    isOpen = true
    return client
  } catch (error) {
    if ((error as { errno?: number }).errno === noSpace) lastWords = 'ENOSPC'
    throw lastWords ? new Error(lastWords) : error
  }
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

/** Frees the write-ahead log and the space of deleted rows, which a PostgreSQL server does in the background. */
async function clean(client: PGlite) {
  try {
    await client.exec('CHECKPOINT')
    await client.exec('VACUUM ANALYZE')
  } catch (error) {
    console.error(`数据库没能清理：${reasonOf(error as Error)}`)
  }
}
