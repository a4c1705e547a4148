/*
 * Checks that money, coins, beans and codes are neither lost nor counted twice when requests
 * repeat, overlap or arrive late. Some tests act through the app's own requests, others book
 * movements and payments straight in the database. They build on the demo user's history, and
 * several read the wallet first and compare the difference afterwards. After each test, every
 * balance is checked against its movements.
 */
import { readFileSync } from 'node:fs'
import { desc, eq, sql, sum } from 'drizzle-orm'
import { afterEach, expect, test, vi } from 'vitest'
import { demoUser } from '../../demo'
import { askAs, askAsDemoFarmer, newIdempotencyKey, registerStranger, stayInForm } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { payments } from '../../phone/tables'
import { users } from '../../tables'
import { posts } from '../experts/tables'
import { invitations } from '../login/tables'
import { traceOrders } from '../traceability/tables'
import { codesOf } from './codes'
import { readEarnings } from './earnings'
import { move } from './ledger'
import { packageNamed } from './priceList'
import { balances, movements, paymentOrders, withdrawals, type MovementKind } from './tables'
import { readWallet } from './wallet'
import { buyBeanPackage } from '@/features/wallet/beans/operations'
import { getAccountValues, recordCashPayment, signInDaily } from '@/features/wallet/operations'
import { rewardActivityShare } from '@/features/wallet/promotion/operations'
import { requestWithdrawal } from '@/features/wallet/withdrawal/operations'
import { payOrder } from '@/runtime/phone/operations'
import { askPhoneServer } from '@/runtime/phone/server'
import { ask, fetchResult } from '@/shell/ask'
import { chargeBeans, createPaymentOrder, queryPaymentResult } from '@/shell/operations'

const wallet = () => readWallet(db, demoUser.id)
const idOf = (...which: Parameters<typeof packageNamed>) => packageNamed(...which).id
/**
 * All the work starts at once, so that the calls compete with each other.
 */
const times = <Result>(count: number, work: (index: number) => Promise<Result>) =>
  Promise.all(Array.from({ length: count }, (_, index) => work(index)))

/** Whatever a test did to it, every balance is what its movements add up to. */
afterEach(async () => {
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
  // The full join keeps users that stand on one side only, and IS DISTINCT FROM treats their nulls
  // as a difference. A plain unequal sign would give null there and let a balance without
  // movements pass.
  const whereWrong = sql`(${balances.coins}, ${balances.beans}, ${balances.points}) IS DISTINCT FROM (${total.coins}, ${total.beans}, ${total.points})`
  expect(await db.select().from(balances).fullJoin(total, eq(total.userId, balances.userId)).where(whereWrong)).toEqual(
    [],
  )
})

test('the demo farmer has what half a year of buying, earning and spending left', async () => {
  // A change to the demo history changes these numbers, and the 120 beans are also what the next
  // test counts on.
  expect(await wallet()).toMatchObject({ coins: 88, beans: 120, points: 122, level: 2 })
  expect((await codesOf(db, demoUser.id)).held).toBe(230)
})

test('charges that come at once, some of them twice, take no more than there is', async () => {
  // The ref is what makes two charges the same one.
  const charge = (ref: number) =>
    db.transaction((transaction) =>
      move(transaction, demoUser.id, { kind: 'dealer', ref: String(ref), text: '查看渠道商', beans: -7 }),
    )
  // Sixty calls use 30 refs, each twice. A refused charge is turned into false, and a repeated one
  // is expected to be falsy as well.
  const outcomes = await times(60, (index) => charge(index % 30).catch(() => false))
  // The 30 different charges would need 210 beans. Of 120, 17 charges take 119 and leave 1.
  expect(outcomes.filter(Boolean)).toHaveLength(17)
  expect((await wallet()).beans).toBe(1)
})

