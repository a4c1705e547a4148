import { and, eq, gte, isNotNull } from 'drizzle-orm'
import type { Database } from '../../database'
import { own } from '../../own'
import { holdBalance, move } from '../wallet/ledger'
import { movements } from '../wallet/tables'
import { today } from '../plantings/due'
import { farmTasks } from './tables'

/** What a finished task earns, and for how many a day. */
const reward = { kind: 'task', text: '完成农事任务', beans: 2, points: 1 } as const
const rewardedTasksADay = 5

/** Rewards a user for every finished task for which that hasn't happened yet, in its caller's transaction. */
export async function rewardFarmWork(transaction: Database, user: number) {
  await holdBalance(transaction, user)
  const whereDue = and(isNotNull(farmTasks.signedOffAt), eq(farmTasks.isRewarded, false))!
  const finished = await own(transaction, user, farmTasks).update(whereDue, { isRewarded: true })
  const left = Math.max(0, rewardedTasksADay - (await countRewardsToday(transaction, user)))
  for (const { id } of finished.slice(0, left)) await move(transaction, user, { ...reward, ref: String(id) })
}

const countRewardsToday = (db: Database, user: number) =>
  own(db, user, movements).count(and(eq(movements.kind, reward.kind), gte(movements.createdAt, today().toDate())))
