/*
 * Runs the login operations against a test server: codes by text message, passwords, sessions and
 * login providers. Each `visitor` stands for a phone of its own, and `rememberUser` sets the user
 * that the app says it is, which a session must bear out. Tests use phone numbers of their own, so
 * that codes, counts and accounts don't mix. Some move the clock or change `settings`, which must
 * be put back for the tests that follow.
 */
import { eq, like } from 'drizzle-orm'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { newIdempotencyKey } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { lastCode, lastMessage, visitor } from '../../../tests/harness/visitor'
import { demoUser } from '../../demo'
import { settings } from '../../settings'
import { attempts, users } from '../../tables'
import { promotionCodeOf } from './promotionCodes'
import { invitations } from './tables'
import {
  bindPhone,
  endSession,
  findThirdPartyUser,
  listUserEnterprises,
  loginByPassword,
  loginWithWeixinCode,
  loginWithWeixinProfile,
  registerAccount,
  registerThirdPartyUser,
  resetPassword,
  sendSmsCode,
} from '@/features/login/operations'
import { identifyUser, listLoginProviders, type ProviderIdentity } from '@/runtime/phone/operations'
import { ask } from '@/shell/ask'
import { rememberUser } from '@/shell/user'

// Without fake timers, `vi.setSystemTime` moves only the date, so requests still run as usual.
// This brings the real date back.
afterEach(() => vi.useRealTimers())

/**
 * The provider fields of someone who comes with a phone number. Below, type 1 goes with weixin and
 * type 2 with qq.
 */
const nobody = { type: 0, openid: '' }
const minute = 60_000

/**
 * Tests that sign in after `register` rely on the password 'harvest'.
 */
const registration = (phone: string, num: string) => ({
  phone,
  num,
  name: '李秀英',
  password: 'harvest',
  company: '秀英果园',
  userHeadimg: '',
  tcode: '',
  ...nobody,
})

/**
 * Registers as the app does, with a code that is read from the message. The `ask` and `reach`
 * returned belong to the visitor who registered, who is thereby signed in. If registration fails,
 * `uid` is empty instead of an error being thrown, so a test notices only by what it expects
 * later.
 */
async function register(phone: string, tcode = '') {
  const person = visitor()
  await person.ask(sendSmsCode, { phone, numtype: 'reg' })
  const { data } = await person.ask(
    registerAccount,
    { ...registration(phone, lastCode(phone)), tcode },
    newIdempotencyKey(),
  )
  return { ...person, uid: data.result ? data.result.uid : '' }
}

/**
 * Each call comes from a new visitor, so never from a phone on which the owner has signed in.
 * Limits therefore count these tries by address.
 */
const signIn = (phone: string, password: string) => visitor().ask(loginByPassword, { phone, password, ...nobody })

test('nobody invites themselves by the code that they are going to have', async () => {
  // Foretells the next id. If this user gets 1005, the next one registers with the code of 1006
  // and becomes 1006.
  const last = Number((await register('13700000101')).uid)
  const { uid } = await register('13700000102', promotionCodeOf(last + 1))
  // The first number proves that the id was foretold rightly; without it, the absence of an
  // invitation would prove nothing.
  expect([Number(uid), await db.$count(invitations, eq(invitations.userId, last + 1))]).toEqual([last + 1, 0])
})