test('what was paid arrives once, whoever asks for it and however often', async () => {
  await askAsDemoFarmer()
  const before = await wallet()
  // The 0.01 sent as money does not lessen what the package brings.
  const buy = async (name: string) => {
    const order = { money: 0.01, body: name, subject: name, buytime: 30, consumeType: 1, IP: '127.0.0.1' } as const
    const { data } = await ask(createPaymentOrder, { setmealid: idOf(name, 'yuan'), ...order }, newIdempotencyKey())
    if (data.result) await askPhoneServer(payOrder, { provider: 'alipay', order: data.result.orderPay })
  }
  for (const name of ['100农豆', '季度vip', '50个追溯码']) await buy(name)
  // Eight reads at once all find the same three payments waiting, and each of them has to see the
  // goods booked exactly once.
  const values = await times(8, () => ask(getAccountValues))

  // The 280 codes are the demo user's 230 and the 50 bought here.
  const now = { lanmoney_value: before.coins + 15, nongbean_value: before.beans + 160, trace_code: 280 }
  expect(values.map(({ data }) => data.result)).toEqual(Array(8).fill(now))
  const day = 24 * 60 * 60 * 1000
  const lastDays = [before, await wallet()].map(({ lastDay }) => Date.parse(lastDay!))
  // The quarter is added to the end of the running membership and doesn't start today.
  expect(lastDays[1]! - lastDays[0]!).toBe(90 * day)
  // A year's member who adds a quarter keeps the higher level.
  expect((await wallet()).level).toBe(2)
})

test('coins are spent and paid out once, and only those that friends brought become money', async () => {
  await askAsDemoFarmer()
  const { coins } = await wallet()
  // The note makes each text different, so that withdrawals sent together are separate ones and
  // not repeats. The coins decide what is taken, not the 9999 given as money.
  const withdraw = (consumelanmoneynum: number, note = '') =>
    ask(
      requestWithdrawal,
      {
        consumeinfo: `微信提现${note}`,
        cashoutmoneyvalue: 9999,
        consumelanmoneynum,
        cashoutsetmealid: 1,
        cashouttype: 1,
        payee: '王建国',
        payeeaccount: 'wjg_shouguang',
      },
      newIdempotencyKey(),
    )
  // Too many, none, a negative number and a fraction. 24 is refused although the wallet holds
  // more, as not all of its coins came from friends.
  for (const wrong of [24, 0, -5, 1.5]) expect((await withdraw(wrong)).data.code).toBe(0)
  const replies = await times(5, (index) => withdraw(10, String(index)))
  // Only two withdrawals of 10 fit into the coins that friends brought, although they all start
  // together.
  expect(replies.filter(({ data }) => data.code === 1)).toHaveLength(2)
  expect((await wallet()).coins).toBe(coins - 20)

  const buy = (note: number) =>
    ask(
      buyBeanPackage,
      {
        consumevalue: 0,
        nongbeanvalue: 99999,
        consumesetmealid: idOf('500农豆', 'coins'),
        consumeinfo: String(note),
        isprocess: 1,
        currenttwo: 1,
      },
      newIdempotencyKey(),
    )
  const bought = await times(4, buy)
  // Sorted, since any of the four may be the one that succeeds. The other three find too few
  // coins.
  expect(bought.map(({ data }) => data.code).sort()).toEqual([1, 706, 706, 706])
  // 20 coins were withdrawn and 50 paid for the beans.
  expect((await wallet()).coins).toBe(coins - 70)
})

