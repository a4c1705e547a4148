import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { buffer } from 'node:stream/consumers'
import pLimit from 'p-limit'
import { readable } from './readable'

const program = join(import.meta.dirname, 'robotProgram.mjs')

/** A sentence takes a processor half a second, so others wait, but not without end. */
const inTurn = pLimit(2)
const mostWaiting = 20

/** Says a text with a robot's voice, as an mp3; nothing when too many want to hear something. */
export async function sayAsRobot(text: string): Promise<Uint8Array | undefined> {
  return inTurn.pendingCount < mostWaiting ? inTurn(() => run(readable(text))) : undefined
}

async function run(text: string) {
  const robot = spawn(process.execPath, [program], {
    // Nothing of ours is its business, such as keys.
    env: {},
    stdio: ['pipe', 'pipe', 'ignore'],
    timeout: 15_000,
    killSignal: 'SIGKILL',
  })
  const ended = once(robot, 'close')
  robot.stdin.on('error', () => {}).end(text)
  const sound = await buffer(robot.stdout)
  const [code] = (await ended) as [number | null]
  return code === 0 ? sound : undefined
}
