import { and, desc, eq, inArray, isNull, lt, sql } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { keep } from '../../references'
import { hoursAt, wave, weather } from '../../weatherModel'
import { products } from '../standards/tables'
import { demoMarkets, type DemoMarket } from './demoMarkets'
import { demoPrices } from './demoPrices'
import { categoryOf, produce } from './goods'
import { marketPicture } from './pictures'
import { markets, quotes } from './tables'

const home = demoMarkets[0]!
export const hasDemoMarkets = async (db: Database) => Boolean(await db.$count(markets, eq(markets.id, home.id)))

/** Writes down the markets, and if there are new ones among them, what all quoted in the last 30 days. */
export async function openDemoMarkets(db: Database) {
  const before = await db.$count(markets)
  const rows = demoMarkets.map((market) => ({ ...market, thumb: marketPicture(market) }))
  await keep(db, markets, [markets.id], rows)
  if ((await db.$count(markets)) > before) await quoteUntilToday(db)
}

/** The demo's markets go on quoting every day. Where there is no demo data, nothing is made up. */
export async function continueQuotes(db: Database) {
  const whereDemo = eq(quotes.marketId, home.id)
  const [newest] = await db.select({ day: quotes.day }).from(quotes).where(whereDemo).orderBy(desc(quotes.day)).limit(1)
  if (newest && newest.day < dateText()) await catchUp(db, (transaction) => quoteUntilToday(transaction, newest.day))
}

/** Keeps 30 days, the longest period that a page shows. */
async function quoteUntilToday(db: Database, after = '') {
  const days = Array.from({ length: 30 }, (_, ago) => shanghai().subtract(ago, 'day'))
  const whereDemo = inArray(quotes.marketId, idsOf(demoMarkets))
  await db.delete(quotes).where(and(whereDemo, lt(quotes.day, dateText(days.at(-1)))))

  const whereForAll = isNull(products.ownerId)
  const known = await db.select({ id: products.id, name: products.name }).from(products).where(whereForAll)
  for (const day of days.filter((day) => dateText(day) > after)) {
    // As one value: with six for each row it takes three times as long.
    const rows = sql`json_populate_recordset(null::${quotes}, ${JSON.stringify(quotesOn(day, known))})`
    await db.execute(sql`INSERT INTO ${quotes} SELECT * FROM ${rows} ON CONFLICT DO NOTHING`)
  }
}

type Product = Pick<typeof products.$inferSelect, 'id' | 'name'>
type Day = ReturnType<typeof shanghai>

/** The same day always has the same prices. */
function quotesOn(day: Day, known: Product[]) {
  const hours = hoursAt(day.startOf('day').toDate())
  return demoMarkets.flatMap((market) => {
    const cold = -0.8 * weather(hours) - 0.2 * weather(hours + 1000 * market.id)
    const traded = known.filter(({ name }) => !market.isForProduce || produce.includes(categoryOf(name)))
    return traded.flatMap(({ id, name }) => {
      const kind = demoPrices.find(({ courses }) => name in courses)
      if (!kind) return []
      const { courses, swing, spread } = kind
      // Every city likes something else.
      const taste = 0.02 * wave(market.id * id, 7.3, 0)
      const price = usualOn(day, courses[name]!) * levelOf(market, name) * (1 + swing * cold + taste)
      return {
        day: dateText(day),
        market_id: market.id,
        product_id: id,
        lowest: rounded(price * (1 - spread)),
        highest: rounded(price * (1 + spread)),
        average: rounded(price),
      }
    })
  })
}

function usualOn(day: Day, course: number[]): number {
  const place = (day.diff(day.startOf('year'), 'day') / 365) * course.length - 0.5
  const passed = place - Math.floor(place)
  const [before, after] = [Math.floor(place), Math.floor(place) + 1].map((part) => course.at(part % course.length)!)
  return before! * (1 - passed) + after! * passed
}

/** How the prices of a market stand to those in 寿光. */
const levelOf = (market: DemoMarket, product: string) =>
  ((1 + market.dearness) * supplyFactor(market, product)) / supplyFactor(home, product)

const supplyFactor = ({ grown }: DemoMarket, product: string) => (grown.split(' ').includes(product) ? 0.94 : 1)

/** In steps as markets use them: 10 fen, or 2 where a kilogram costs little. */
const rounded = (price: number) => (price < 5 ? Math.round(price * 50) / 50 : Math.round(price * 10) / 10)

const idsOf = (rows: { id: number }[]) => rows.map(({ id }) => id)
