import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { buffer } from 'node:stream/consumers'
import { limitWork } from '../../../heavyWork'
import { readable } from './readable'

const program = join(import.meta.dirname, 'robotProgram.mjs')

/** A sentence takes a processor half a second. */
const whenFree = limitWork({ atATime: 2, ofOne: 4, altogether: 40, refusal: '现在听的人太多，请稍后再试' })

/** Says a text with a robot's voice, as an mp3. */
export const sayAsRobot = (client: string, text: string): Promise<Uint8Array | undefined> =>
  whenFree(client, () => run(readable(text)))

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