describe('a code from a text message', () => {
  test('works once, for its own number and purpose, for a few minutes', async () => {
    const phone = '13700000001'
    const { ask } = visitor()
    const tryWith = async (number: string, code: string) =>
      (await ask(registerAccount, registration(number, code), newIdempotencyKey())).data.code

    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const code = lastCode(phone)
    // The code was sent to another number.
    expect(await tryWith('13700000002', code)).toBe(0)
    // The number is right, but the code was sent for 'reg' and a reset looks for one sent for
    // 'findpwd'.
    expect((await ask(resetPassword, { phone, num: code, newpwd: 'harvest' }, newIdempotencyKey())).data.code).toBe(0)

    // Six minutes are past the life of a code when another could be sent.
    vi.setSystemTime(Date.now() + 6 * minute)
    expect(await tryWith(phone, code)).toBe(0)

    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const fresh = lastCode(phone)
    const answers = await Promise.all([tryWith(phone, fresh), tryWith(phone, fresh)])
    // Either request may win, hence the sorting. The loser gets 0 for a code that is used up, not
    // 2 for a number that is taken, because the code is used up before the user is inserted.
    expect(answers.sort()).toEqual([0, 1])
  })

  test('is worth nothing after a few guesses, even if they come all at once, but a stranger cannot use it up', async () => {
    const phone = '13700000003'
    const { ask, reach } = visitor()
    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const code = lastCode(phone)
    // Makes sure that the wrong code isn't by chance the right one.
    const wrong = code === '000000' ? '000001' : '000000'
    // Sends the request by hand, since the address that the server sees is set by a header.
    const tryFrom = async (address: string, num: string) => {
      const headers = { 'X-Forwarded-For': address, 'Content-Type': 'application/json' }
      const body = JSON.stringify({ key: 50102, ...registration(phone, num) })
      const answer = await reach('/jilan/a/common/personal/api', { method: 'POST', headers, body })
      return ((await answer.json()) as { code: number }).code
    }
    await Promise.all(Array.from({ length: 5 }, () => tryFrom('203.0.113.4', wrong)))
    // Five wrong codes have used up what this address may try, so even the right one fails here.
    // The code itself still lives, as the next line shows from another address.
    expect(await tryFrom('203.0.113.4', code)).not.toBe(1)
    expect(await tryFrom('203.0.113.5', code)).toBe(1)
  })

  test('gets longer where it has been guessed at from everywhere, and then nobody can use it up', async () => {
    const [phone, owner, thief] = ['13700000015', visitor(), visitor()]
    const send = () => owner.ask(sendSmsCode, { phone, numtype: 'reg' })
    const guess = async (digits: number) => {
      // Fifteen guesses from fifteen addresses, .50 to .64, one from each, so that no limit for a
      // single address stops them. Only a count kept for the number can notice them.
      for (let place = 0; place < 15; place++) {
        const headers = { 'X-Forwarded-For': `203.0.113.${50 + place}`, 'Content-Type': 'application/json' }
        const body = JSON.stringify({ key: 50102, ...registration(phone, '0'.repeat(digits)) })
        await thief.reach('/jilan/a/common/personal/api', { method: 'POST', headers, body })
      }
    }
    const register = async () =>
      (await owner.ask(registerAccount, registration(phone, lastCode(phone)), newIdempotencyKey())).data.code

    await send()
    expect(lastCode(phone)).toMatch(/^\d{6}$/)
    await guess(6)
    // The right code fails as well: guesses from everywhere have spent it.
    expect(await register()).toBe(0)

    await send()
    expect(lastCode(phone)).toMatch(/^\d{12}$/)
    await guess(12)
    // Guesses of the old length are tried too; neither sort may spoil the longer code.
    await guess(6)
    expect(await register()).toBe(1)
  })

  test('holds until there can be another, whoever has asked for all there may be', async () => {
    const [phone, stranger] = ['13700000016', visitor()]
    const owner = await register(phone)
    // Twelve addresses ask for both purposes, 24 requests in all. 'findpwd' must come last: the
    // number has an account, so a message for 'reg' holds no code, and `lastCode` below needs the
    // one for the reset.
    for (const purpose of ['reg', 'findpwd'])
      for (let place = 0; place < 12; place++) {
        const headers = { 'X-Forwarded-For': `203.0.113.${70 + place}` }
        await stranger.reach(`/jilan/a/common/personal/api?key=50101&numtype=${purpose}&phone=${phone}`, { headers })
      }
    const newPhone = visitor()
    expect((await newPhone.ask(sendSmsCode, { phone, numtype: 'findpwd' })).statusCode).toBe(429)
    // Still within the hour in which no other code can be sent. A code that died after a few
    // minutes, as in the first test, would leave the owner with none.
    vi.setSystemTime(Date.now() + 55 * minute)
    const change = { phone, num: lastCode(phone), newpwd: 'newharvest' }
    expect((await newPhone.ask(resetPassword, change, newIdempotencyKey())).data.result).toEqual({ uid: owner.uid })
  })

  test('is sent a few times an hour', async () => {
    const { ask } = visitor()
    const request = async () => (await ask(sendSmsCode, { phone: '13700000004', numtype: 'reg' })).data.code
    // Five messages are sent and the sixth is refused. After 61 minutes the hour is over and the
    // next one goes out.
    for (let sent = 0; sent < 5; sent++) expect(await request()).toBe(1)
    expect(await request()).not.toBe(1)
    vi.setSystemTime(Date.now() + 61 * minute)
    expect(await request()).toBe(1)
  })

  test('is sent to so many numbers from one network', async () => {
    const { reach } = visitor()
    async function request(number: number, address: string) {
      const query = `key=50101&numtype=reg&phone=${13_600_000_000 + number}`
      // The first address is the same in each request, as a client could write it itself. Only the
      // last one may count, or the requests expected to succeed at the end would be refused too.
      const headers = { 'X-Forwarded-For': `203.0.113.99, ${address}` }
      return (await reach(`/jilan/a/common/personal/api?${query}`, { headers })).status
    }
    settings.textsPerAddress = 60
    // Each request has a number of its own, so the limit for one number plays no part. All 60
    // addresses begin with 2001:db8:0:0, the first 64 bits, and count as one network.
    for (let number = 0; number < 60; number++) expect(await request(number, `2001:db8::2:0:0:${number}`)).toBe(200)
    // Another address with the same first 64 bits, so the 61st request of that network.
    expect(await request(60, '2001:db8:0:0:3::')).toBe(429)
    // The fourth group is 1 instead of 0, which makes it another network with a count of its own.
    expect(await request(60, '2001:db8:0:1::2')).toBe(200)
    expect(await request(61, '203.0.113.2')).toBe(200)
    settings.textsPerAddress = 600
  })

  test('goes only where it is of use, and nobody but the owner of the phone learns why', async () => {
    const { ask } = visitor()
    const known = await ask(sendSmsCode, { phone: demoUser.phone, numtype: 'reg' })
    const unknown = await ask(sendSmsCode, { phone: '13700000005', numtype: 'findpwd' })
    // The answers must be equal, or anyone could find out which numbers have accounts. The reason
    // stands only in the message.
    expect(known.data).toEqual(unknown.data)
    expect(lastMessage(demoUser.phone)).toContain('已有账号')
    expect(lastMessage('13700000005')).toContain('还没有账号')
  })
})

