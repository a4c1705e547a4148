/*
 * Moves beans in both directions: a paid view takes some, and finished farm tasks earn some up to
 * a daily limit. Each change is a movement booked in a transaction. For rewards the balance is
 * held before anything is claimed or counted, so that two requests of one user can't both use up
 * the same remaining places.
 */
import { randomUUID } from 'node:crypto'
import { and, eq, gte } from 'drizzle-orm'
import { grantBeans } from '../../../src/features/wallet/operations'
import { shanghai } from '../../../src/shell/dates'
import { chargeBeans, type BusinessTag } from '../../../src/shell/operations'
import { answer, Refusal } from '../../answer'
import type { Database } from '../../database'
import { own } from '../../own'
import { claimRewards } from '../fieldwork/rewards'
import { holdBalance, move, type Movement } from './ledger'
import { settlePayments } from './settle'
import { movements } from './tables'
import { readWallet } from './wallet'

/** What each paid view costs. */
const charges: Record<BusinessTag, Omit<Movement, 'ref'>> = {
  channel_look_bean_add: { kind: 'dealer', text: '查看渠道商', beans: -2 },
  experts_question_add: { kind: 'question', text: '专家提问', beans: -5 },
  market_quotation_home_del: { kind: 'price', text: '查看行情', beans: -1 },
}

/** What a finished farm task earns, and for how many a day. */
const taskReward = { kind: 'task', text: '完成农事任务', beans: 2, points: 1 } as const
/**
 * Counted from movements of the current day in Shanghai, not over the last 24 hours.
 */
const rewardedTasksADay = 5

export const beanAnswers = [
  answer(chargeBeans, async ({ fields, user, db }) => {
    if (!Object.hasOwn(charges, fields.businessTag)) throw new Refusal(0, '请求有误', 400)
    const charge = charges[fields.businessTag as BusinessTag]
    await settlePayments(db, user)
    // Each request gets a new ref, so asking twice costs twice.
    await db.transaction((transaction) => move(transaction, user, { ...charge, ref: randomUUID() }))
    return { beansNum: (await readWallet(db, user)).beans }
  }),

  answer(grantBeans, async ({ fields, user, db }) => {
    // The sign-in has credited its own beans.
    if (fields.businessTag === 'sign_get_nong_bean') return ''
    if (fields.businessTag !== 'task_get_nong_bean') throw new Refusal(0, '请求有误', 400)
    // Claiming and booking succeed or fail together. With 3 rewards booked today and 4 tasks
    // claimed, 2 are left and only the first 2 tasks earn. Math.max matters once the limit is
    // passed: slice(0, -1) would still reward all but the last task.
    await db.transaction(async (transaction) => {
      await holdBalance(transaction, user)
      const tasks = await claimRewards(transaction, user)
      const left = rewardedTasksADay - (await countRewardsToday(transaction, user))
      for (const task of tasks.slice(0, Math.max(left, 0))) {
        await move(transaction, user, { ...taskReward, ref: String(task) })
      }
    })
    return ''
  }),
]

const countRewardsToday = (db: Database, user: number) =>
  own(db, user, movements).count(
    and(eq(movements.kind, taskReward.kind), gte(movements.createdAt, shanghai().startOf('day').toDate())),
  )
