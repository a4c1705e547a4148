/*
 * Answers the invitation pages: which activities there are, the daily reward for sharing, the
 * earnings and the invited friends. Activities come from a table shared by all users, while
 * earnings and friends are read for the asking user. Only sharing moves a balance, and it does so
 * through `move`, whose record keeps it from paying twice.
 */
import { asc, desc } from 'drizzle-orm'
import {
  getEarningsOverview,
  getPromotionActivities,
  listEarningRecords,
  listInvitedUsers,
  listPendingRewards,
  rewardActivityShare,
} from '../../../src/features/wallet/promotion/operations'
import { dateText, dateTimeText } from '../../../src/shell/dates'
import { answer, Refusal, wholeNumber } from '../../answer'
import { own, shared } from '../../own'
import { isEarned, readEarnings } from './earnings'
import { friendReward, friendsOf } from './invitations'
import { move } from './ledger'
import { movements, promotionActivities } from './tables'

const pageSize = 20

export const promotionAnswers = [
  answer(getPromotionActivities, async ({ fields, db }) => {
    const all = await shared(db).select().from(promotionActivities).orderBy(asc(promotionActivities.id))
    // Rows are in ascending id order, so `findLast` takes the newest id of a kind. An unknown key
    // gives an empty list, which `flatMap` drops; the others keep the order in which they were
    // asked for.
    const asked = fields.activeKey.split(',').flatMap((key) => all.findLast(({ kind }) => kind === key) ?? [])
    return {
      activeInfo: asked.map(({ id, firstDay, lastDay }) => ({
        id,
        activitystarttime: firstDay,
        activityendtime: lastDay,
      })),
    }
  }),

  answer(rewardActivityShare, async ({ fields, user, db }) => {
    const id = wholeNumber(fields.activeId)
    const activities = await shared(db).select().from(promotionActivities)
    const today = dateText()
    // Both end days count: an activity whose first and last day are today is still running.
    const isRunning = activities.some(
      (one) => one.id === id && one.kind === 'user_join' && one.firstDay <= today && today <= one.lastDay,
    )
    if (!isRunning) throw new Refusal(0, '活动已结束')
    // With the day as `ref`, a user gets the 10 beans once a day. On a second share `move` returns
    // false, and the answer is the same empty text.
    await move(db, user, { kind: 'share', ref: today, text: '分享邀请', beans: 10 })
    return ''
  }),

  answer(getEarningsOverview, async ({ user, db }) => {
    const { all, yesterday, pending, withdrawable } = await readEarnings(db, user)
    return {
      allEarning: all,
      todayEarning: yesterday,
      earningOverview: { lanmoney_not_active_value: pending, lanmoney_active_value: withdrawable },
    }
  }),

  answer(listEarningRecords, async ({ fields, user, db }) => {
    // The id settles the order of movements made at the same moment, so that rows don't shift
    // between pages. Pages count from 0: index 2 skips 40 rows.
    const earned = await own(db, user, movements)
      .list(isEarned, pageSize)
      .orderBy(desc(movements.createdAt), desc(movements.id))
      .offset(pageSize * wholeNumber(fields.pageIndex))
    return {
      recordsConsume: earned.map(({ text, createdAt, coins }) => ({
        produce_info: text,
        produce_time: dateTimeText(createdAt),
        produce_value: coins,
      })),
    }
  }),

  answer(listPendingRewards, async ({ fields, user, db }) => {
    const friends = await friendsOf(db, user, { isPending: true, most: pageSize }).offset(
      pageSize * wholeNumber(fields.pageIndex),
    )
    // Each pending friend stands for one reward of the same size, dated by when the friend
    // registered.
    return {
      activityInactive: friends.map(({ registeredAt }) => ({
        prizetype: 2,
        prizenum: friendReward,
        sendDate: dateTimeText(registeredAt),
      })),
    }
  }),

  answer(listInvitedUsers, async ({ fields, user, db }) => {
    const friends = await friendsOf(db, user, { most: pageSize }).offset(pageSize * wholeNumber(fields.pageIndex))
    return {
      invitedUsers: friends.map(({ name, registeredAt }) => ({
        user_name: name,
        sendDate: dateTimeText(registeredAt),
      })),
    }
  }),
]
