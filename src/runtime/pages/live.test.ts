/*
 * Runs a page with `useLive` in the started app on fake timers, and counts its loads while it is
 * on top, covered, put away and back online. The steps build on each other, since the count and
 * the clock run on through the test.
 */
import { expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { startApp } from '../app'
import { useLive } from './live'
import { registerPages } from './registry'
import { linkFrom, type Route } from './route'
import { goBack, openPage } from './stack'
import { registerTabs } from './tabs'

let loads = 0
const prices = defineComponent(() => {
  useLive(() => Promise.resolve(loads++), { every: 10 })
  return () => h('p')
})

registerPages({
  prices: { page: () => Promise.resolve({ default: prices }) },
  price: { page: () => Promise.resolve({ default: defineComponent(() => () => h('p')) }) },
})
registerTabs([{ text: '', route: 'prices' as Route, icon: '', selectedIcon: '' }])

test('a live page loads while it is on the screen, and rests otherwise', async () => {
  vi.useFakeTimers()
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false)
  const putAway = (away: boolean) => {
    isHidden.mockReturnValue(away)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const loadsIn = async (seconds: number) => {
    const before = loads
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return loads - before
  }

  await startApp(document.body.appendChild(document.createElement('div')), {})
  expect(loads).toBe(1)
  // The load at the start set a timer for second 10, so 30 seconds bring loads at 10, 20 and 30.
  expect(await loadsIn(30)).toBe(3)

  await openPage(linkFrom('/price'))
  expect(await loadsIn(60)).toBe(0)
  await goBack()
  expect(loads).toBe(5)

  putAway(true)
  expect(await loadsIn(60)).toBe(0)
  putAway(false)
  expect(await loadsIn(1)).toBe(1)
  // The page came back a second ago, so its next load was due at second 10. Being online again
  // loads at once, before `loadsIn` starts to count, and moves that to second 11: nine seconds
  // bring none, the tenth brings one.
  window.dispatchEvent(new Event('online'))
  expect(await loadsIn(9)).toBe(0)
  expect(await loadsIn(1)).toBe(1)
  vi.useRealTimers()
})
