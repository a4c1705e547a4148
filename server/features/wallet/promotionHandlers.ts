/*
 * Serves the invitation pages with activities that are fixed in code and run in yearly rounds
 * worked out from the clock. The same map gives the ids to the app and checks the one it sends
 * back with a share. Earnings and friends are read for the asking user, page by page, and only a
 * share moves a balance.
 */
import { desc } from 'drizzle-orm'
import {
  getEarningsOverview,
  getPromotionActivities,
  listEarningRecords,
  listInvitedUsers,
  listPendingRewards,
  rewardActivityShare,
} from '../../../src/features/wallet/promotion/operations'
import { dateText, dateTimeText, shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { whereEarned, readEarnings } from './earnings'
import { friendReward, friendsOf } from './invitations'
import { move } from './ledger'
import { movements } from './tables'

const pageSize = 20

/** What invitations are rewarded for, with the ids by which the app names it. */
const activities = new Map([
  ['user_join', 101],
  ['user_join_reg', 102],
  ['user_join_consume', 103],
])

/** The rewards have no end: every July the activity begins anew. */
function presentRound() {
  // Going back six months first makes the year turn in July. In March that lands in September of
  // last year, so the round began last July 1; in August it lands in February, which gives July 1
  // of this year.
  const firstDay = shanghai().subtract(6, 'month').startOf('year').add(6, 'month')
  // June 30 of the next year, so one round ends the day before the next begins.
  const lastDay = firstDay.add(1, 'year').subtract(1, 'day')
  return { activitystarttime: dateText(firstDay), activityendtime: dateText(lastDay) }
}

export const promotionHandlers = [
  handle(getPromotionActivities, ({ fields }) => {
    // Keys that aren't in the map are dropped, and all ids get the same round.
    const asked = fields.activeKey.split(',').flatMap((key) => activities.get(key) ?? [])
    return { activeInfo: asked.map((id) => ({ id, ...presentRound() })) }
  }),

  handle(rewardActivityShare, async ({ fields, user, db }) => {
    // Only the id 101 is rewarded here; 102 and 103 are refused like an unknown one. No day is
    // checked, since some round is always running.
    if (wholeNumber(fields.activeId) !== activities.get('user_join')) throw new Refusal(0, '活动已结束')
    // The day as `ref` limits this to 10 beans a day; a repeated share moves nothing and is still
    // answered without an error.
    await move(db, user, { kind: 'share', ref: dateText(), text: '分享邀请', beans: 10 })
    return ''
  }),

  handle(getEarningsOverview, async ({ user, db }) => {
    const { all, yesterday, pending, withdrawable } = await readEarnings(db, user)
    return {
      allEarning: all,
      todayEarning: yesterday,
      earningOverview: { lanmoney_not_active_value: pending, lanmoney_active_value: withdrawable },
    }
  }),

  handle(listEarningRecords, async ({ fields, user, db }) => {
    // Newest first, with the id deciding between equal times, so that a row keeps its place from
    // one page to the next.
    const earned = await own(db, user, movements)
      .list(whereEarned)
      .orderBy(desc(movements.createdAt), desc(movements.id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    return {
      recordsConsume: earned.map(({ text, createdAt, coins }) => ({
        produce_info: text,
        produce_time: dateTimeText(createdAt),
        produce_value: coins,
      })),
    }
  }),

  handle(listPendingRewards, async ({ fields, user, db }) => {
    const friends = await friendsOf(db, user, { isPending: true })
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    // `sendDate` is when the friend registered, as the reward is still pending.
    return {
      activityInactive: friends.map(({ name, registeredAt }) => ({
        prizetype: 2,
        prizenum: friendReward,
        sendDate: dateTimeText(registeredAt),
        user_name: name,
      })),
    }
  }),

  handle(listInvitedUsers, async ({ fields, user, db }) => {
    const friends = await friendsOf(db, user)
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    return {
      invitedUsers: friends.map(({ name, registeredAt }) => ({
        user_name: name,
        sendDate: dateTimeText(registeredAt),
      })),
    }
  }),
]
