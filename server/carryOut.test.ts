/*
 * Checks that a change whose reply got lost is carried out once, however often it is asked for
 * again. Some tests go through the app's own `ask` on a simulated phone, others send requests with
 * an `Idempotency-Key` themselves. What really happened is read from the database, not from the
 * replies alone. The tests share that database, so balances and numbers of rows are compared with
 * those from before.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { registerStranger } from '../tests/harness/farmer'
import { openPhone, signIn } from '../tests/harness/phone'
import { connect, db } from '../tests/harness/servers'
import { lastCode, visitor } from '../tests/harness/visitor'
import { answer, Outcome, Refusal } from './answer'
import { plots } from './features/plantings/tables'
import { balances } from './features/wallet/tables'
import { answerOperations } from './operations'
import { secrets } from './tables'
import { listUserEnterprises, registerAccount, sendSmsCode } from '@/features/login/operations'
import { savePlot } from '@/features/plantings/plots/operations'
import { openOperation, type Changes } from '@/shell/operation'
import { chargeBeans } from '@/shell/operations'
import { bases } from '@/shell/settings'

/**
 * Throws if the user has no row in the balances.
 */
const beansOf = async (uid: string) =>
  (
    await db
      .select()
      .from(balances)
      .where(eq(balances.userId, Number(uid)))
  )[0]!.beans

test('what got no answer is done once, also when the user tries again after a reload', async () => {
  const phone = await openPhone({ signedIn: true })
  const uid = String(phone.stored('uid'))
  // Imports at each call, so that a call after `restart` isn't tied to a module that was loaded
  // before it.
  const charge = async () => (await import('@/shell/ask')).ask(chargeBeans, { businessTag: 'channel_look_bean_add' })
  const before = await beansOf(uid)

  phone.losesReply(chargeBeans)
  await expect(charge()).rejects.toThrow()
  // A 502 makes `ask` resolve, yet it is no answer: the attempt after it still belongs to the same
  // charge.
  phone.answers(chargeBeans, {}, 502)
  await charge()
  await phone.restart()
  phone.recovers(chargeBeans)
  // Three attempts before this one and a reload, but 2 beans are gone, not 8.
  expect((await charge()).data.result).toEqual({ beansNum: before - 2 })
  expect(await beansOf(uid)).toBe(before - 2)

  // That was the answer, so the same charge is a new one now.
  await charge()
  expect(await beansOf(uid)).toBe(before - 4)

  // And so it is after another change.
  phone.losesReply(chargeBeans)
  await expect(charge()).rejects.toThrow()
  phone.recovers(chargeBeans)
  await (await import('@/shell/ask')).ask(chargeBeans, { businessTag: 'market_quotation_home_del' })
  await charge()
  // From `before - 4`, the charge with the lost reply took 2, the other change 1, and the last
  // charge, being a new one, 2 more.
  expect(await beansOf(uid)).toBe(before - 9)
})

test('a form whose reply got lost is corrected, and the next form adds another thing', async () => {
  const phone = await openPhone({ signedIn: true })
  const place = { addressIn: '寿光', latitude: '', longitude: '' } as const
  // The empty `massifid` never names an existing plot, so whether a save corrects or adds isn't
  // told by the form's fields.
  const save = async (massif_area: string) =>
    (await import('@/shell/ask')).ask(savePlot, { massifid: '', massif_name: '8号地', massif_area, ...place })
  async function lose(area: string) {
    phone.losesReply(savePlot)
    await expect(save(area)).rejects.toThrow()
    phone.recovers(savePlot)
  }
  const areas = async () => {
    const found = await db.select().from(plots).where(eq(plots.name, '8号地')).orderBy(plots.id)
    return found.map(({ area }) => area)
  }

  await lose('3')
  // Code 0 is a refusal. It mustn't end the correction: the saves after it still concern the plot
  // that was written with 3.
  expect((await save('0')).data.code).toBe(0)
  await lose('3.5')
  await save('3.6')
  // Four saves, one row: 3 was written, 0 refused, and 3.5 and then 3.6 took the place of 3.
  expect(await areas()).toEqual([3.6])

  // That one is there, so the next is another; so it is on a page that was opened anew, but not after a reload.
  await lose('4')
  await (await import('@/runtime/pages/stack')).openPage('/pages/plant/plantlist/plantlist')
  await lose('5')
  await phone.restart()
  await save('6')
  // 4 stays because 5 came from a newly opened page; 6 replaces 5 because a reload lies between
  // them, not another page.
  expect(await areas()).toEqual([3.6, 4, 6])

  // Another phone may have deleted it meanwhile.
  await lose('7')
  await db.delete(plots).where(eq(plots.area, 7))
  // The same form as the lost one. If the repeat merely got the first reply back, no plot with 7
  // would be there.
  await save('7')
  expect(await areas()).toEqual([3.6, 4, 6, 7])
})