describe('a password', () => {
  test('that is wrong, and a phone without an account, are answered alike', async () => {
    const wrong = await signIn(demoUser.phone, 'guess')
    const unknown = await signIn('13700000006', 'guess')
    expect(wrong.data).toEqual(unknown.data)
  })

  test('can be guessed a few times only, and only what was wrong counts as a guess', async () => {
    const phone = '13700000011'
    const password = 'harvest'
    await register(phone)
    // Ten tries are allowed in 15 minutes. Nine are wrong; each right one below is counted as the
    // tenth and then forgiven, so the count stays at nine. The next wrong one makes it ten, and
    // the right password after that is refused as the eleventh.
    await Promise.all(Array.from({ length: 9 }, () => signIn(phone, 'guess')))
    expect((await signIn(phone, password)).data.code).toBe(1)
    expect((await signIn(phone, password)).data.code).toBe(1)
    await signIn(phone, 'guess')
    expect((await signIn(phone, password)).data.code).not.toBe(1)
    // One minute past the 15 that the count lasts.
    vi.setSystemTime(Date.now() + 16 * minute)
    expect((await signIn(phone, password)).data.code).toBe(1)
  })

  test('can still be used, and replaced, on its owner’s phone, wherever that is and whoever guesses there', async () => {
    const phone = '13700000012'
    const [owner, thief] = [await register(phone), visitor()]
    // Asks as the thief unless told otherwise, so place and phone can be varied apart from each
    // other.
    async function tryFrom(place: number, query: string, { reach } = thief) {
      const headers = { 'X-Forwarded-For': `203.0.113.${place}` }
      const answer = await reach(`/jilan/a/common/personal/api?phone=${phone}&${query}`, { headers })
      return ((await answer.json()) as { code: number }).code
    }
    const [done, tooOften] = [1, 3]
    // This `signIn` is a query and hides the function of that name above.
    const [guess, signIn] = ['key=50103&password=guess', 'key=50103&password=harvest']
    const [request, reset] = ['key=50101&numtype=findpwd', 'key=50104&newpwd=harvest&num=']
    // 60 tries over five addresses, .20 to .24, twelve from each.
    const places = Array.from({ length: 12 * 5 }, (_, number) => 20 + (number % 5))

    const answers = await Promise.all(places.map((place) => tryFrom(place, guess)))
    // Each address may try this number ten times, so two of its twelve are refused, ten in all.
    // The other 50 reach the limit for the number from anywhere.
    expect(answers.filter((code) => code === tooOften)).toHaveLength(10)
    // An address not used so far, but the number's own limit is spent for phones that aren't
    // trusted.
    expect(await tryFrom(30, signIn)).toBe(tooOften)
    // The thief has used up this very address, yet the owner's phone is counted by itself.
    expect(await tryFrom(20, signIn, owner)).toBe(done)

    await Promise.all(places.map((place) => tryFrom(place, request)))
    expect(await tryFrom(30, request)).toBe(tooOften)
    // Requests for codes follow the same rule: strangers have used them up, but not for the
    // owner's phone.
    expect(await tryFrom(20, request, owner)).toBe(done)
    await Promise.all(places.map((place) => tryFrom(place, `${reset}guess`)))
    // The wrong codes sent from the same addresses haven't spoiled the owner's code.
    expect(await tryFrom(20, reset + lastCode(phone), owner)).toBe(done)

    // What the owner's phone tries itself counts, wherever it is.
    await Promise.all(places.slice(0, 10).map((place) => tryFrom(place, guess, owner)))
    // The ten guesses came from five addresses, two from each, so only a count kept for the phone
    // can refuse this one.
    expect(await tryFrom(30, signIn, owner)).toBe(tooOften)
  })

  test('must not be one that strangers would try first', async () => {
    const phone = '13700000017'
    const { ask } = visitor()
    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const tryWith = async (password: string) =>
      (await ask(registerAccount, { ...registration(phone, lastCode(phone)), password }, newIdempotencyKey())).data.code
    // One for each rule: a run of keys, a run backwards, a single sign, a listed password in other
    // capitals, and the end of the number itself, here '000017'.
    for (const common of ['123456', '654321', 'aaaaaa', 'Woaini1314', phone.slice(-6)])
      expect(await tryWith(common)).toBe(2)
    // The same code still works, because a bad password is refused before the code is judged.
    expect(await tryWith('harvest')).toBe(1)
  })

  test('that was replaced no longer opens anything, nor do the sessions that it opened', async () => {
    const phone = '13700000007'
    const before = await register(phone)
    rememberUser(before.uid)
    // Shows that the session works before the reset, so that the 401 below means it was ended.
    expect((await before.ask(listUserEnterprises)).data).toMatchObject({ result: { qiye: [expect.anything()] } })

    // Users who forgot their password have often tried a few before.
    await Promise.all(Array.from({ length: 11 }, () => signIn(phone, 'forgotten')))
    const { ask } = visitor()
    await ask(sendSmsCode, { phone, numtype: 'findpwd' })
    await ask(resetPassword, { phone, num: lastCode(phone), newpwd: 'newharvest' }, newIdempotencyKey())
    // The phone on which the password was reset is signed in by that alone.
    expect((await ask(listUserEnterprises)).data.code).toBe(1)
    expect((await before.ask(listUserEnterprises)).statusCode).toBe(401)
    expect((await signIn(phone, 'harvest')).data.code).not.toBe(1)
    // The eleven wrong tries above are more than the ten allowed, so this succeeds only because
    // the reset forgets them.
    expect((await signIn(phone, 'newharvest')).data.code).toBe(1)
  })
})

