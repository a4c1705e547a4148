import { vi } from 'vitest'

/** The clock of phones and servers alike: it runs as ever, and a test can turn it on. */
export function startClock() {
  const timers = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const
  vi.useFakeTimers({ toFake: ['Date', ...timers], now: Date.now(), shouldAdvanceTime: true })
}

/** Turns the clock on: whatever waits for a time within these seconds happens now. */
export const pass = (seconds: number) => void vi.advanceTimersByTime(seconds * 1000)

/** Nothing waits any more, as after the app was closed. */
export function forgetTimers() {
  if (!vi.isFakeTimers()) return
  const now = Date.now()
  vi.clearAllTimers()
  vi.setSystemTime(now)
}
