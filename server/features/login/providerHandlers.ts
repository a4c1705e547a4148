/*
 * Signs users in through a third-party provider, with two ways of proving who they are. The first
 * pair of handlers takes an openid from the request and has vouchedProvider check it; the Weixin
 * pair redeems a login code for the openid instead. Either way the openid then finds or opens a
 * row in users, and the session is signed in to that account.
 */
import { eq } from 'drizzle-orm'
import {
  findThirdPartyUser,
  loginWithWeixinCode,
  loginWithWeixinProfile,
  providerTypes,
  registerThirdPartyUser,
} from '../../../src/features/login/operations'
import type { LoginProvider } from '../../../src/runtime/phone/operations'
import { handle, type OperationRequest } from '../../handler'
import { limited } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { shared } from '../../own'
import { isVouchedFor, redeemLoginCode } from '../../phone/loginProviders'
import type { Session } from '../../session'
import { users } from '../../tables'

export const providerHandlers = [
  handle(findThirdPartyUser, async (question) => {
    const { db, fields, session } = question
    // Vouching comes before the lookup, so a request with an unproven openid gets code 2 and never
    // learns whether an account exists.
    const account = await findAccount(db, await vouchedProvider(question), fields.openid)
    if (!account) throw new Refusal(110, '该账号还没有注册')
    await letIn(session, account)
    return { id: String(account.id), mobilephone: account.phone }
  }),

  handle(registerThirdPartyUser, async (question) => {
    const { db, fields, session } = question
    const account = await openAccount(db, await vouchedProvider(question), fields.openid, fields.username)
    await letIn(session, account)
    return String(account.id)
  }),

  handle(loginWithWeixinProfile, async ({ fields, session, ...client }) => {
    const openid = await redeemLoginCode(client, 'weixin', fields.code)
    if (!openid) throw new Refusal(10601, '请重新登录')
    const account = await openAccount(client.db, 'weixin', openid, fields.nickName)
    // This way in leads to no page that binds a phone, so the account must do without.
    await session.signIn(account.id)
    return String(account.id)
  }),

  handle(loginWithWeixinCode, async ({ fields, session, ...client }) => {
    const openid = await redeemLoginCode(client, 'weixin', fields.code)
    // Without an openid the lookup is skipped, and the empty result is refused below just like a
    // mismatched uid.
    const account = openid && (await findAccount(client.db, 'weixin', openid))
    // The phone's user may have signed in with another account since then.
    if (!account || String(account.id) !== fields.uid) throw new Refusal(10601, '请重新登录')
    await session.signIn(account.id)
    return String(account.id)
  }),
]

/** An openid is no secret: it counts only right after its owner has logged in at the provider on this phone. */
async function vouchedProvider({
  fields,
  phone,
  db,
}: Pick<OperationRequest<{ openid: string; type: number }, false>, 'fields' | 'phone' | 'db'>) {
  // The type is compared as text; one that matches no provider leaves undefined and ends in the
  // same refusal as a failed vouching.
  const provider = (Object.keys(providerTypes) as LoginProvider[]).find(
    (name) => String(providerTypes[name]) === fields.type,
  )
  if (provider && (await isVouchedFor({ phone, db }, provider, fields.openid))) return provider
  throw new Refusal(2, '请重新登录')
}

type Account = typeof users.$inferSelect

/**
 * An account without a phone gets only a newcomer's session, until bindPhone signs it in.
 */
const letIn = (session: Session, { id, phone }: Account) => (phone ? session.signIn(id) : session.signInNewcomer(id))

async function findAccount(db: Database, provider: LoginProvider, openid: string): Promise<Account | undefined> {
  const [found] = await shared(db).select().from(users).where(eq(users[provider], openid))
  return found
}

/** The account of this identity, opened now if there was none. */
async function openAccount(db: Database, provider: LoginProvider, openid: string, name: string): Promise<Account> {
  // A conflicting insert changes nothing and returns no row, so an existing account keeps its name
  // and date, and the lookup below supplies it.
  const [opened] = await db
    .insert(users)
    .values({ [provider]: openid, name: limited(name, 32) || '稷岚用户', createdAt: new Date() })
    .onConflictDoNothing()
    .returning()
  return opened ?? (await findAccount(db, provider, openid))!
}
