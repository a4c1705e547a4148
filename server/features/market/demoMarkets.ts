import { desc, eq } from 'drizzle-orm'
import { nineCrops, type NineCrop } from '../../../src/features/standards/nineCrops'
import { dateText, shanghai } from '../../../src/shell/dates'
import { catchUp } from '../../carryOut'
import type { Database } from '../../database'
import { hoursAt, weather } from '../../skies'
import { quotes } from './tables'

/** Freight from 寿光 is in yuan for a kilogram. */
export const demoMarkets = [
  { id: 101, name: '寿光蔬菜批发市场', province: '山东', freight: 0 },
  { id: 102, name: '济南果蔬批发市场', province: '山东', freight: 0.2 },
  { id: 103, name: '青岛果蔬批发市场', province: '山东', freight: 0.3 },
  { id: 104, name: '北京果蔬批发市场', province: '北京', freight: 0.5 },
  { id: 105, name: '上海果蔬批发市场', province: '上海', freight: 0.7 },
]

interface Course {
  /** What a kilogram costs in 寿光 in the middle of each month, from January on. */
  months: number[]
  /** How far cold and dull days drive the price up, and mild ones down. What comes from a store hardly moves. */
  swing: number
  /** How far the best and the poorest goods lie from the average. */
  spread: number
}

const courses: Record<NineCrop['name'], Course> = {
  番茄: { months: [6, 6.4, 5.8, 4.6, 3.2, 2.6, 2.8, 3.6, 4.4, 4.8, 5, 5.6], swing: 0.08, spread: 0.18 },
  黄瓜: { months: [6.2, 6, 4.6, 3.4, 2.4, 2.2, 2.8, 3.4, 3.6, 3.8, 4.4, 5.4], swing: 0.12, spread: 0.16 },
  辣椒: { months: [7, 7.2, 6.4, 5.2, 3.8, 2.8, 2.8, 3.2, 3.4, 4, 4.8, 6], swing: 0.08, spread: 0.2 },
  // The first ones of a winter cost most; in summer a few come from the highlands.
  草莓: { months: [30, 24, 16, 11, 10, 16, 30, 36, 40, 46, 46, 38], swing: 0.07, spread: 0.25 },
  // From the store until the first greenhouses pick in May.
  葡萄: { months: [12, 13, 14, 15, 16, 13, 9, 7, 7, 8, 9.4, 11], swing: 0.02, spread: 0.3 },
  梨: { months: [4.6, 4.8, 5, 5.2, 5.6, 5.8, 5, 4.2, 3.8, 3.8, 4, 4.3], swing: 0.02, spread: 0.22 },
  // Shipped from the southern hemisphere in winter, from greenhouses in March and from orchards in May.
  樱桃: { months: [56, 50, 110, 70, 28, 22, 36, 50, 60, 90, 95, 76], swing: 0.04, spread: 0.25 },
  苹果: { months: [8, 8.2, 8.4, 8.6, 8.8, 9, 9.2, 8.4, 7.8, 7.4, 7.4, 7.7], swing: 0.015, spread: 0.28 },
  // From the far south until the first tunnels in April.
  西瓜: { months: [5.6, 6, 6.2, 5, 3.4, 2.2, 2, 2.2, 2.8, 3.4, 4.2, 5], swing: 0.05, spread: 0.15 },
}

type Day = ReturnType<typeof shanghai>
const inJiao = (price: number) => Math.round(price * 10) / 10

/** The same day always has the same prices. */
function quotesOn(day: Day) {
  const middle = day.date() < 15 ? day.subtract(1, 'month').date(15) : day.date(15)
  const next = middle.add(1, 'month')
  const passed = day.diff(middle, 'day') / next.diff(middle, 'day')
  const hours = hoursAt(day.startOf('day').toDate())
  return demoMarkets.flatMap(({ id: marketId, freight }) => {
    const cold = -0.8 * weather(hours) - 0.2 * weather(hours + 1000 * marketId)
    return nineCrops.map(({ id: productId, name }) => {
      const { months, swing, spread } = courses[name]
      const usual = months[middle.month()]! * (1 - passed) + months[next.month()]! * passed
      const price = usual * (1 + swing * cold) + freight
      return {
        day: dateText(day),
        marketId,
        productId,
        lowest: inJiao(price * (1 - spread)),
        highest: inJiao(price * (1 + spread)),
        average: inJiao(price),
      }
    })
  })
}

/** Writes down the quotes of the last 30 days, or those that came after a day. */
export async function quoteUntilToday(db: Database, after = '') {
  const days = Array.from({ length: 30 }, (_, ago) => shanghai().subtract(ago, 'day'))
  const missing = days.filter((day) => dateText(day) > after)
  await db.insert(quotes).values(missing.flatMap(quotesOn)).onConflictDoNothing()
}

/** The demo's markets go on quoting every day. Where there is no demo data, nothing is made up. */
export async function continueQuotes(db: Database) {
  const whereDemo = eq(quotes.marketId, demoMarkets[0]!.id)
  const [newest] = await db.select({ day: quotes.day }).from(quotes).where(whereDemo).orderBy(desc(quotes.day)).limit(1)
  if (newest && newest.day < dateText()) await catchUp(db, (transaction) => quoteUntilToday(transaction, newest.day))
}
