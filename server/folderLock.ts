import { once } from 'node:events'
import { rm } from 'node:fs/promises'
import { connect, createServer } from 'node:net'
import { join, relative } from 'node:path'
import { lock } from 'proper-lockfile'

const pause = 500

/**
 * Keeps other processes out of a folder until this one ends, however it ends: the lock is a socket that the system closes
 * then. Its file may stay behind, so a process that finds one tries to connect to it.
 */
export async function lockFolder(folder: string, attempts = 20): Promise<() => Promise<void>> {
  const address = addressIn(folder)
  // The process that this one replaces may still be finishing its last requests.
  for (let attempt = 0; attempt < attempts; attempt++) {
    // One at a time looks and takes.
    const release = await lock(folder, { retries: { retries: 30, factor: 1, minTimeout: pause } })
    try {
      if (!(await isHeld(address))) return await hold(address)
    } finally {
      await release()
    }
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
  throw new Error(`另一个进程正在使用数据文件夹 ${folder}`)
}

/** Sockets have short names, so the shorter one is taken; on Windows they stand beside the files. */
function addressIn(folder: string): string {
  const file = join(folder, 'lock')
  if (process.platform === 'win32') return join('\\\\?\\pipe', file)
  const fromHere = relative(process.cwd(), file)
  return fromHere.length < file.length ? fromHere : file
}

async function isHeld(address: string): Promise<boolean> {
  const caller = connect(address)
  try {
    await once(caller, 'connect')
    return true
  } catch {
    return false
  } finally {
    caller.destroy()
  }
}

async function hold(address: string) {
  if (process.platform !== 'win32') await rm(address, { force: true })
  const socket = createServer((caller) => caller.destroy()).listen(address)
  await once(socket, 'listening')
  socket.unref()
  return async () => void (await once(socket.close(), 'close'))
}
