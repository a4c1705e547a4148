/*
 * Pairs wallet operations with example fields, from records and payments to purchases,
 * memberships, withdrawals and promotion. Package ids are looked up in the price list by name and
 * currency, so that they follow it when it changes. Most fields are fixed values; the payment
 * query needs an order that exists, so its fields come from a function that inserts one first.
 */
import * as beans from '../../../src/features/wallet/beans/operations'
import * as membership from '../../../src/features/wallet/membership/operations'
import * as wallet from '../../../src/features/wallet/operations'
import * as promotion from '../../../src/features/wallet/promotion/operations'
import * as withdrawal from '../../../src/features/wallet/withdrawal/operations'
import { chargeBeans, createPaymentOrder, queryPaymentResult } from '../../../src/shell/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { packageNamed } from './priceList'
import { paymentOrders } from './tables'

/**
 * Shared by the samples of a cash payment, a membership order and a membership's rewards, which
 * all need the id of a membership.
 */
const year = packageNamed('一年vip', 'yuan').id
/**
 * The currency matters: '100农豆' is also sold for coins, under an id of its own that the bean
 * purchase sample uses.
 */
const beansForCash = packageNamed('100农豆', 'yuan').id

/**
 * Writes a paid order and returns the fields that ask for it.
 */
async function paidOrder(db: Database) {
  const order = { number: '202701010800000000000001', packageId: beansForCash, subject: '农豆', money: 10 }
  // One time for both columns. With `settledAt` filled, `settlePayments` passes the order over and
  // gives nothing for it.
  const now = new Date()
  // The number is the primary key, so a second insert into the same database fails.
  await db.insert(paymentOrders).values({ ...order, userId: demoUser.id, createdAt: now, settledAt: now })
  return { orderon: order.number }
}

/**
 * The second argument is either the fields themselves or, as with `paidOrder`, a function that
 * returns them.
 */
export const samples = [
  sample(wallet.getAccountRecord, {}),
  sample(wallet.getAccountValues, {}),
  sample(wallet.listCashRecords, { pageIndex: '0' }),
  sample(wallet.listCoinRecords, { pageIndex: 0 }),
  sample(wallet.listBeanRecords, { pageIndex: '0' }),

  sample(chargeBeans, { businessTag: 'experts_question_add' }),
  sample(wallet.grantBeans, { businessTag: 'task_get_nong_bean' }, { isAlike: true }),
  sample(wallet.signInDaily, {}, { code: 505 }),

  sample(createPaymentOrder, {
    setmealid: beansForCash,
    money: 10,
    body: '农豆',
    subject: '农豆',
    buytime: 30,
    consumeType: 1,
    IP: '127.0.0.1',
  }),
  sample(queryPaymentResult, paidOrder, { code: 114 }),
  sample(wallet.recordCashPayment, { consumevalue: 280, consumereturnversionid: year, consumeinfo: '一年vip' }),

  sample(beans.listBeanPackages, {}, { isAlike: true }),
  sample(beans.buyBeanPackage, {
    consumevalue: 50,
    nongbeanvalue: 100,
    consumesetmealid: packageNamed('100农豆', 'coins').id,
    consumeinfo: '100农豆',
    isprocess: 1,
    currenttwo: 1,
  }),

  sample(membership.listVipPackages, {}),
  sample(membership.createVipOrder, { vipbuyinfo: '一年vip', vipbyvalue: 280, vipsetmealid: year }),
  sample(membership.getVipOrder, { orderid: '101' }),
  sample(membership.markVipOrderPaid, { id: '101' }),
  sample(membership.getVipPackageRewards, { vipsetmealid: year }, { isAlike: true }),

  sample(withdrawal.getWithdrawalSettings, {}),
  sample(withdrawal.requestWithdrawal, {
    consumeinfo: '微信提现金额10',
    cashoutmoneyvalue: 10,
    consumelanmoneynum: 10,
    cashoutsetmealid: 1,
    cashouttype: 1,
    payee: '王建国',
    payeeaccount: 'wjg_shouguang',
  }),

  sample(
    promotion.getPromotionActivities,
    { activeKey: 'user_join,user_join_reg,user_join_consume' },
    { isAlike: true },
  ),
  sample(promotion.rewardActivityShare, { activeId: 101 }),
  sample(promotion.getEarningsOverview, {}),
  sample(promotion.listEarningRecords, { pageIndex: 0 }),
  sample(promotion.listPendingRewards, { pageIndex: 0 }),
  sample(promotion.listInvitedUsers, { pageIndex: 0 }),
]
