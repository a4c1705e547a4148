/*
 * Mounts usePagedList on a bare page whose events and server replies each test gives by hand, so
 * that replies can come late, in another order or not at all. Opening a list already asks for its
 * first page, unless remembered rows serve instead. The tests compare the rows with the page
 * numbers asked for, since a needless request is as wrong as a missing one.
 */
import { createApp } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { emitPageEvent, thisPage } from '@/runtime/pages/events'
import type { OpenPage } from '@/runtime/pages/openPages'
import { RequestFailed } from '@/runtime/phone/http'
import { usePagedList, type PagedList, type PagedListSettings } from './pagedList'

// Remembered first pages would otherwise reach the next test.
beforeEach(() => localStorage.clear())
afterEach(() => void vi.useRealTimers())

/** A list on a page of its own, and its server, whose replies come when the test says so. */
function openList(settings?: PagedListSettings) {
  const page = { listeners: {} } as OpenPage
  const asked: { page: number; reply: (rows: string[]) => Promise<void>; fail: () => Promise<void> }[] = []
  let list!: PagedList<string>

  const load = (page: number) =>
    new Promise<string[]>((resolve, reject) => {
      asked.push({
        page,
        reply: (rows) => settled(() => resolve(rows)),
        fail: () => settled(() => reject(new RequestFailed())),
      })
    })
  const app = createApp({
    setup() {
      list = usePagedList(load, settings)
      return () => null
    },
  })
  app.provide(thisPage, page)
  app.mount(document.createElement('div'))

  return {
    list,
    /** The page numbers asked for so far. */
    pages: () => asked.map(({ page }) => page),
    request: (index: number) => asked.at(index)!,
    happens: (event: 'reachBottom' | 'pullDownRefresh' | 'show') => void emitPageEvent(page, event),
  }
}

/**
 * The timer runs after all pending promise callbacks, so the list has taken the reply before the
 * test goes on.
 */
async function settled(act: () => void) {
  act()
  await new Promise((resolve) => setTimeout(resolve))
}

test('loads page after page until a short one', async () => {
  const { list, pages, request, happens } = openList({ firstPage: 0, pageSize: 2 })
  // The first page is still loading, so this asks for nothing.
  happens('reachBottom')
  await request(0).reply(['a', 'b'])
  happens('reachBottom')
  happens('reachBottom')
  // One row is fewer than the page size of 2, which ends the list; the next reachBottom is
  // ignored.
  await request(1).reply(['c'])
  happens('reachBottom')

  expect(list).toMatchObject({ rows: ['a', 'b', 'c'], state: 'ended' })
  expect(pages()).toEqual([0, 1])
})

test('asks again for a page that never arrived', async () => {
  const { list, pages, request, happens } = openList()
  await request(0).fail()
  expect(list.state).toBe('failed')
  happens('show')
  await request(1).fail()
  happens('reachBottom')
  await request(2).reply(['a'])
  // With a page in and no refreshOnShow, showing the page asks for nothing. After the failure of
  // page 2 it does, and for that page again.
  happens('show')
  happens('reachBottom')
  await request(3).fail()
  happens('show')
  await request(4).reply(['b'])

  expect(list.rows).toEqual(['a', 'b'])
  expect(pages()).toEqual([1, 1, 1, 2, 2])
})

test('drops replies that belong to an earlier search or refresh', async () => {
  const { list, pages, request, happens } = openList()
  void list.restart()
  await request(1).reply(['apple'])
  // A reply counts only while its request is the latest, and the restart has made a newer one.
  await request(0).reply(['late'])
  expect(list.rows).toEqual(['apple'])

  happens('reachBottom')
  happens('pullDownRefresh')
  await request(2).reply(['late'])
  // The dropped reply must not touch the state either, which now belongs to the refresh.
  expect(list.state).toBe('loading')
  await request(3).reply(['new apple'])
  happens('reachBottom')
  await request(4).reply(['pear'])

  expect(list.rows).toEqual(['new apple', 'pear'])
  expect(pages()).toEqual([1, 1, 2, 1, 2])
})

test('asks anew for all its pages when the user comes back to it', async () => {
  const { list, pages, request, happens } = openList({ refreshOnShow: true })
  happens('show')
  await request(0).reply(['a', 'b'])
  happens('reachBottom')
  await request(1).reply(['c'])
  // Two pages are in, so pages 1 and 2 are asked for, one after the other.
  happens('show')
  await request(2).reply(['a'])
  // The old rows stay until both pages are there, so the list never shrinks under the user.
  expect(list.rows).toEqual(['a', 'b', 'c'])
  await request(3).reply(['c', 'd'])

  expect(list.rows).toEqual(['a', 'c', 'd'])
  expect(pages()).toEqual([1, 2, 1, 2])
})

test('shows what the phone remembers, and asks the server as often as the throttle allows', async () => {
  // Only Date is faked; settled needs a real setTimeout.
  vi.useFakeTimers({ toFake: ['Date'] })
  const settings: PagedListSettings = { cache: 'crops', refreshOnShow: [30, 'crops', 'onshow'] }
  await openList(settings).request(0).reply(['apple'])

  // The remembered row fills this list without a request, as the throttle isn't due yet.
  const again = openList(settings)
  again.happens('show')
  expect(again.list.rows).toEqual(['apple'])
  expect(again.pages()).toEqual([])

  vi.advanceTimersByTime(31_000)
  again.happens('show')
  await again.request(0).fail()
  expect(again.list.rows).toEqual(['apple'])
  // A restarted list no longer writes to the phone, so the search result can't replace the
  // remembered apple.
  await settled(() => void again.list.restart())
  await again.request(1).reply(['a search result'])

  expect(openList(settings).list.rows).toEqual(['apple'])
})
