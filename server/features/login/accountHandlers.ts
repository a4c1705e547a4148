import { and, eq } from 'drizzle-orm'
import {
  endSession,
  listUserEnterprises,
  loginByPassword,
  registerAccount,
  registerMallAccount,
  resetPassword,
  type CodePurpose,
} from '../../../src/features/login/operations'
import { isMobileNumber } from '../../../src/features/login/phoneNumber'
import { handle, handleInSteps, handlePrepared } from '../../handler'
import { limited } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { forgetLogins } from '../../phone/loginProviders'
import { hashPassword, isPassword } from '../../passwords'
import { endSessionsOf } from '../../session'
import { users } from '../../tables'
import { enterprises } from '../profile/tables'
import { isCommonPassword } from './commonPasswords'
import { forgetPhones, rememberPhone, requesterOf, type Client } from './limits'
import { countAttempt, forgetAttempts, forgiveAttempt, type Limit } from '../../rateLimit'
import { userOfCode } from './promotionCodes'
import { judgeCode, useUpCode } from './smsCodeHandlers'
import { sendMessage } from '../messages/sendMessage'
import { invitations } from './tables'

export const accountHandlers = [
  handleInSteps(loginByPassword, async ({ fields: { phone, password }, db, session, ...client }) => {
    const wrong = new Refusal(2, '手机号或密码错误')
    if (!isMobileNumber(phone)) throw wrong
    const limits = await guessLimits(db, client, phone)
    for (const limit of limits) await countAttempt(db, limit)

    const [user] = await shared(db).select().from(users).where(eq(users.phone, phone))
    const isRight = await isPassword(password, user?.password)
    if (!user || !isRight) throw wrong
    await session.signIn(user.id)

    // A reset of the password meanwhile ended its sessions, perhaps just before this one began.
    const whereUnchanged = and(eq(users.id, user.id), eq(users.password, user.password!))
    if (!(await shared(db).$count(users, whereUnchanged))) {
      await session.signOut()
      throw wrong
    }
    for (const limit of limits) await forgiveAttempt(db, limit)
    await rememberPhone(db, client, phone)
    return { uid: String(user.id) }
  }),

  handlePrepared(
    registerAccount,
    ({ fields, ...client }) => hashNewPassword(client, fields, 'reg', fields.password),
    async ({ fields, db, session, ...client }, password) => {
      const { phone, tcode, activeId } = fields
      const [name, company] = [limited(fields.name, 11), limited(fields.company, 30)]
      if (!name || !company) throw new Refusal(2, '请填写昵称和公司名称')
      await useUpCode(db, client, phone, 'reg', fields.num)

      // Before there is a new user, whose own code could be guessed.
      const inviterId = await userOfCode(db, tcode)
      const [user] = await db
        .insert(users)
        .values({ phone, password, name, createdAt: new Date() })
        .onConflictDoNothing()
        .returning()
      if (!user) throw new Refusal(2, '该手机号已注册，请直接登录')
      await db.insert(enterprises).values({ ownerId: user.id, name: company })
      if (inviterId) {
        await db.insert(invitations).values({ userId: user.id, inviterId, activity: activeId })
        const message = { title: '好友已注册', content: `您邀请的${name}已经注册。好友首次付款后，您会得到岚币。` }
        await sendMessage(db, inviterId, { kind: 'tag_extension_info', ...message })
      }
      // An invitation is often followed on a friend's phone, which stays the friend's.
      if (!activeId) await session.signIn(user.id)
      return { uid: String(user.id) }
    },
  ),

  handlePrepared(
    resetPassword,
    ({ fields, ...client }) => hashNewPassword(client, fields, 'findpwd', fields.newpwd),
    async ({ fields, db, session, ...client }, password) => {
      await useUpCode(db, client, fields.phone, 'findpwd', fields.num)
      const [user] = await shared(db).update(users).set({ password }).where(eq(users.phone, fields.phone)).returning()
      if (!user) throw new Refusal(2, '该手机号还没有注册')
      // Another person may be signed in with the old password.
      await endSessionsOf(db, user.id)
      // The guesses were at a password that is no more.
      await forgetAttempts(db, `password of ${fields.phone}`)
      // A thief who knew it may have signed in on a phone of theirs, which would be trusted as the owner's.
      await forgetPhones(db, fields.phone)
      await rememberPhone(db, client, fields.phone)
      await forgetLogins(db, [user.weixin, user.qq, user.sinaweibo])
      await session.signIn(user.id)
      return { uid: String(user.id) }
    },
  ),

  handle(listUserEnterprises, async ({ user, db }) => {
    const farms = await own(db, user, enterprises).list().orderBy(enterprises.id)
    return { qiye: farms.map(({ id }) => ({ conpanyid: id })) }
  }),

  /** The shop account needs nothing but the user's own, so the digest of the password is kept nowhere. */
  handle(registerMallAccount, () => 1),

  handle(endSession, async ({ session }) => {
    await session.signOut()
    return ''
  }),
]

/** Resetting by text message still works after too many guesses. */
const refusal = '密码试得太多，请用短信验证码重设密码'

/** Rate limits against guessed passwords. Guesses from one address don't lock out users at other addresses. */
async function guessLimits(db: Database, client: Client, phone: string): Promise<Limit[]> {
  const { requester, isOwner } = await requesterOf(db, client, phone)
  return [
    // Whole villages share an address.
    { name: `password from ${requester}`, most: 100, minutes: 15, refusal },
    { name: `password of ${phone} from ${requester}`, most: 10, minutes: 15, refusal },
    // For attackers with many addresses: a year of guesses covers only the commonest passwords.
    ...(isOwner ? [] : [{ name: `password of ${phone}`, most: 50, minutes: 30 * 24 * 60, refusal }]),
  ]
}

/** Hashes the new password of a user who has the right code: hashing keeps a processor busy, and guesses don't. */
const hashNewPassword = async (
  { db, ...client }: Client & { db: Database },
  asked: { phone: string; num: string },
  purpose: CodePurpose,
  password: string,
) => {
  demandGoodPassword(password, asked.phone)
  await judgeCode(db, client, asked.phone, purpose, asked.num)
  return hashPassword(password)
}

function demandGoodPassword(password: string, phone: string) {
  if (password.length < 6) throw new Refusal(2, '密码不能低于6位')
  if (isCommonPassword(password, phone)) throw new Refusal(2, '这个密码太常见，容易被猜到，请换一个')
}