test('a replaced password leaves no phone trusted but the one on which it was replaced', async () => {
  const phone = '13700000018'
  // The thief's phone is trusted at first, since the account was registered on it.
  const [thief, owner] = [await register(phone), visitor()]
  await owner.ask(sendSmsCode, { phone, numtype: 'findpwd' })
  await owner.ask(resetPassword, { phone, num: lastCode(phone), newpwd: 'newharvest' }, newIdempotencyKey())
  const trusted = await db
    .select()
    .from(attempts)
    .where(like(attempts.name, `login of ${phone} on %`))
  // The reset forgets all phones of the number and then remembers the one it came from.
  expect(trusted).toHaveLength(1)
  await thief.ask(loginByPassword, { phone, password: 'guess', ...nobody })
  const guesses = await db
    .select()
    .from(attempts)
    .where(eq(attempts.name, `password of ${phone}`))
  // Only guesses from phones that aren't trusted are counted under this name, so the row shows
  // that the thief's phone has lost its trust.
  expect(guesses).toMatchObject([{ count: 1 }])
})

test('a gateway sends the text messages, and what it refuses is told', async () => {
  const { sms } = settings.outsideServices
  Object.assign(sms, { address: 'https://sms.example/send', key: 'ours' })
  const { reach } = visitor()
  const sent: string[] = []
  // One reply for each message: the first is accepted, the second refused with a reason.
  const replies = [{ code: 1 }, { code: 2, msg: '余额不足' }]
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    // The app's own requests use `fetch` too and must still reach the server; only those to the
    // gateway are caught.
    if (address !== sms.address) return reach(address, init)
    sent.push(String(init.body))
    return Response.json(replies.shift())
  })
  const send = () => ask(sendSmsCode, { phone: '13700000177', numtype: 'reg' })
  expect((await send()).data.code).toBe(1)
  expect(Object.fromEntries(new URLSearchParams(sent[0]))).toMatchObject({
    key: 'ours',
    phone: '13700000177',
    text: expect.stringMatching(/验证码 \d+/),
  })
  // With a gateway set, the message goes there and not to where the harness reads messages.
  expect(lastMessage('13700000177')).toBe('')
  expect((await send()).data).toMatchObject({ code: 0, msg: '短信没有发出：余额不足' })
  Object.assign(sms, { address: '', key: '' })
})

