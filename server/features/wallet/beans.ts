import { gte, sql } from 'drizzle-orm'
import { grantBeans } from '../../../src/features/wallet/operations'
import { chargeBeans, type BusinessTag } from '../../../src/shell/operations'
import { answer, Refusal } from '../../answer'
import { own } from '../../own'
import { claimRewards } from '../fieldwork/rewards'
import { beanAccounts } from './tables'

/** What each paid view costs, in beans. */
const prices: Record<BusinessTag, number> = {
  channel_look_bean_add: 2,
  experts_question_add: 5,
  market_quotation_home_del: 1,
}

/** What a finished farm task earns. */
const taskReward = 2

export const beanAnswers = [
  answer(chargeBeans, async ({ fields, user, db }) => {
    if (!Object.hasOwn(prices, fields.businessTag)) throw new Refusal(0, '请求有误', 400)
    const price = prices[fields.businessTag as BusinessTag]
    const { beans } = beanAccounts
    const [account] = await own(db, user, beanAccounts).update(gte(beans, price), { beans: sql`${beans} - ${price}` })
    if (!account) throw new Refusal(701, '农豆不足，请先购买农豆')
    return { beansNum: account.beans }
  }),

  answer(grantBeans, async ({ fields, user, db }) => {
    if (fields.businessTag !== 'task_get_nong_bean') throw new Refusal(0, '请求有误', 400)
    await db.transaction(async (transaction) => {
      const beans = taskReward * (await claimRewards(transaction, user))
      await transaction
        .insert(beanAccounts)
        .values({ userId: user, beans })
        .onConflictDoUpdate({ target: beanAccounts.userId, set: { beans: sql`${beanAccounts.beans} + ${beans}` } })
    })
    return ''
  }),
]
