import { statfs } from 'node:fs/promises'
import type { PGlite } from '@electric-sql/pglite'
import { reasonOf } from './log'

/** The embedded database stops for good when there is no room for its log, which grows by 16 MB at a time. */
const leastRoom = 64 * 1024 * 1024

/** As long as its disk is nearly full, the database can only be read. */
export function watchRoom(client: PGlite, roomLeft: () => Promise<number>) {
  let wasFull = false
  async function look() {
    const isFull = (await roomLeft()) < leastRoom
    if (isFull === wasFull) return
    await client.exec(`SET default_transaction_read_only = ${isFull}`)
    wasFull = isFull
    console.error(isFull ? '磁盘快满了：腾出空间之前，什么也不能保存' : '磁盘又有空间了，可以保存了')
  }
  const tell = (error: Error) => console.error(`看不到磁盘还有多少空间：${reasonOf(error)}`)
  return setInterval(() => void look().catch(tell), 2000).unref()
}

export async function roomIn(folder: string): Promise<number> {
  const { bavail, bsize } = await statfs(folder)
  return bavail * bsize
}
