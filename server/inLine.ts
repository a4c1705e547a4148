import { setImmediate } from 'node:timers/promises'
import pLimit, { type LimitFunction } from 'p-limit'
import { Refusal } from './answer'

/** Phones ask for several things at once, and for a few of them at a time all the same. */
const most = { atATime: 4, waiting: 100 }
const lines = new Map<string, LimitFunction>()

/** The embedded database works in this very thread, which looks for other requests only in between. */
const oneByOne = pLimit(1)

/** Answers each asker's requests in a line of their own: whoever sends hundreds at once waits for them alone. */
export async function inLine<Result>(asker: string, work: () => Promise<Result>): Promise<Result> {
  const line = lines.get(asker) ?? pLimit(most.atATime)
  if (line.pendingCount >= most.waiting) throw new Refusal(3, '操作太频繁，请稍后再试', 429)
  lines.set(asker, line)
  const answer = line(async () => {
    await oneByOne(() => setImmediate())
    return work()
  })
  await Promise.allSettled([answer])
  if (!line.pendingCount && !line.activeCount) lines.delete(asker)
  return answer
}
