import { eq, sql, sum } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../demo'
import { db } from '../../../tests/harness/servers'
import { codesOf } from '../traceability/codes'
import { move } from './ledger'
import { balances, movements } from './tables'
import { readWallet } from './wallet'

/** Every balance that isn't what its movements add up to. */
async function wrongBalances() {
  const total = db
    .select({
      userId: movements.userId,
      coins: sum(movements.coins).mapWith(Number).as('total_coins'),
      beans: sum(movements.beans).mapWith(Number).as('total_beans'),
      points: sum(movements.points).mapWith(Number).as('total_points'),
    })
    .from(movements)
    .groupBy(movements.userId)
    .as('total')
  const isWrong = sql`(${balances.coins}, ${balances.beans}, ${balances.points}) IS DISTINCT FROM (${total.coins}, ${total.beans}, ${total.points})`
  return db.select().from(balances).fullJoin(total, eq(total.userId, balances.userId)).where(isWrong)
}

test('the demo farmer has what half a year of buying, earning and spending left', async () => {
  expect(await readWallet(db, demoUser.id)).toMatchObject({ coins: 88, beans: 120, points: 122, level: 2 })
  expect((await codesOf(db, demoUser.id)).held).toBe(530)
  expect(await wrongBalances()).toEqual([])
})

test('whatever arrives at once or again, a balance stays the sum of its movements and above zero', async () => {
  const charge = (ref: number) =>
    db.transaction((transaction) =>
      move(transaction, demoUser.id, { kind: 'dealer', ref: String(ref), text: '查看渠道商', beans: -7 }),
    )
  const outcomes = await Promise.allSettled(Array.from({ length: 60 }, (_, index) => charge(index % 30)))
  const count = (outcome: (settled: PromiseSettledResult<boolean>) => boolean) => outcomes.filter(outcome).length
  expect(count((one) => one.status === 'fulfilled' && one.value)).toBe(17)
  expect((await readWallet(db, demoUser.id)).beans).toBe(1)
  expect(await wrongBalances()).toEqual([])
})
