import { eq, isNull } from 'drizzle-orm'
import { bindPhone, checkPhoneForBinding } from '../../../src/features/login/operations'
import { handle } from '../../handler'
import { logInFirst, Outcome, Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import type { Session } from '../../session'
import { users } from '../../tables'
import { countAttempt } from '../../rateLimit'
import { redeemCode } from './smsCodeHandlers'

export const phoneBindingHandlers = [
  handle(checkPhoneForBinding, async ({ fields, db, address, session }) => {
    whoBinds(session)
    await countAttempt(db, { name: `phone check from ${address}`, most: 60, minutes: 60 })
    await demandFree(db, fields.phone)
    return ''
  }),

  handle(bindPhone, async ({ fields, db, session, ...client }) => {
    const account = whoBinds(session)
    if (fields.uid !== String(account)) throw logInFirst
    await redeemCode(db, client, fields.phone, 'reg', fields.num)
    await demandFree(db, fields.phone)
    const [bound] = await own(db, account, users).update(isNull(users.phone), { phone: fields.phone })
    if (!bound) throw new Refusal(2, '该账号已绑定手机号')
    await session.signIn(account)
    return ''
  }),
]

function whoBinds({ newcomer, user }: Session): number {
  const account = newcomer ?? user
  if (account === null) throw new Refusal(0, '登录已过期，请重新登录', 401)
  return account
}

/** Two accounts are never made one: whoever has an account with this number already signs in there. */
async function demandFree(db: Database, phone: string) {
  const isTaken = (await shared(db).$count(users, eq(users.phone, phone))) > 0
  if (isTaken) throw new Outcome(2, '该手机号已有账号，请用手机号登录')
}
