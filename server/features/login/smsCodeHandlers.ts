import { randomInt } from 'node:crypto'
import { and, eq, gt } from 'drizzle-orm'
import { sendSmsCode, type CodePurpose } from '../../../src/features/login/operations'
import { isMobileNumber } from '../../../src/features/login/phoneNumber'
import { handleInSteps } from '../../handler'
import { Outcome, Refusal } from '../../refusal'
import type { Database } from '../../database'
import { askOutside, NoReply } from '../../outsideServices'
import { shared } from '../../own'
import { settings } from '../../settings'
import { users } from '../../tables'
import { digestOf } from '../../tokens'
import { rememberPhone, requesterOf, type Client, type Requester } from './limits'
import { countAttempt, countOf, forgetAttempts, tally } from '../../rateLimit'
import { smsCodes } from './tables'

/** Six digits are quickly typed; twelve can't be guessed, however many attempts there are. */
const short = { digits: 6, minutes: 5, lifetime: '5 分钟' }
const long = { digits: 12, minutes: 60, lifetime: '1 小时' }

/** Counted for each requester, so that a single stranger can't use up a user's code by guessing. */
const mostGuesses = { requester: 5, altogether: 10 }
const guessesFrom = (requester: string, phone: string) => `guess at ${phone} from ${requester}`
/** All guesses at the codes of a number; those from its owner's phone count by themselves. */
const guessesAt = (phone: string, { requester, isOwner }: Requester) =>
  `guesses at codes of ${phone} from ${isOwner ? requester : 'strangers'}`

export const smsCodeHandlers = [
  handleInSteps(sendSmsCode, async ({ fields: { phone, numtype }, db, session, ...client }) => {
    const isForReset = numtype === 'findpwd'
    if (!isForReset && numtype !== 'reg') throw new Refusal(0, '请求有误', 400)
    if (!isMobileNumber(phone)) throw new Refusal(2, '手机号不合法')
    const asking = await requesterOf(db, client, phone)
    const { requester, isOwner } = asking
    const limits = [
      { name: `sms from ${requester}`, most: settings.textsPerAddress, minutes: 60 },
      { name: `sms to ${phone} for ${numtype} from ${requester}`, most: 5, minutes: 60 },
      ...(isOwner ? [] : [{ name: `sms to ${phone} for ${numtype}`, most: 10, minutes: 60 }]),
    ]
    let left = Infinity
    for (const limit of limits) left = Math.min(left, await countAttempt(db, limit))
    await forgetAttempts(db, guessesFrom(requester, phone))
    // The last code before the rate limit must hold until the next can be sent, so it is one that can't be guessed.
    const isGuessed = (await countOf(db, guessesAt(phone, asking))) >= mostGuesses.altogether
    const kind = isGuessed || !left ? long : short

    // The reply is always the same, so that only the text message tells whether the number has an account.
    const hasAccount = (await shared(db).$count(users, eq(users.phone, phone))) > 0
    const isUseful = hasAccount ? isForReset || session.newcomer !== null : !isForReset
    if (isUseful) await sendCode(db, phone, numtype, kind)
    else if (hasAccount) await sendSms(phone, '您的手机号已有账号，请直接登录。忘记密码时，可以在登录页找回。')
    else await sendSms(phone, '您的手机号还没有账号，请先在登录页注册。')
    return ''
  }),
]

async function sendCode(db: Database, phone: string, purpose: CodePurpose, { digits, lifetime }: typeof short) {
  const code = Array.from({ length: digits }, () => randomInt(10)).join('')
  const whereLast = and(eq(smsCodes.phone, phone), eq(smsCodes.purpose, purpose))
  const [last] = await shared(db).select().from(smsCodes).where(whereLast)
  // The message may be read before the gateway has answered, or when it never does.
  await keepCode(db, { phone, purpose, digest: digestOf(code), sentAt: new Date() })
  try {
    await sendSms(phone, `验证码 ${code}，${lifetime}内有效，请勿告诉他人。`)
  } catch (error) {
    if (last && !(error instanceof NoReply)) await keepCode(db, last)
    throw error
  }
}

const keepCode = (db: Database, code: typeof smsCodes.$inferInsert) =>
  db
    .insert(smsCodes)
    .values(code)
    .onConflictDoUpdate({ target: [smsCodes.phone, smsCodes.purpose], set: code })

/** Without a gateway, text messages go to the server's terminal. */
async function sendSms(phone: string, message: string) {
  const text = `【稷岚云】${message}`
  const fields = (key: string) => ({ key, phone, text })
  const reply = await askOutside<{ code: number; msg?: string }>('sms', { path: '', method: 'POST', fields })
  if (!reply) console.log(`短信 ${phone}：${text}`)
  else if (String(reply.code) !== '1') throw new Refusal(0, `短信没有发出：${reply.msg || '请稍后重试'}`)
}

const wrongCode = new Outcome(0, '验证码错误')

const kindOf = (code: string) => (code.length === long.digits ? long : short)

/** The code that this number got last for this purpose. */
const whereCode = (phone: string, purpose: CodePurpose, code: string) =>
  and(
    eq(smsCodes.phone, phone),
    eq(smsCodes.purpose, purpose),
    eq(smsCodes.digest, digestOf(code)),
    gt(smsCodes.sentAt, new Date(Date.now() - kindOf(code).minutes * 60_000)),
  )

/** Refuses any code but the one that this number got last for this purpose, and counts it as a guess. */
export async function judgeCode(db: Database, client: Client, phone: string, purpose: CodePurpose, code: string) {
  if (kindOf(code) === short) await countGuess(db, phone, await requesterOf(db, client, phone))
  if (!(await shared(db).$count(smsCodes, whereCode(phone, purpose, code)))) throw wrongCode
}

/** Uses up a code that was judged right. */
export async function useUpCode(db: Database, client: Client, phone: string, purpose: CodePurpose, code: string) {
  const used = await shared(db)
    .delete(smsCodes)
    .where(whereCode(phone, purpose, code))
    .returning()
  if (!used.length) throw wrongCode
  await forgetAttempts(db, guessesAt(phone, await requesterOf(db, client, phone)))
  await rememberPhone(db, client, phone)
}

/** A guess counts before it is judged. After too many, only a new code helps, which is a long one in the end. */
async function countGuess(db: Database, phone: string, asking: Requester) {
  const month = 30 * 24 * 60
  const lately = await tally(db, guessesFrom(asking.requester, phone), short.minutes)
  const isTooMany =
    lately.count > mostGuesses.requester ||
    (await tally(db, guessesAt(phone, asking), month)).count > mostGuesses.altogether
  if (isTooMany) throw new Outcome(0, '验证码已失效，请重新发送')
}
