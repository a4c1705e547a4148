/*
 * Takes beans for a paid view and answers with what is left. The tag picks a fixed charge,
 * payments that have arrived are settled first so that their beans can be spent, and then the
 * movement is booked. Its ref decides whether a repeated request costs again.
 */
import { randomUUID } from 'node:crypto'
import { eq } from 'drizzle-orm'
import { grantBeans } from '../../../src/features/wallet/operations'
import { chargeBeans, type BusinessTag } from '../../../src/shell/operations'
import { answer, Refusal } from '../../answer'
import type { Database } from '../../database'
import { own } from '../../own'
import { posts } from '../experts/tables'
import { move, type Movement } from './ledger'
import { settlePayments } from './settle'
import { readWallet } from './wallet'

/** What each paid view costs. */
const charges: Record<BusinessTag, Omit<Movement, 'ref'>> = {
  channel_look_bean_add: { kind: 'dealer', text: '查看渠道商', beans: -2 },
  experts_question_add: { kind: 'question', text: '专家提问', beans: -5 },
  market_quotation_home_del: { kind: 'price', text: '查看行情', beans: -1 },
}

export const beanAnswers = [
  answer(chargeBeans, async ({ fields, user, db }) => {
    // hasOwn also turns away names that every object inherits, such as toString, which a plain
    // lookup would find.
    if (!Object.hasOwn(charges, fields.businessTag)) throw new Refusal(0, '请求有误', 400)
    const charge = charges[fields.businessTag as BusinessTag]
    await settlePayments(db, user)
    // Other views get a random ref and cost each time.
    const ref = charge.kind === 'question' ? await nextQuestion(db, user) : randomUUID()
    await move(db, user, { ...charge, ref })
    return { beansNum: (await readWallet(db, user)).beans }
  }),

  answer(grantBeans, () => ''),
]

/** A question that got lost after its beans were taken leaves them good for the next one. */
const nextQuestion = async (db: Database, user: number) => String(await own(db, user, posts).count(eq(posts.kind, 2)))