test('nobody slips in with a password while it is being replaced', async () => {
  const phone = '13700000013'
  const { uid, ask } = await register(phone)
  await ask(sendSmsCode, { phone, numtype: 'findpwd' })
  let isReplaced = false
  // Not awaited, so that the sign-ins below run while the password is being replaced.
  const replaced = ask(resetPassword, { phone, num: lastCode(phone), newpwd: 'newharvest' }, newIdempotencyKey())
  void replaced.then(() => (isReplaced = true))

  const thieves: ReturnType<typeof visitor>[] = []
  // Each round is a new visitor with the old password. Some may get in before the change, and one
  // may have its password checked before the change but its session begun after the others were
  // ended.
  while (!isReplaced) {
    const thief = visitor()
    thieves.push(thief)
    await thief.ask(loginByPassword, { phone, password: 'harvest', ...nobody })
  }
  for (const thief of thieves) {
    rememberUser(uid)
    // It doesn't matter whether a sign-in succeeded at the time: once the password is replaced,
    // none of their sessions may work.
    expect((await thief.ask(listUserEnterprises)).statusCode).toBe(401)
  }
})

test('whoever uses the app stays signed in', async () => {
  const { reach, uid } = await register('13700000014')
  const look = () => reach(`/jilan/a/common/personal/api?key=5010301&uid=${uid}`)
  // Ten steps of 30 days make 300 days, while a cookie lasts 15552000 seconds, which is 180 days.
  // The user stays signed in only if use renews the session.
  for (let month = 0; month < 10; month++) {
    vi.setSystemTime(Date.now() + 30 * 24 * 60 * minute)
    const answer = await look()
    expect(answer.status).toBe(200)
    expect(answer.headers.getSetCookie()).toEqual([
      expect.stringMatching(/^session=.+Max-Age=15552000/),
      expect.stringMatching(/^client=.+Max-Age=15552000/),
    ])
  }
  // No time has passed since the last look, so no cookies are set again.
  expect((await look()).headers.getSetCookie()).toEqual([])
})

