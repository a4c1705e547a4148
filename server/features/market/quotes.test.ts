import { eq } from 'drizzle-orm'
import { afterEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { demoMarkets } from './demoMarkets'
import { latestPrice } from './quotes'
import { markets, quotes } from './tables'
import { loadPlantingCropCounters } from '@/features/plantings/operations'
import { searchAll } from '@/features/search/operations'
import { ask } from '@/shell/ask'
import { dateText } from '@/shell/dates'

afterEach(() => void vi.useRealTimers())

const day = 24 * 60 * 60 * 1000
const tomato = { name: '番茄', product_id: 29, product_type: '1', plant_info_id: 101 }

async function findPrices(keyWord: string) {
  const { result } = (await ask(searchAll, { type: 0, keyWord, size: 20, start: 0 })).data
  return result ? result.marketPriceresult : []
}

test('markets quote every day, and every page names the same price', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  await askAsDemoFarmer()
  for (const days of [0, 3, 60]) {
    vi.setSystemTime(Date.now() + days * day)
    const found = await findPrices('西红柿')
    expect(found.map(({ market }) => market)).toEqual(demoMarkets.map(({ name }) => name))
    expect(found.map(({ DATETIME }) => DATETIME)).toEqual(Array(5).fill(`${dateText()} 00:00:00`))
    expect(await latestPrice(db, 29)).toBe(Number(found[0]!.price))
    if (days) continue
    const { price, njCount } = (await ask(loadPlantingCropCounters, tomato)).data
    expect({ price, njCount }).toEqual({ price: Number(found[0]!.price), njCount: 2 })
  }
  // After a long silence, the last 30 days are there, too.
  expect(await db.$count(quotes, eq(quotes.productId, 29))).toBe((30 + 3 + 30) * demoMarkets.length)
})

test('where no market reports, no price is made up', async () => {
  await askAsDemoFarmer()
  await db.delete(markets)
  expect(await latestPrice(db, 29)).toBe(0)
  expect(await findPrices('番茄')).toEqual([])
})
