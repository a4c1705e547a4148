/*
 * Charges a user for a paid view and answers with the beans left. The kind and text of the
 * movement come from charges, the amount from the shared beanPrices, so both need an entry for
 * each tag. Settling comes before the charge, which can then draw on beans just paid for.
 */
import { randomUUID } from 'node:crypto'
import { eq } from 'drizzle-orm'
import { grantBeans } from '../../../src/features/wallet/operations'
import { beanPrices, chargeBeans, type BusinessTag } from '../../../src/shell/operations'
import { handle } from '../../handler'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { posts } from '../experts/tables'
import { move, type Movement } from './ledger'
import { settlePayments } from './settle'
import { readWallet } from './wallet'

/** How each paid view stands in its user's records. */
const charges: Record<BusinessTag, Pick<Movement, 'kind' | 'text'>> = {
  channel_look_bean_add: { kind: 'dealer', text: '查看渠道商' },
  experts_question_add: { kind: 'question', text: '专家提问' },
  market_quotation_home_del: { kind: 'price', text: '查看行情' },
}

export const beanHandlers = [
  handle(chargeBeans, async ({ fields, user, db }) => {
    if (!Object.hasOwn(charges, fields.businessTag)) throw new Refusal(0, '请求有误', 400)
    const tag = fields.businessTag as BusinessTag
    const charge = charges[tag]
    await settlePayments(db, user)
    // The count of stored questions stays the same until one is stored, so a second charge before
    // that has the same ref and takes nothing.
    const ref = charge.kind === 'question' ? await nextQuestion(db, user) : randomUUID()
    // Prices are positive, and a movement that takes beans is negative.
    await move(db, user, { ...charge, ref, beans: -beanPrices[tag] })
    return { beansNum: (await readWallet(db, user)).beans }
  }),

  handle(grantBeans, () => ''),
]

/** A question that got lost after its beans were taken leaves them good for the next one. */
const nextQuestion = async (db: Database, user: number) => String(await own(db, user, posts).count(eq(posts.kind, 2)))
