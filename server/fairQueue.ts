import { setImmediate } from 'node:timers/promises'
import pLimit, { type LimitFunction } from 'p-limit'
import { Refusal } from './refusal'

/** Phones ask for several things at once, and for a few of them at a time all the same. */
const most = { atATime: 4, waiting: 100 }
const lines = new Map<string, LimitFunction>()

const oneByOne = pLimit(1)

/** Answers each asker's requests in a line of their own: whoever sends hundreds at once waits for them alone. */
export async function queueFairly<Result>(client: string, work: () => Promise<Result>): Promise<Result> {
  const line = lines.get(client) ?? pLimit(most.atATime)
  if (line.pendingCount >= most.waiting) throw new Refusal(3, '操作太频繁，请稍后再试', 429)
  lines.set(client, line)
  return new Promise((resolve, reject) => {
    const done = line(async () => {
      await work().then(resolve, reject)
      // The embedded database works in this very thread, which has to look for others before this asker's next request.
      await oneByOne(() => setImmediate())
    })
    void Promise.allSettled([done]).then(() => {
      if (!line.pendingCount && !line.activeCount) lines.delete(client)
    })
  })
}