test('a withdrawal whose reply got lost is corrected, not repeated, until it is paid out', async () => {
  await askAsDemoFarmer()
  // Gives the user more coins that may be withdrawn, as those of the demo history alone would be
  // few.
  const reward = { kind: 'friend', ref: 'to withdraw', text: '', coins: 23 } as const
  await db.transaction((transaction) => move(transaction, demoUser.id, reward))
  const { coins } = await wallet()
  const { withdrawable: most } = await readEarnings(db, demoUser.id)
  const correct = stayInForm()
  async function withdraw(consumelanmoneynum: number, payeeaccount: string) {
    correct()
    const asked = {
      consumeinfo: '',
      cashoutmoneyvalue: 0,
      cashoutsetmealid: 1,
      cashouttype: 2,
      payee: '王建国',
    } as const
    const fields = { ...asked, consumelanmoneynum, payeeaccount }
    return (await ask(requestWithdrawal, fields, newIdempotencyKey())).data.code
  }
  const before = await db.$count(withdrawals)
  // The second request has the same amount and another account. Both succeed, yet the coins leave
  // once, so the balance falls by most - 3.
  expect([await withdraw(most - 3, '1380013'), await withdraw(most - 3, '13800138000')]).toEqual([1, 1])
  expect((await wallet()).coins).toBe(coins - most + 3)
  // A correction may use the coins of the withdrawal it replaces: the full amount is accepted
  // although most - 3 is already taken, and one coin more is not.
  expect([await withdraw(most + 1, '13800138000'), await withdraw(most, '13800138000')]).toEqual([0, 1])
  const [stored] = await db.select().from(withdrawals).orderBy(desc(withdrawals.id))
  expect(stored).toMatchObject({ coins: most, money: most, account: '13800138000' })

  // Once paid out, the withdrawal can't be corrected any more. Even one coin would then be a new
  // withdrawal, for which nothing is left.
  await db.update(withdrawals).set({ paidAt: new Date() }).where(eq(withdrawals.id, stored!.id))
  expect(await withdraw(1, '13800138000')).toBe(0)
  // One row in all, whatever number of corrections it went through.
  expect(await db.$count(withdrawals)).toBe(before + 1)
  expect((await wallet()).coins).toBe(coins - most)
})

test('rewards that were spent are not paid out, whatever comes in afterwards', async () => {
  const saver = { phone: '13900139002', name: '刘春梅', createdAt: new Date() }
  const [{ id } = { id: 0 }] = await db.insert(users).values(saver).returning()
  // Friends brought 20 + 5 = 25. Without rewards and withdrawals the running sum is -10 and then
  // 0, so its lowest point says that 10 rewards were spent; the 10 from signing in came too late
  // to cover them. 25 - 3 paid out - 10 spent = 12, which is below the 22 coins in the wallet.
  const steps = { friend: 20, beans: -10, sign: 10, cashback: 5, withdrawal: -3 }
  // Entries come in the order written above, and the result depends on it.
  for (const [kind, coins] of Object.entries(steps)) {
    const movement = { kind: kind as MovementKind, ref: 'test', text: '', coins }
    await db.transaction((transaction) => move(transaction, id, movement))
  }
  const paidOut = { coins: 3, money: 3, channel: 'weixin', createdAt: new Date() } as const
  // The movement alone isn't enough, because readEarnings takes what was paid out from this table.
  await db.insert(withdrawals).values({ userId: id, ...paidOut })
  expect((await readEarnings(db, id)).withdrawable).toBe(12)
})

test('a withdrawal that is refused as the README says gives its coins back, to be withdrawn again', async () => {
  const before = [await wallet(), await readEarnings(db, demoUser.id)]
  const coins = 5
  await db.transaction(async (transaction) => {
    await move(transaction, demoUser.id, { kind: 'withdrawal', ref: 'test', text: '', coins: -coins })
    const asked = { id: 1999, money: coins, channel: 'alipay', createdAt: new Date() } as const
    await transaction.insert(withdrawals).values({ ...asked, userId: demoUser.id, coins })
  })
  // Takes the first sql block of the README and runs it with this withdrawal's id in place of
  // 1001. The block has to stay the first one and keep that number, or this test checks something
  // else.
  const [, refusal] = /```sql\n(.+?)```/s.exec(readFileSync('README.md', 'utf8'))!
  // A second time, there is nothing left to give back.
  for (let time = 0; time < 2; time++) await db.execute(sql.raw(refusal!.replaceAll('1001', '1999')))
  // Both the balance and what can be withdrawn have to be back where they were.
  expect([await wallet(), await readEarnings(db, demoUser.id)]).toEqual(before)
})

