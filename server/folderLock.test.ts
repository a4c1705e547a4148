/*
 * Has a second process take the lock and never let go, then checks that this one is refused until
 * the other is killed.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { lockFolder } from './folderLock'

test('a folder is kept by a busy process, and free once that was killed', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'lock-'))
  // The endless loop keeps the holder from accepting callers, yet the system completes their
  // connection, which is all that `isHeld` waits for.
  const script = `import { lockFolder } from '${join(import.meta.dirname, 'folderLock.ts')}'
    await lockFolder('${folder}'); console.log('held'); for (;;);`
  const holder = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', script])
  await once(holder.stdout, 'data')
  await expect(lockFolder(folder, 2)).rejects.toThrow(folder)
  holder.kill('SIGKILL')
  const unlock = await lockFolder(folder)
  await unlock()
  await rm(folder, { recursive: true })
})
