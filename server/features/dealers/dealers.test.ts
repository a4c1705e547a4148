/*
 * Tests the dealer directory through the operations that the app itself uses, asking as the demo
 * farmer. They cover the lists by region, by trade and by search, then the marks for viewed and
 * collected dealers. The numbers expected here follow from the demo rows and from pages of ten.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { provinceNamed } from '@/components/city/cities'
import * as asked from '@/features/dealers/operations'
import { provinces } from '@/features/dealers/provinces'
import { searchAll } from '@/features/search/operations'
import { ask, fetchResult } from '@/shell/ask'

// void drops the result, since Vitest would take a function returned from beforeEach for a
// clean-up.
beforeEach(async () => void (await askAsDemoFarmer()))
// Runs after a failed test too, so a faked clock does not reach the next one.
afterEach(() => void vi.useRealTimers())

test('dealers of both grades are found in every province, in the city with which the app begins there', async () => {
  const missing: string[] = []
  for (const province of provinces) {
    const city = provinceNamed(province).cities[0]!
    for (const sctecedState of [1, 2] as const) {
      const found = await fetchResult(asked.listDealersByRegion, {
        pageIndex: 0,
        provinces: province,
        city,
        sctecedState,
      })
      // Gathering the misses and comparing once at the end shows them together when the test
      // fails.
      if (!found?.length) missing.push(`${province} ${city} ${sctecedState}`)
    }
  }
  expect(missing).toEqual([])
})

test('a search goes through all pages without a gap, and knows the names that farmers use', async () => {
  const search = async (content: string, pageIndex = 0, state: asked.Grade | '' = '') =>
    (await fetchResult(asked.searchDealers, { pageIndex, content, state }))!.map(({ id }) => id)
  const pages = [await search('山东'), await search('山东', 1), await search('山东', 2)]
  // Three pages of ten make 30 ids; a dealer who came twice would make the set smaller.
  expect(new Set(pages.flat()).size).toBe(30)

  const tomatoes = await search('西红柿')
  // toEqual compares the order as well, so both names must give the same dealers in the same
  // places.
  expect(tomatoes).toEqual(await search('番茄'))
  expect(tomatoes).not.toEqual(await search('番茄', 0, 1))
  const everything = await fetchResult(searchAll, { type: 0, keyWord: '西红柿', size: 10, start: 0 })
  expect(everything!.channelresult.map(({ id }) => id)).toEqual(tomatoes)
})

test('a dealer who sells to households and in bulk is found under either', async () => {
  const list = async (yxtype: asked.Trade) => {
    // This list counts its pages and its provinces from 1. The number 3 stands for 河北, which the
    // check of the address confirms.
    const found = await fetchResult(asked.listDealersByTrade, { pageIndex: 1, yxtype, type: 1, countriesId: 3 })
    return found!.map(({ id, companyAddress }) => companyAddress?.startsWith('河北省') && id)
  }
  const [retail, bulk, both] = [await list(1), await list(2), await list(3)]
  expect(both.length).toBeGreaterThan(0)
  expect(retail.filter((id) => bulk.includes(id))).toEqual(both)
  // The demo has three parts in 河北 with two dealers each. These six fit on one page, and each must
  // be in the retail list, the bulk list or both.
  expect(new Set([...retail, ...bulk]).size).toBe(6)
})

test('a dealer is seen once a day, and collected as the user wants it, whatever another phone did', async () => {
  // Only Date is faked, so the timers that requests may wait for go on running.
  vi.useFakeTimers({ toFake: ['Date'] })
  const mark = async (channelId: number, type: 1 | 2, collect?: 0 | 1) =>
    (await ask(asked.markDealer, { channelId, type, collect })).data.code
  const see = async (dealer: number, time: string) => {
    vi.setSystemTime(new Date(`${time}:00+08:00`))
    expect(await mark(dealer, 1)).toBe(1)
  }
  await see(110, '2027-03-01T10:00')
  await see(111, '2027-03-01T11:00')
  // The second view on the same day moves 110 above 111. The view of 111 two minutes later falls
  // on the next day and gets an entry of its own, while the one of the day before stays.
  await see(110, '2027-03-01T23:59')
  await see(111, '2027-03-02T00:01')
  const { resultMap: days } = (await fetchResult(asked.listViewedDealers, { type: 1, pageIndex: 0 }))!
  // Two days are enough to compare, as the demo farmer comes with views of his own.
  expect(days.slice(0, 2).map(({ create_date, list }) => [create_date, list.map(({ id }) => id)])).toEqual([
    ['2027-03-02', [111]],
    ['2027-03-01', [110, 111]],
  ])

  const isIn = async () => (await fetchResult(asked.getDealer, { id: '110' }))!.crid !== '0'
  // 1 and 0 say what shall hold, so sending them twice changes nothing more. undefined turns the
  // state round: after 903 it gives 902, then 903 again.
  const steps = [1, 1, 0, 0, undefined, undefined] as const
  const codes: number[] = []
  for (const step of steps) codes.push(await mark(110, 2, step))
  expect(codes).toEqual([902, 902, 903, 903, 902, 903])
  expect(await isIn()).toBe(false)
  expect(await mark(9999, 1)).toBe(0)
})