test('two who buy at once wait for each other, and a friend’s first purchase rewards whoever invited them', async () => {
  const friend = 100012
  const before = await wallet()
  const names = ['100农豆', '季度vip', '月vip', '50个追溯码', '100个追溯码']
  // The payments are only stored here. Nothing is booked until the wallets are read below.
  for (const userId of [friend, demoUser.id]) {
    for (const name of names) {
      const [number, now] = [`${name} of ${userId}`, new Date()]
      const order = { packageId: idOf(name, 'yuan'), subject: name, money: 1, createdAt: now }
      await db.insert(paymentOrders).values({ number, userId, ...order })
      await db.insert(payments).values({ orderNumber: number, provider: 'wxpay', paidAt: now })
    }
  }
  // Five reads for each user, mixed, so that both users' purchases of codes are settled at the
  // same time.
  await times(10, (index) => readWallet(db, index % 2 ? friend : demoUser.id))
  // 5 for the friend's first payment, a tenth of the price of their first membership, and what his own two bring
  expect((await wallet()).coins).toBe(before.coins + 5 + 8 + 15 + 5)

  const orders = await db.select().from(traceOrders).orderBy(traceOrders.start)
  // A range ends before its end number, so the next one starts at exactly that number. A negative
  // gap would mean codes sold twice, a positive one codes left out.
  const gaps = orders.slice(1).map(({ start }, index) => start - orders[index]!.end)
  expect(gaps.every((gap) => gap === 0)).toBe(true)
})

test('a payment that arrives while other things move the balance holds up none of them', async () => {
  await askAsDemoFarmer()
  const withdraw = (consumeinfo: string) =>
    ask(
      requestWithdrawal,
      {
        consumeinfo,
        cashoutmoneyvalue: 1,
        consumelanmoneynum: 1,
        cashoutsetmealid: 1,
        cashouttype: 1,
        payee: '王建国',
        payeeaccount: 'wjg_shouguang',
      },
      newIdempotencyKey(),
    )
  // Repeated because a deadlock depends on timing and may not show in a single round.
  for (let round = 0; round < 10; round++) {
    const [number, now] = [`round ${round}`, new Date()]
    const order = { userId: demoUser.id, packageId: idOf('100农豆', 'yuan'), subject: '100农豆', money: 10 }
    await db.insert(paymentOrders).values({ number, ...order, createdAt: now })
    // Not awaited yet: the payment below has to arrive while these seven requests are under way.
    const replies = Promise.all([
      times(2, (index) => withdraw(`${round} ${index}`)),
      times(4, () => ask(getAccountValues)),
      times(1, () => ask(chargeBeans, { businessTag: 'channel_look_bean_add' }, newIdempotencyKey())),
    ])
    await db.insert(payments).values({ orderNumber: number, provider: 'wxpay', paidAt: now })
    // Only the status is checked. A withdrawal may be refused for lack of coins, but no request
    // may break.
    expect((await replies).flat().filter(({ statusCode }) => statusCode !== 200)).toEqual([])
  }
})

test('a question that got lost leaves its beans good for the next one', async () => {
  await askAsDemoFarmer()
  const { beans } = await wallet()
  const charge = async () =>
    (await ask(chargeBeans, { businessTag: 'experts_question_add' }, newIdempotencyKey())).data.result
  // The charges run one after the other. No question was stored between them, so both carry the
  // same ref and the second takes nothing.
  expect([await charge(), await charge()]).toEqual([{ beansNum: beans - 5 }, { beansNum: beans - 5 }])
  // Kind 2 is what the charge counts, so the next ref differs and 5 more beans are taken.
  await db.insert(posts).values({ kind: 2, authorId: demoUser.id, text: '黄瓜叶子发黄', createdAt: new Date() })
  expect(await charge()).toEqual({ beansNum: beans - 10 })
})

