import { randomInt } from 'node:crypto'
import { and, eq, gt, lt, sql } from 'drizzle-orm'
import { sendSmsCode, type CodePurpose } from '../../../src/features/login/operations'
import { isMobileNumber } from '../../../src/features/login/phoneNumber'
import { answer, Outcome, Refusal } from '../../answer'
import type { Database } from '../../database'
import { shared } from '../../own'
import { users } from '../../tables'
import { digestOf } from '../../tokens'
import { countAttempt, forgetAttempts, forgiveAttempt, rememberPhone, requesterOf, type Asker } from './limits'
import { smsCodes } from './tables'

const minutesAlive = 5
/** Each requester's count comes before the number's, so that a stranger can't use up somebody's code. */
const mostGuesses = { requester: 5, number: 50 }
const guessesOf = (requester: string, phone: string) => `guess at ${phone} from ${requester}`

export const smsCodeAnswers = [
  answer(sendSmsCode, async ({ fields: { phone, numtype }, db, ...asker }) => {
    const isForReset = numtype === 'findpwd'
    if (!isForReset && numtype !== 'reg') throw new Refusal(0, '请求有误', 400)
    if (!isMobileNumber(phone)) throw new Refusal(2, '手机号不合法')
    const { requester, isOwner } = await requesterOf(db, asker, phone)
    await countAttempt(db, { name: `sms from ${requester}`, most: 60, minutes: 60 })
    await countAttempt(db, { name: `sms to ${phone} from ${requester}`, most: 5, minutes: 60 })
    if (!isOwner) await countAttempt(db, { name: `sms to ${phone}`, most: 15, minutes: 60 })
    await forgetAttempts(db, guessesOf(requester, phone))

    // Only whoever holds the phone learns whether it has an account: the reply is always the same.
    const hasAccount = (await shared(db).$count(users, eq(users.phone, phone))) > 0
    if (hasAccount === isForReset) await sendCode(db, phone, numtype)
    else if (hasAccount) sendSms(phone, '您的手机号已有账号，请直接登录。忘记密码时，可以在登录页找回。')
    else sendSms(phone, '您的手机号还没有账号，请先在登录页注册。')
    return ''
  }),
]

async function sendCode(db: Database, phone: string, purpose: CodePurpose) {
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  const sent = { digest: digestOf(code), sentAt: new Date(), guesses: 0 }
  await db
    .insert(smsCodes)
    .values({ phone, purpose, ...sent })
    .onConflictDoUpdate({ target: [smsCodes.phone, smsCodes.purpose], set: sent })
  sendSms(phone, `验证码 ${code}，${minutesAlive} 分钟内有效，请勿告诉他人。`)
}

/** No gateway can be reached from here: whoever runs the servers reads the text messages in their terminal. */
const sendSms = (phone: string, text: string) => console.log(`短信 ${phone}：【稷岚云】${text}`)

/** Refuses any code but the one that this number got for this purpose a few minutes ago, and that one the next time. */
export async function redeemCode(db: Database, asker: Asker, phone: string, purpose: CodePurpose, code: string) {
  const { requester, isOwner } = await requesterOf(db, asker, phone)
  const limit = { name: `code from ${requester}`, most: 100, minutes: 15 }
  await countAttempt(db, limit)
  await countAttempt(db, { name: guessesOf(requester, phone), most: mostGuesses.requester, minutes: minutesAlive })
  const whereTheirs = and(eq(smsCodes.phone, phone), eq(smsCodes.purpose, purpose))
  const whereAlive = gt(smsCodes.sentAt, new Date(Date.now() - minutesAlive * 60_000))
  // A guess counts before it is judged, so that many at once don't slip through.
  const [sent] = await shared(db)
    .update(smsCodes)
    .set({ guesses: sql`${smsCodes.guesses} + 1` })
    .where(and(whereTheirs, whereAlive, isOwner ? undefined : lt(smsCodes.guesses, mostGuesses.number)))
    .returning()
  const isRight = sent?.digest === digestOf(code)
  const used = isRight
    ? await shared(db)
        .delete(smsCodes)
        .where(and(whereTheirs, eq(smsCodes.digest, sent.digest)))
        .returning()
    : []
  if (!used.length) throw new Outcome(0, '验证码错误')
  await forgiveAttempt(db, limit)
  await rememberPhone(db, asker, phone)
}
