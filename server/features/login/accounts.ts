/*
 * Answers signing in, registering, resetting a password and signing out, with passwords stored
 * only as hashes. Registration and reset first redeem a code from a text message, then write the
 * account, and start a session last.
 */
import { eq } from 'drizzle-orm'
import {
  endSession,
  listUserEnterprises,
  loginByPassword,
  registerAccount,
  registerMallAccount,
  resetPassword,
} from '../../../src/features/login/operations'
import { answer, Refusal } from '../../answer'
import { hashPassword, isPassword } from '../../passwords'
import { endSessionsOf } from '../../session'
import { users } from '../../tables'
import { enterprises } from '../profile/tables'
import { countAttempt, forgiveAttempt } from './limits'
import { redeemCode } from './smsCodes'
import { invitations } from './tables'

export const accountAnswers = [
  answer(loginByPassword, async ({ fields, db, address, session }) => {
    // One count for the address, whatever the number, and one for the number, whatever the
    // address.
    const fromHere = `password from ${address}`
    const forThem = `password of ${fields.phone}`
    // Whole villages share an address.
    await countAttempt(db, fromHere, { most: 100, minutes: 15 })
    // Both are counted before the password is looked at, so guesses sent at once count too.
    await countAttempt(db, forThem, { most: 10, minutes: 15 })

    const [user] = await db.select().from(users).where(eq(users.phone, fields.phone))
    const isRight = await isPassword(fields.password, user?.password)
    // An unknown number and a wrong password get the same refusal, so the answer doesn't tell
    // which it was.
    if (!user || !isRight) throw new Refusal(2, '手机号或密码错误')
    await forgiveAttempt(db, fromHere)
    await forgiveAttempt(db, forThem)
    await session.signIn(user.id)
    return { uid: String(user.id) }
  }),

  answer(registerAccount, async ({ fields, db, session }) => {
    const { phone, name, company, tcode, activeId } = fields
    if (!name || !company) throw new Refusal(2, '请填写昵称和公司名称')
    // Comes before the code is redeemed, so a password that is too short doesn't cost the user the
    // code.
    demandLongEnough(fields.password)
    await redeemCode(db, phone, 'reg', fields.num)
    const password = await hashPassword(fields.password)

    // User, enterprise and invitation are written together or not at all. The password is hashed
    // beforehand, so the transaction needn't wait for that.
    const userId = await db.transaction(async (transaction) => {
      const [user] = await transaction
        .insert(users)
        .values({ phone, password, name, createdAt: new Date() })
        .onConflictDoNothing()
        .returning()
      // On a conflict nothing is inserted and no row comes back. Throwing here rolls the
      // transaction back.
      if (!user) throw new Refusal(2, '该手机号已注册，请直接登录')
      await transaction.insert(enterprises).values({ ownerId: user.id, name: company })
      if (tcode) await transaction.insert(invitations).values({ userId: user.id, code: tcode, activity: activeId })
      return user.id
    })
    await session.signIn(userId)
    return { uid: String(userId) }
  }),

  answer(resetPassword, async ({ fields, db, session }) => {
    demandLongEnough(fields.newpwd)
    await redeemCode(db, fields.phone, 'findpwd', fields.num)
    const password = await hashPassword(fields.newpwd)
    const [user] = await db.update(users).set({ password }).where(eq(users.phone, fields.phone)).returning()
    if (!user) throw new Refusal(2, '该手机号还没有注册')
    // Whoever knew the old password may still be signed in somewhere.
    await endSessionsOf(db, user.id)
    // Must follow the ending of the other sessions, or the new one would end with them.
    await session.signIn(user.id)
    return { uid: String(user.id) }
  }),

  answer(listUserEnterprises, async ({ user, db }) => {
    // Filters by the signed-in user, not by an id from the fields.
    const own = await db.select().from(enterprises).where(eq(enterprises.ownerId, user)).orderBy(enterprises.id)
    return { qiye: own.map(({ id }) => ({ conpanyid: id })) }
  }),

  /** The shop account needs nothing but the user's own, so the digest of the password is kept nowhere. */
  answer(registerMallAccount, () => 1),

  answer(endSession, async ({ session }) => {
    await session.signOut()
    return ''
  }),
]

function demandLongEnough(password: string) {
  if (password.length < 6) throw new Refusal(2, '密码不能低于6位')
}
