import { once } from 'node:events'
import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import { limitWork } from '../../heavyWork'
import type { Candidate, recognise } from './recogniser'

/** A photo takes up to 0.2 s on an idle core. With more than these before it, it would come too late. */
const inTurn = limitWork({ atATime: 1, ofOne: 5, altogether: 40, refusal: '识别的人太多，请稍后重试' })

/** It starts with the first photo, and ends when none has come for a while: it takes some 300 MB. */
let thread: Worker | undefined
let end: NodeJS.Timeout | undefined
const patience = 5 * 60 * 1000

/** Recognises in a thread of its own, so that other requests needn't wait. */
export const recogniseApart = (client: string, ...[crop, photo]: Parameters<typeof recognise>) =>
  inTurn(client, async () => {
    clearTimeout(end)
    thread ??= begin()
    thread.postMessage([crop, photo])
    const [candidates] = (await once(thread, 'message', { signal: AbortSignal.timeout(30_000) }).catch(
      stopAndThrow,
    )) as [Candidate[]]
    end = setTimeout(stop, patience).unref()
    return candidates
  })

function begin() {
  const begun = new Worker(join(import.meta.dirname, 'thread.mjs'))
  begun.unref()
  return begun
}

function stop() {
  void thread?.terminate()
  thread = undefined
}

function stopAndThrow(error: unknown): never {
  stop()
  throw error
}