test('a user id alone opens nothing', async () => {
  rememberUser(String(demoUser.id))
  // The app names a real user here, but the visitor has no session.
  expect((await visitor().ask(listUserEnterprises)).statusCode).toBe(401)
})

test('neither another site nor a link or picture in the app can ask anything in the name of its reader', async () => {
  const { reach, uid } = await register('13700000008')
  const address = `/jilan/a/common/personal/api?key=5010301&uid=${uid}`
  const ask = async (headers: Record<string, string>, method = 'GET') =>
    (await reach(address, { headers, method })).status
  // What a browser sends with a `fetch` by the app's own pages.
  expect(await ask({ 'Sec-Fetch-Site': 'same-origin', 'Sec-Fetch-Dest': 'empty' })).toBe(200)
  expect(await ask({ 'Sec-Fetch-Site': 'cross-site' })).toBe(403)
  // Browsers that don't send `Sec-Fetch-Site` can still give another site away by `Origin`.
  expect(await ask({ Origin: 'https://evil.example' })).toBe(403)
  expect(await ask({ 'Sec-Fetch-Site': 'cross-site', 'Sec-Fetch-Mode': 'navigate' })).toBe(403)
  // Same site, but asked for by a picture, so the origin alone isn't enough.
  expect(await ask({ 'Sec-Fetch-Site': 'same-origin', 'Sec-Fetch-Dest': 'image' })).toBe(403)
  expect(await ask({ 'Sec-Fetch-Site': 'same-origin', 'Sec-Fetch-Dest': 'empty' }, 'HEAD')).toBe(403)
  // What older browsers say of a script, a frame and a picture.
  expect(await ask({ Accept: '*/*' })).toBe(200)
  // A page opened in a frame asks for HTML first, unlike a script, which takes anything.
  expect(await ask({ Accept: 'text/html,application/xhtml+xml,application/xml;q=0.9,*/*;q=0.8' })).toBe(403)
  expect(await ask({ Accept: 'image/webp,image/png,image/svg+xml,*/*;q=0.5' })).toBe(403)
})

