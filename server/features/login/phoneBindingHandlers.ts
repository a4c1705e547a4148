import { eq, isNull } from 'drizzle-orm'
import { bindPhone, checkPhoneForBinding } from '../../../src/features/login/operations'
import { handle } from '../../handler'
import { logInFirst, Outcome, Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import type { Session } from '../../session'
import { users } from '../../tables'
import { countAttempt } from '../../rateLimit'
import { judgeCode, useUpCode } from './smsCodeHandlers'

/** Two accounts are never made one: a user who has things in this one signs in to the other by its number. */
const taken = new Outcome(2, '该手机号已有账号，请用手机号登录')

export const phoneBindingHandlers = [
  handle(checkPhoneForBinding, async ({ fields, db, address, session }) => {
    whoBinds(session)
    await countAttempt(db, { name: `phone check from ${address}`, most: 60, minutes: 60 })
    if (session.newcomer === null && (await accountWith(db, fields.phone))) throw taken
    return ''
  }),

  handle(bindPhone, async ({ fields, db, session, ...client }) => {
    const account = whoBinds(session)
    if (fields.uid !== String(account)) throw logInFirst
    await judgeCode(db, client, fields.phone, 'reg', fields.num)
    await useUpCode(db, client, fields.phone, 'reg', fields.num)
    const earlier = await accountWith(db, fields.phone)
    if (earlier) {
      // The code proves that the number is theirs, and with it the account that they had on another phone.
      if (session.newcomer === null) throw taken
      await session.signIn(earlier.id)
      return String(earlier.id)
    }
    const [bound] = await own(db, account, users).update(isNull(users.phone), { phone: fields.phone })
    if (!bound) throw new Refusal(2, '该账号已绑定手机号')
    await session.signIn(account)
    return String(account)
  }),
]

function whoBinds({ newcomer, user }: Session): number {
  const account = newcomer ?? user
  if (account === null) throw new Refusal(0, '登录已过期，请重新登录', 401)
  return account
}

async function accountWith(db: Database, phone: string) {
  const [found] = await shared(db).select({ id: users.id }).from(users).where(eq(users.phone, phone))
  return found
}
