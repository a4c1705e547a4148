/*
 * Reads paged lists from their first page until an empty one, then compares the rows with a count
 * taken from the database or from one large request. An entry of `lists` tells how to read a page,
 * how many rows to expect, where the numbering starts and how far it advances. One test runs for
 * each entry, after marking every dealer as collected and viewed, so that those two lists can be
 * measured against the whole dealer table.
 */
import { inArray, isNotNull, like } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../tests/harness/farmer'
import { db } from '../tests/harness/servers'
import { demoUser } from './demo'
import { dealerCollections, dealers, dealerViews } from './features/dealers/tables'
import { articles } from './features/home/tables'
import { markets } from './features/market/tables'
import { searchForAssistant } from '@/features/assistant/operations'
import * as dealing from '@/features/dealers/operations'
import { articleChannels, listNewsArticles, listTechnicalArticles } from '@/features/home/operations'
import { listNationalMarkets, listNearbyMarkets } from '@/features/market/operations'
import { searchKind } from '@/features/search/operations'
import { fetchResult } from '@/shell/ask'

const shandong = 15
const whereKind = (kind: keyof typeof articleChannels) => inArray(articles.channel, [...articleChannels[kind]])
const newsOf = (kind: keyof typeof articleChannels) => () => db.$count(articles, whereKind(kind))

/** The app asks for no page beyond the number that the servers tell. */
async function readArticles(operation: typeof listNewsArticles, page: number) {
  const found = await fetchResult(operation, { channel: 'index', page })
  // With 3 pages told, page 4 counts as empty whatever the reply holds, which ends the reading
  // loop.
  return found && page <= found.pages ? found.records : []
}

type ReadPage = (page: number) => Promise<unknown>

/**
 * Numbering starts at 0 and advances by 1 unless an entry says otherwise. The searches take a row
 * offset instead of a page number, so their `step` equals their `size`: 0, 3, 6.
 */
const lists: Record<string, { read: ReadPage; count: () => PromiseLike<number>; first?: 1; step?: number }> = {
  'news articles': {
    read: (page) => readArticles(listNewsArticles, page),
    count: newsOf('news'),
    first: 1,
  },
  'technical articles': {
    read: (page) => readArticles(listTechnicalArticles, page),
    count: newsOf('technical'),
    first: 1,
  },
  'all dealers': {
    read: (pageIndex) => fetchResult(dealing.searchDealers, { pageIndex, content: '', state: '' }),
    count: () => db.$count(dealers),
  },
  'dealers of a province': {
    read: (pageIndex) =>
      fetchResult(dealing.listDealersByTrade, { pageIndex, yxtype: '0', type: 1, countriesId: shandong }),
    count: () => db.$count(dealers, like(dealers.province, '山东%')),
    first: 1,
  },
  'collected dealers': {
    read: async (pageIndex) => (await fetchResult(dealing.listCollectedDealers, { type: 2, pageIndex }))?.resultMap,
    count: () => db.$count(dealers),
  },
  'viewed dealers': {
    read: async (pageIndex) =>
      (await fetchResult(dealing.listViewedDealers, { type: 1, pageIndex }))?.resultMap.flatMap(({ list }) => list),
    // Views arrive in groups, each with its own list; they are flattened above, so that dealers
    // are counted and not groups.
    count: () => db.$count(dealers),
  },
  'all markets': {
    read: async (pageIndex) =>
      (await fetchResult(listNationalMarkets, { pageIndex, marketname: '全国' }))?.nationalMarket,
    count: () => db.$count(markets),
  },
  'nearby markets': {
    read: async (pageIndex) => {
      const found = await fetchResult(listNearbyMarkets, { pageIndex, myj: 118.8, myw: 36.9 })
      return found && found.marKetMap
    },
    // Markets without a longitude are left out of the expected number, so the list must leave them
    // out too.
    count: () => db.$count(markets, isNotNull(markets.longitude)),
  },
  'what a search finds': {
    read: (start) => fetchResult(searchKind, { type: 2, keyWord: '番茄', size: 3, start }),
    // Right only while at most 100 rows match, since a single request has to return them all.
    count: async () => (await fetchResult(searchKind, { type: 2, keyWord: '番茄', size: 100, start: 0 }))!.length,
    step: 3,
  },
  'what the assistant finds': {
    read: async (start) =>
      (await fetchResult(searchForAssistant, { type: 2, keyWord: '番茄', size: 3, start }))?.technologyresult,
    count: async () =>
      (await fetchResult(searchForAssistant, { type: 2, keyWord: '番茄', size: 100, start: 0 }))!.allCount2!,
    step: 3,
  },
}

test.each(Object.entries(lists))('%s: reading page by page gives every row once', async (_, list) => {
  const { read, count, first = 0, step = 1 } = list
  await askAsDemoFarmer()
  const all = await db.select().from(dealers)
  const seen = all.map(({ id }) => ({ userId: demoUser.id, dealerId: id }))
  await db
    .insert(dealerCollections)
    .values(seen.map((row) => ({ ...row, collectedAt: new Date() })))
    .onConflictDoNothing()
  // Old views go first, which leaves each dealer exactly one view, all on the same day.
  await db.delete(dealerViews)
  await db
    .insert(dealerViews)
    .values(seen.map((row) => ({ ...row, day: '2027-01-02', seenAt: new Date() })))
    .onConflictDoNothing()

  const pages: unknown[][] = []
  // The bound of 100 pages ends the loop even if a list never gives an empty page.
  for (let page = first; pages.length < 100; page += step) {
    const rows = ((await read(page)) || []) as unknown[]
    if (!rows.length) break
    pages.push(rows)
  }
  // Rows become text because a Set compares objects by identity and would miss two equal ones.
  const rows = pages.flat().map((row) => JSON.stringify(row))
  expect(pages.length, 'too few rows to tell').toBeGreaterThan(1)
  expect(rows).toHaveLength(await count())
  // The length alone could hide a mistake: a, b, b, d has four rows like a, b, c, d, but only
  // three different ones.
  expect(new Set(rows).size).toBe(rows.length)
})
