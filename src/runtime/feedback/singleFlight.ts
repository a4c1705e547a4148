import { shallowRef } from 'vue'

/** Work that doesn't begin anew while it runs. */
export interface SingleFlight<Given extends unknown[], Result> {
  (...given: Given): Promise<Result | undefined>
  /** Reactive: a button shows by it that it waits. */
  readonly isRunning: boolean
}

/** Everything that sends goes through this: once, until it is done. A call meanwhile does nothing and gives nothing. */
export function singleFlight<Given extends unknown[], Result>(
  work: (...given: Given) => Promise<Result>,
): SingleFlight<Given, Result> {
  const isRunning = shallowRef(false)
  async function run(...given: Given): Promise<Result | undefined> {
    if (isRunning.value) return undefined
    isRunning.value = true
    try {
      return await work(...given)
    } finally {
      isRunning.value = false
    }
  }
  return Object.defineProperty(run, 'isRunning', { get: () => isRunning.value }) as SingleFlight<Given, Result>
}
