/*
 * Runs the server's operations against a clock set to chosen days, to check what changes with the
 * calendar and what must not. One test walks through the months of 2027 and collects cards and
 * search words; the other compares the notices of two winters. Each test starts with a fresh
 * connection and ends with the real clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { connect } from '../../../tests/harness/servers'
import { listDiscoverCards } from '@/features/home/discover/operations'
import { listNotices } from '@/features/home/notices/operations'
import { listTechnicalArticles } from '@/features/home/operations'
import { listHotSearchWords, searchAll } from '@/features/search/operations'
import { fetchResult } from '@/shell/ask'
import { readDateTime } from '@/shell/dates'

beforeEach(() => {
  // Only Date is replaced. Timers keep running, so requests that wait on them can still finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.stubGlobal('fetch', connect())
})
afterEach(() => void vi.useRealTimers())

const months = Array.from({ length: 12 }, (_, place) => `2027-${String(place + 1).padStart(2, '0')}`)

test('each month has an article, a card and searches of its own', async () => {
  const cards = new Map<string, number>()
  const words = new Set<string>()
  for (const month of months) {
    // By the 25th the month's own articles are out; the latest day in throughTheYear is the 19th.
    vi.setSystemTime(readDateTime(`${month}-25`).toDate())
    const { records } = (await fetchResult(listTechnicalArticles, { channel: 'technical', page: 1 }))!
    expect(records[0]!.releaseDate.slice(0, 7)).toBe(month)
    for (const { name } of (await fetchResult(listDiscoverCards))!) cards.set(name, (cards.get(name) ?? 0) + 1)
    for (const { content } of (await fetchResult(listHotSearchWords, { tag: '' }))!) words.add(content)
  }
  // The words of all months are searched with the clock still at 25 December, where the loop left
  // it.
  const foundNothing: string[] = []
  for (const keyWord of words) {
    const found = await fetchResult(searchAll, { type: 0, keyWord, size: 20, start: 0 })
    if (!Object.values(found!).flat().length) foundNothing.push(keyWord)
  }
  expect(foundNothing).toEqual([])
  // Its months "11-2" run across the turn of the year: November, December, January and February
  // make four. The July card below counts once.
  expect(cards.get('积雪到10厘米，棚就该清了')).toBe(4)
  expect(cards.get('伏天闷棚，把土里的病菌和线虫闷掉')).toBe(1)
})

test('the festival has its day in each year, and help stays as old as it is', async () => {
  const notices = async (day: string) => {
    vi.setSystemTime(readDateTime(day).toDate())
    const { qvguild_gongGao } = (await fetchResult(listNotices, { pageIndex: 1, title: '' }))!
    return qvguild_gongGao.map(({ title, sendDate, content }) => ({ title, sendDate, content }))
  }
  const labels = (found: Awaited<ReturnType<typeof notices>>) => found.find(({ title }) => title.includes('溯源标签'))
  const first = await notices('2027-01-02')
  // 38 days before 6 February 2027 is 30 December 2026, so the notice is already out on 2 January.
  expect(labels(first)).toMatchObject({ sendDate: '2026-12-30', content: expect.stringContaining('2月6日') })
  const next = await notices('2027-12-25')
  // The next festival is 26 January 2028: 38 days earlier is 19 December, and 17 days earlier is 9
  // January.
  expect(labels(next)).toMatchObject({ sendDate: '2027-12-19', content: expect.stringContaining('1月9日前下单') })
  const lasting = ({ title }: { title: string }) => title.includes('验证码')
  expect(next.find(lasting)).toEqual(first.find(lasting))
})