/** Servers with one answer, which writes and then says this. */
function serversThat(changes: Changes | undefined, say: () => string) {
  // Returns a function that sends one request and tells how many rows it left in `secrets`. Since
  // it counts after the reply, rows that were rolled back don't show. The random name keeps writes
  // from colliding, as names there are unique.
  const operation = openOperation<object, string>({ server: 'app', path: '/note', changes })
  let notes = 0
  const note = answer(operation, async ({ db }) => {
    await db.insert(secrets).values({ name: `${String(changes)} ${Math.random()}`, value: String(++notes) })
    return say()
  })
  const servers = answerOperations([note], db)
  return async (id = '') => {
    const before = await db.$count(secrets)
    const response = await servers.request(`${bases.app}/note`, { headers: { 'Idempotency-Key': id } })
    return { status: response.status, written: (await db.$count(secrets)) - before, text: await response.text() }
  }
}

test('who is overtaken by another phone looks anew', async () => {
  let taken = false
  const operation = openOperation<object, string>({ server: 'app', path: '/name', changes: 'repeatable' })
  const take = answer(operation, async ({ db }) => {
    if (taken) throw new Refusal(0, '已经有这个名称了')
    taken = true
    // As if another phone had been quicker.
    const name = { name: 'taken', value: '' }
    // The same name twice in one insert breaks the unique key, as a quicker phone's row would. The
    // handler has to run a second time to find `taken` set and refuse in its own words.
    await db.insert(secrets).values([name, name])
    return ''
  })
  const response = await answerOperations([take], db).request(`${bases.app}/name`)
  expect(await response.json()).toMatchObject({ code: 0, msg: '已经有这个名称了' })
})

test('a refusal takes back what was written, another outcome keeps it', async () => {
  // The refusal leaves the transaction as an error, so the insert before it is rolled back.
  const refuse = serversThat('once', () => {
    throw new Refusal(0, '不行')
  })
  expect(await refuse('a')).toMatchObject({ status: 200, written: 0 })
  // `carryOut` turns an `Outcome` into a reply inside the transaction, which therefore commits.
  const conclude = serversThat('once', () => {
    throw new Outcome(114, '支付成功')
  })
  const first = await conclude('b')
  expect(first).toMatchObject({ written: 1, text: expect.stringContaining('114') as string })
  // The second request with this id gets the stored reply, and the handler doesn't run.
  expect(await conclude('b')).toEqual({ ...first, written: 0 })
})

test('an answer writes only where its declaration says so', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // Without `changes` the handler gets a database that throws on `insert`, hence the 500.
  expect(await serversThat(undefined, () => '')()).toMatchObject({ status: 500, written: 0 })
  expect(log).toHaveBeenCalled()
  expect(await serversThat('repeatable', () => '')('c')).toMatchObject({ status: 200, written: 1 })
})

test('of several that arrive at once, one is carried out, and the id is worth nothing to others', async () => {
  const [farmer, stranger] = [connect(), connect()]
  const { uid } = await signIn(farmer)
  const other = await signIn(stranger, await registerStranger())
  async function charge(reach: typeof farmer, uid: string) {
    const query = `key=2001&businessTag=channel_look_bean_add&uid=${uid}`
    const headers = { 'Idempotency-Key': 'the same' }
    return (await reach(`${bases.app}/account/api?${query}`, { headers })).text()
  }
  const before = await beansOf(uid)
  // The first to insert its digest does the work. The others wait at that insert until it commits,
  // then read its reply, so all three texts are equal.
  const replies = await Promise.all([charge(farmer, uid), charge(farmer, uid), charge(farmer, uid)])
  expect(new Set(replies).size).toBe(1)
  expect(await beansOf(uid)).toBe(before - 2)
  // The digest includes the user, so the same id starts a charge of the stranger's own. It fails
  // for lack of beans instead of showing the farmer's reply.
  expect(await charge(stranger, other.uid)).toContain('农豆不足')
})

test('whoever never got the reply to a registration is signed in by its repeat', async () => {
  const phone = '13700000091'
  await visitor().ask(sendSmsCode, { phone, numtype: 'reg' })
  const fields = { phone, num: lastCode(phone), name: '李秀英', password: 'harvest', company: '秀英果园' }
  const register = (reach: ReturnType<typeof connect>) =>
    reach(bases.app + registerAccount.path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'Idempotency-Key': 'registration' },
      body: JSON.stringify({ key: registerAccount.key, ...fields }),
    })
  const first = (await (await register(connect())).json()) as object
  // A new connection without the cookies of the first. Only the repeated registration can sign it
  // in, and the list of enterprises below shows that it did.
  const reach = connect()
  expect(await (await register(reach)).json()).toEqual(first)
  const { uid } = (first as { result: { uid: string } }).result
  const enterprises = await reach(`${bases.app}${listUserEnterprises.path}?key=${listUserEnterprises.key}&uid=${uid}`)
  expect(await enterprises.json()).toMatchObject({ code: 1, result: { qiye: [{}] } })
})
