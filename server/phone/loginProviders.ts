import { randomBytes, randomInt } from 'node:crypto'
import { and, eq, gt, inArray, lt } from 'drizzle-orm'
import { identifyUser, listLoginProviders, type LoginProvider } from '../../src/runtime/phone/operations'
import { handle, type OperationRequest } from '../handler'
import { Refusal } from '../refusal'
import type { Database } from '../database'
import { settings } from '../settings'
import { countAttempt } from '../rateLimit'
import { digestOf, makeToken } from '../tokens'
import type { Phone } from './phone'
import { loginCodes, phoneIdentities } from './tables'

/** For so long a login at a provider counts, and its code can be redeemed. */
const vouched = 5 * 60 * 1000

/**
 * No provider is connected: the servers play them, and give every phone one account with each. That is for trying the
 * app, so servers without demo data offer none.
 */
const nicknames: Record<LoginProvider, string> = { weixin: '微信用户', qq: 'QQ用户', sinaweibo: '微博用户' }

type Client = Pick<OperationRequest<object, false>, 'phone' | 'db'>

/** Whether the user of this phone has just logged in at the provider under this openid. */
export async function isVouchedFor({ phone, db }: Client, provider: LoginProvider, openid: string): Promise<boolean> {
  const [found] = await db
    .select()
    .from(phoneIdentities)
    .where(
      and(
        eq(phoneIdentities.openid, openid),
        whereAccount(phone, provider),
        gt(phoneIdentities.agreedAt, stillVouched()),
      ),
    )
  return Boolean(found)
}

/** The openid behind a login code; nothing when the code is old, was redeemed before or came from another phone. */
export async function redeemLoginCode({ phone, db }: Client, provider: LoginProvider, code: string) {
  const [redeemed] = await db
    .delete(loginCodes)
    .where(eq(loginCodes.digest, digestOf(code)))
    .returning()
  if (!redeemed || redeemed.givenAt < stillVouched()) return undefined
  const [owner] = await db
    .select()
    .from(phoneIdentities)
    .where(and(eq(phoneIdentities.openid, redeemed.openid), whereAccount(phone, provider)))
  return owner?.openid
}

/** The next login with one of these identities has to be confirmed at the provider again. */
export async function forgetLogins(db: Database, openids: (string | null)[]) {
  const known = openids.filter((openid) => openid !== null)
  await db.delete(loginCodes).where(inArray(loginCodes.openid, known))
  await db.update(phoneIdentities).set({ agreedAt: never }).where(inArray(phoneIdentities.openid, known))
}

const never = new Date(0)

export const loginProviderHandlers = [
  handle(listLoginProviders, () => (settings.hasDemoData ? (Object.keys(nicknames) as LoginProvider[]) : [])),

  handle(identifyUser, async ({ fields, phone, address, db }) => {
    if (!Object.hasOwn(nicknames, fields.provider)) throw new Refusal(0, '请求有误', 400)
    const provider = fields.provider as LoginProvider
    const isNewLogin = fields.agreed === 'true'
    if (isNewLogin && !settings.hasDemoData) throw new Refusal(0, '暂不支持这种登录方式')
    // Each new identity can open an account, and with it have limits of its own.
    if (isNewLogin) await countAttempt(db, { name: `provider logins from ${address}`, most: 100, minutes: 60 })
    const identity = isNewLogin ? await agree(db, phone, provider) : await find(db, phone, provider)
    if (!identity) return ''
    return {
      openid: identity.openid,
      code: await giveCode(db, identity.openid),
      nickName: identity.nickname,
      avatarUrl: '',
    }
  }),
]

const whereAccount = (phone: Phone, provider: LoginProvider) =>
  and(eq(phoneIdentities.phone, phone.id()), eq(phoneIdentities.provider, provider))

const stillVouched = () => new Date(Date.now() - vouched)

async function find(db: Database, phone: Phone, provider: LoginProvider) {
  const whereAgreed = gt(phoneIdentities.agreedAt, never)
  const [found] = await db
    .select()
    .from(phoneIdentities)
    .where(and(whereAccount(phone, provider), whereAgreed))
  return found
}

/** Notes that the user agreed just now; the first time, that opens their account. */
async function agree(db: Database, phone: Phone, provider: LoginProvider) {
  const agreedAt = new Date()
  const openid = randomBytes(14).toString('hex')
  const nickname = nicknames[provider] + randomInt(1000, 10000)
  const [identity] = await db
    .insert(phoneIdentities)
    .values({ openid, provider, phone: phone.id(), nickname, agreedAt })
    .onConflictDoUpdate({ target: [phoneIdentities.phone, phoneIdentities.provider], set: { agreedAt } })
    .returning()
  return identity
}

async function giveCode(db: Database, openid: string): Promise<string> {
  await db.delete(loginCodes).where(lt(loginCodes.givenAt, stillVouched()))
  const code = makeToken()
  await db.insert(loginCodes).values({ digest: digestOf(code), openid, givenAt: new Date() })
  return code
}
