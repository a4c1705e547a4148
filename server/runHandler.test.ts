/*
 * Checks what lost, late, repeated and simultaneous requests do to the database, and when their
 * writes are kept. The first half goes through a phone whose network loses replies, so the keys
 * that the app sends are tried together with the servers. The second half sends requests directly,
 * partly to servers that `serversWith` builds around one small handler. Mostly the database tells
 * whether work was done again: beans, plots or rows of `secrets`.
 */
import { Hono } from 'hono'
import { eq, inArray } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { registerStranger } from '../tests/harness/farmer'
import { openPhone, signIn, type Phone } from '../tests/harness/phone'
import { connect, db } from '../tests/harness/servers'
import { lastCode, visitor } from '../tests/harness/visitor'
import { handle, type Handler } from './handler'
import { Outcome, Refusal } from './refusal'
import { demoUser } from './demo'
import { plots } from './features/plantings/tables'
import { balances } from './features/wallet/tables'
import { routeOperations } from './operations'
import { signSessions } from './client'
import { secrets, sessions } from './tables'
import { listUserEnterprises, registerAccount, sendSmsCode } from '@/features/login/operations'
import { savePlot } from '@/features/plantings/plots/operations'
import { keptUnder } from '@/runtime/pages/kept'
import { openOperation, type Changes } from '@/shell/operation'
import { chargeBeans, type BusinessTag } from '@/shell/operations'
import { bases } from '@/shell/settings'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'

const beansOf = async (uid: string) =>
  (
    await db
      .select()
      .from(balances)
      .where(eq(balances.userId, Number(uid)))
  )[0]!.beans

/**
 * The key is asked for by the tag alone, so charges with one tag share it until an answer has
 * settled the first.
 */
async function charge(businessTag: BusinessTag = 'channel_look_bean_add') {
  const { ask } = await import('@/shell/ask')
  return (await ask(chargeBeans, { businessTag }, idempotencyKeyFor(businessTag))).data.result
}

test.each<[string, (phone: Phone) => unknown]>([
  ['at once', () => undefined],
  ['after a reload', (phone) => phone.restart()],
  ['after another charge', () => charge('market_quotation_home_del')],
  ['after a gateway has spoken for the servers', (phone) => answerWith(phone, 504, { message: 'timeout' })],
  ['after having been asked to wait', (phone) => answerWith(phone, 429, { code: 0, msg: '请稍后再试', result: '' })],
  ['after a login, because the session had ended', logInAgain],
])('a charge whose reply got lost is no second one when it is asked for again %s', async (_, happen) => {
  const phone = await openPhone({ at: '/pages/my/topup/topup', signedIn: true })
  const uid = String(phone.stored('uid'))
  phone.losesReply(chargeBeans)
  await expect(charge()).rejects.toThrow()
  phone.recovers(chargeBeans)
  await happen(phone)
  // Read only now, so that what the step in between costs, such as a charge with another tag,
  // stays out of the comparison.
  const before = await beansOf(uid)
  expect(await charge()).toBeTruthy()
  expect(await beansOf(uid)).toBe(before)
  // That was the answer, so the next is a charge of its own.
  await charge()
  // A charge costs 2 beans, so this was exactly one more, and not the old reply again.
  expect(await beansOf(uid)).toBe(before - 2)
})

/**
 * Tries a charge under the false answer and swallows its failure. Such an answer says nothing
 * about the lost charge, so the key has to outlive it.
 */
async function answerWith(phone: Phone, status: number, reply: object) {
  phone.answers(chargeBeans, reply, status)
  await charge().catch(() => undefined)
  phone.recovers(chargeBeans)
}

/**
 * With all sessions gone, the charge leads to the login form. The new session belongs to the same
 * user, and for a personal operation it is the user, not the session, that goes into the digest.
 */
async function logInAgain(phone: Phone) {
  await db.delete(sessions)
  await charge()
  await phone.type('请输入手机号', demoUser.phone)
  await phone.type('请输入密码', demoUser.password)
  await phone.tap('登录')
  await phone.isAt(/topup$/)
}

const place = { addressIn: '寿光', latitude: '', longitude: '' } as const
/** Sends the form of the page that the user sees. */
async function save(name: string) {
  // The key hangs on the open page, not on the fields: 甲 and then 乙 from one page are the same
  // form, while a page opened anew starts another.
  const { ask } = await import('@/shell/ask')
  const { currentPage } = await import('@/runtime/pages/openPages')
  const idempotencyKey = { place: keptUnder('wish', currentPage()) }
  return ask(savePlot, { massifid: '', massif_name: name, massif_area: '3', ...place }, idempotencyKey)
}

test.each<[string, (phone: Phone) => unknown, string[]]>([
  ['corrects it', () => undefined, ['乙']],
  ['corrects it after a reload', (phone) => phone.restart(), ['乙']],
  ['corrects it after a refusal', () => save(''), ['乙']],
  ['adds it anew where it was deleted meanwhile', () => db.delete(plots).where(eq(plots.name, '甲')), ['乙']],
  ['adds another one after the page was left', leaveAndReturn, ['甲', '乙']],
])('a form whose reply got lost %s', async (_, happen, names) => {
  const phone = await openPlotForm()
  phone.losesReply(savePlot)
  await expect(save('甲')).rejects.toThrow()
  phone.recovers(savePlot)
  await happen(phone)
  await save('乙')
  expect(await savedNames()).toEqual(names)
})