describe('whoever comes through a login provider', () => {
  // Gives the identity together with the `ask` of the visitor for whom the provider vouched. Both
  // are needed, as an identity is worth nothing in another visitor's hands.
  async function logInAtProvider(provider: 'weixin' | 'qq') {
    const { ask } = visitor()
    const { data } = await ask(identifyUser, { provider, agreed: true })
    return { ask, identity: data.result as ProviderIdentity }
  }

  test('counts only where the provider vouched for them', async () => {
    const { ask, identity } = await logInAtProvider('weixin')
    const { openid, code } = identity
    const newcomer = { username: '小李', imageSrc: '', openid }
    const thief = visitor()
    // Knowing the `openid` isn't enough: the provider vouched for another visitor.
    expect((await thief.ask(registerThirdPartyUser, { ...newcomer, type: 1 })).data.code).toBe(2)
    // The right visitor, but the `openid` is one of weixin and is passed off as one of qq.
    expect((await ask(registerThirdPartyUser, { ...newcomer, type: 2 })).data.code).toBe(2)
    expect((await ask(registerThirdPartyUser, { ...newcomer, type: 1 })).data.code).toBe(1)
    expect((await thief.ask(findThirdPartyUser, { openid, type: 1 })).data.code).toBe(2)
    expect((await thief.ask(loginWithWeixinCode, { code, uid: '1' }, newIdempotencyKey())).data.code).toBe(10601)
  })

  test('is offered none by servers without demo data', async () => {
    settings.hasDemoData = false
    const { ask } = visitor()
    expect((await ask(listLoginProviders, {})).data.result).toEqual([])
    expect((await ask(identifyUser, { provider: 'weixin', agreed: true })).data.code).toBe(0)
    settings.hasDemoData = true
    expect((await ask(listLoginProviders, {})).data.result).toHaveLength(3)
  })

  test('can only bind a phone at first', async () => {
    const { ask, identity } = await logInAtProvider('qq')
    const { openid, nickName } = identity
    expect((await ask(findThirdPartyUser, { openid, type: 2 })).data.code).toBe(110)
    const { data } = await ask(registerThirdPartyUser, { username: nickName, imageSrc: '', openid, type: 2 })
    const uid = data.result
    rememberUser(uid)
    // The account exists now, but without a phone it isn't signed in.
    expect((await ask(listUserEnterprises)).statusCode).toBe(401)

    const phone = '13700000009'
    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const num = lastCode(phone)
    // The code was sent to another number than the one to be bound.
    expect((await ask(bindPhone, { phone: demoUser.phone, uid, num }, newIdempotencyKey())).data.code).not.toBe(1)
    // A right number and code don't let a visitor bind them to somebody else's account.
    expect((await ask(bindPhone, { phone, uid: String(demoUser.id), num }, newIdempotencyKey())).statusCode).toBe(401)
    expect((await ask(bindPhone, { phone, uid, num }, newIdempotencyKey())).data.code).toBe(1)

    rememberUser(uid)
    expect((await ask(listUserEnterprises)).data.code).toBe(1)
    expect((await ask(findThirdPartyUser, { openid, type: 2 })).data.result).toEqual({ id: uid, mobilephone: phone })
  })

  test('comes to the account that a number already has, by a code that only its owner reads', async () => {
    const { ask, identity } = await logInAtProvider('qq')
    const newcomer = { username: '小李', imageSrc: '', openid: identity.openid, type: 2 }
    const { data } = await ask(registerThirdPartyUser, newcomer)
    const phone = '13700000010'
    // Inserted directly, so the owner has no session and no password that could play a part.
    const [owner] = await db.insert(users).values({ phone, name: '张伟', createdAt: new Date() }).returning()
    await ask(sendSmsCode, { phone, numtype: 'reg' })
    const bind = async (num: string) =>
      (await ask(bindPhone, { phone, uid: data.result, num }, newIdempotencyKey())).data
    expect(await bind('guess')).toMatchObject({ code: 0 })
    // The result is the id of the owner's account, not that of the newcomer's.
    expect(await bind(lastCode(phone))).toMatchObject({ code: 1, result: String(owner!.id) })
    rememberUser(String(owner!.id))
    expect((await ask(listUserEnterprises)).data.code).toBe(1)
  })

  test('signs in at the greenhouse front without a phone, and keeps one account', async () => {
    const { ask, identity } = await logInAtProvider('weixin')
    const { code, nickName, avatarUrl } = identity
    const { data } = await ask(loginWithWeixinProfile, { code, nickName, avatarUrl }, newIdempotencyKey())
    rememberUser(data.result)
    expect((await ask(listUserEnterprises)).data.code).toBe(1)
    // The code was spent by the first login, so it can't be used again.
    expect((await ask(loginWithWeixinProfile, { code, nickName, avatarUrl }, newIdempotencyKey())).data.code).toBe(
      10601,
    )

    // A second visit to the provider gives a new code, which must lead to the same account as
    // before.
    const again = (await ask(identifyUser, { provider: 'weixin', agreed: false })).data.result as ProviderIdentity
    expect(
      (await ask(loginWithWeixinCode, { code: again.code, uid: data.result }, newIdempotencyKey())).data.result,
    ).toBe(data.result)
  })

  test('is not signed in in place of whoever has used the phone since then', async () => {
    const { ask, identity } = await logInAtProvider('weixin')
    await ask(loginWithWeixinProfile, { code: identity.code, nickName: '', avatarUrl: '' }, newIdempotencyKey())
    await ask(endSession)
    const again = (await ask(identifyUser, { provider: 'weixin', agreed: false })).data.result as ProviderIdentity
    // The code is good, but it belongs to another user than the one named here, so the login isn't
    // renewed.
    const renewal = { code: again.code, uid: String(demoUser.id) }
    expect((await ask(loginWithWeixinCode, renewal, newIdempotencyKey())).data.code).toBe(10601)
  })
})