test('an order counts as paid once it is, whichever of its buyer’s phones made a newer one, and for nobody else', async () => {
  await askAsDemoFarmer()
  const setmealid = idOf('1000农豆', 'yuan')
  const order = async () =>
    (await fetchResult(
      createPaymentOrder,
      {
        setmealid,
        money: 100,
        body: '农豆',
        subject: '农豆',
        buytime: 30,
        consumeType: 1,
        IP: '127.0.0.1',
      },
      newIdempotencyKey(),
    ))!
  // The first order is kept and a newer one made after it, which stays unpaid. Paying the older
  // one has to count all the same.
  const { orderPay, out_trade_no: orderon } = await order()
  await order()
  // Asks in two ways whether the order is paid: by its number, and by the package bought. This
  // hides the imported function of the same name within the test.
  const codesOf = async () => [
    (await ask(queryPaymentResult, { orderon })).data.code,
    (await ask(recordCashPayment, { consumevalue: 100, consumereturnversionid: setmealid, consumeinfo: '1000农豆' }))
      .data.code,
  ]
  // 113 and 0 stand for not paid, 114 and 1 below for paid.
  expect(await codesOf()).toEqual([113, 0])
  await askPhoneServer(payOrder, { provider: 'alipay', order: orderPay })
  const stranger = await registerStranger()
  await askAs({ ...demoUser, ...stranger })
  // The stranger asks for the demo user's order and has to get the same answer as for an unpaid
  // one.
  expect(await codesOf()).toEqual([113, 0])

  // Their first payment rewards their inviter at once, and not when they open the app again.
  await db.insert(invitations).values({ userId: stranger.id, inviterId: demoUser.id, activity: '102' })
  const { coins } = await wallet()
  await askPhoneServer(payOrder, { provider: 'alipay', order: (await order()).orderPay })
  // The stranger never reads a wallet here, so the 5 coins show that paying alone settles the
  // order. Beans are no membership, hence no cashback on top.
  expect((await wallet()).coins).toBe(coins + 5)
  await askAsDemoFarmer()
  expect(await codesOf()).toEqual([114, 1])
})

test('an order can be paid for half an hour, and takes no more text than a title', async () => {
  const turnBack = await askAsDemoFarmer()
  // 10,000 characters, of which the stored order keeps 60.
  const subject = '农豆'.repeat(5000)
  const asked = {
    setmealid: idOf('100农豆', 'yuan'),
    money: 10,
    body: '',
    subject,
    buytime: 30,
    consumeType: 1,
  } as const
  const { data } = await ask(createPaymentOrder, { ...asked, IP: '127.0.0.1' }, newIdempotencyKey())
  const { orderPay, out_trade_no } = data.result as { orderPay: string; out_trade_no: string }
  const [order] = await db.select().from(paymentOrders).where(eq(paymentOrders.number, out_trade_no))
  expect(order!.subject).toHaveLength(60)
  // One minute past the half hour.
  vi.setSystemTime(Date.now() + 31 * 60_000)
  turnBack()
  await expect(askPhoneServer(payOrder, { provider: 'alipay', order: orderPay })).rejects.toThrow('订单已过期')
  vi.useRealTimers()
})

test('a membership ends after its last day', async () => {
  const { lastDay } = await wallet()
  const day = 24 * 60 * 60 * 1000
  // Noon in China on the last day itself, which still belongs to the membership.
  vi.setSystemTime(Date.parse(`${lastDay} 12:00 GMT+8`))
  expect(await wallet()).toMatchObject({ isMember: true })
  // Date.now() already gives the changed time, so this is noon on the day after.
  vi.setSystemTime(Date.now() + day)
  // The level falls to 0, but the last day stays readable.
  expect(await wallet()).toMatchObject({ isMember: false, level: 0, lastDay })
  vi.useRealTimers()
})

test('a day is rewarded once, and a missed one ends the run', async () => {
  await askAsDemoFarmer()
  const { beans, coins } = await wallet()
  const signIn = async () => (await ask(signInDaily)).data.code
  // Signing in again on the same day gives the same answer as the first time, so a lost reply does
  // no harm.
  expect([await signIn(), await signIn()]).toEqual([505, 505])
  await times(3, () => ask(rewardActivityShare, { activeId: 101 }))
  // The two sign-ins and three shares together bring 15 beans and 5 coins, as much as one of each.
  expect(await wallet()).toMatchObject({ beans: beans + 15, coins: coins + 5 })

  // Two days on, one day lies between without a sign-in, and the answer changes from 505 to 507.
  vi.setSystemTime(Date.now() + 2 * 24 * 60 * 60 * 1000)
  expect(await signIn()).toBe(507)
})