test('a request that arrives after its correction changes nothing', async () => {
  const phone = await openPlotForm()
  let arrive: () => unknown = () => undefined
  // Holds the request back: the phone sees a failed fetch, but `arrive` can still send it to the
  // servers later.
  phone.network.answer(savePlot, (askServers) => {
    arrive = askServers
    throw new TypeError('Failed to fetch')
  })
  await expect(save('甲')).rejects.toThrow()
  phone.recovers(savePlot)
  await save('乙')
  // Were the counts of the two requests 1 and 2, `latest` would stay at 2 when the first arrives.
  // As 2 > 1 and a reply is there, `runIdempotent` gives that reply and does no work.
  await arrive()
  expect(await savedNames()).toEqual(['乙'])
})

async function openPlotForm() {
  await db.delete(plots).where(whereSaved)
  const phone = await openPhone({ at: '/pages/services/service/base/base', signedIn: true })
  await phone.tap('添加地块')
  await phone.isAt(/editor$/)
  return phone
}

const whereSaved = inArray(plots.name, ['甲', '乙'])
const savedNames = async () =>
  (await db.select().from(plots).where(whereSaved).orderBy(plots.id)).map(({ name }) => name)

/** As the browser's "forward" does; the one of the tests forgets what lies ahead. */
async function leaveAndReturn(phone: Phone) {
  const { state } = history
  const { page } = phone
  await phone.tap('返回')
  await phone.rest()
  await phone.isAt(/base$/)
  history.pushState(state, '', `#${page}`)
  // `pushState` fires no event of its own, so the app has to be told of the change.
  window.dispatchEvent(new PopStateEvent('popstate'))
  await phone.control('地块名')
}

const signed = await signSessions(db)
const serversWith = (handler: Handler) => new Hono().use(signed).route('/', routeOperations([handler], db))

/** Servers with one operation, which writes and then says this. */
function serversThat(changes: Changes | undefined, say: () => string) {
  // The insert comes before `say`, so what `say` throws decides the fate of a row already written.
  // `written` is the difference in rows around one request.
  const operation = openOperation<object, string>({ server: 'app', path: '/note', changes })
  let notes = 0
  const note = handle(operation, async ({ db }) => {
    await db.insert(secrets).values({ name: `${String(changes)} ${Math.random()}`, value: String(++notes) })
    return say()
  })
  const servers = serversWith(note)
  return async (id = '') => {
    const before = await db.$count(secrets)
    const response = await servers.request(`${bases.app}/note`, { headers: { 'Idempotency-Key': id } })
    return { status: response.status, written: (await db.$count(secrets)) - before, text: await response.text() }
  }
}

test('who is overtaken by another phone looks anew', async () => {
  // Lives outside the transaction, so it stays true after a rollback and sends the second run to
  // the refusal.
  let taken = false
  const operation = openOperation<object, string>({ server: 'app', path: '/name', changes: 'repeatable' })
  const take = handle(operation, async ({ db }) => {
    if (taken) throw new Refusal(0, '已经有这个名称了')
    taken = true
    // As if another phone had been quicker.
    const name = { name: 'taken', value: '' }
    // The same name twice makes the insert fail, so the refusal expected below can only come from
    // a second run.
    await db.insert(secrets).values([name, name])
    return ''
  })
  const response = await serversWith(take).request(`${bases.app}/name`)
  expect(await response.json()).toMatchObject({ code: 0, msg: '已经有这个名称了' })
})

test('a refusal takes back what was written, another outcome keeps it', async () => {
  const refuse = serversThat('once', () => {
    throw new Refusal(0, '不行')
  })
  expect(await refuse('a')).toMatchObject({ status: 200, written: 0 })
  // `replyOfOutcome` catches an `Outcome` within the transaction, so the row is committed. But
  // `runIdempotent` was left before it stored a reply, so the same id finds none and the work runs
  // again.
  const conclude = serversThat('once', () => {
    throw new Outcome(114, '支付成功')
  })
  expect(await conclude('b')).toMatchObject({ written: 1, text: expect.stringContaining('114') as string })
  // Only what came about is done once.
  expect(await conclude('b')).toMatchObject({ written: 1 })
  const succeed = serversThat('once', () => '')
  expect(await succeed('c')).toMatchObject({ written: 1 })
  // The first request stored its reply, so this one gets it back without reaching the handler.
  expect(await succeed('c')).toMatchObject({ written: 0 })
})

test('an answer writes only where its declaration says so', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // Without declared changes, the handler gets the proxy of `onlyReading`, which throws as soon as
  // `insert` is looked up, before anything is written.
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
  // All three have the same digest. Their insert into `replies` makes the later ones wait until
  // the first transaction ends, and then they find its reply.
  const replies = await Promise.all([charge(farmer, uid), charge(farmer, uid), charge(farmer, uid)])
  expect(new Set(replies).size).toBe(1)
  expect(await beansOf(uid)).toBe(before - 2)
  // Another uid makes another digest, so the stranger gets no copy of the farmer's reply but a
  // charge of their own, which fails for want of beans.
  expect(await charge(stranger, other.uid)).toContain('农豆不足')
})

test('a repeated registration signs in a user who never got the first reply', async () => {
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
  const reach = connect()
  expect(await (await register(reach)).json()).toEqual(first)
  const { uid } = (first as { result: { uid: string } }).result
  // This connection only repeated the request. `takeUp` gave it the session stored with the first
  // reply, and the list has one enterprise, not two.
  const enterprises = await reach(`${bases.app}${listUserEnterprises.path}?key=${listUserEnterprises.key}&uid=${uid}`)
  expect(await enterprises.json()).toMatchObject({ code: 1, result: { qiye: [{}] } })
})
