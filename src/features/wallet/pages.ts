/*
 * Gives each wallet route its title, bar and component, and src/pages.ts registers the records at
 * startup. Components come in through import functions, so a page's code loads only when that
 * function is called. Several routes share one component and differ by props. Checking with
 * satisfies keeps the route names as literal keys, from which src/routes.ts builds the type of
 * known routes.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Spreading dark also sets needsUser, while light leaves it out, so a page moved from one to the
 * other changes more than its colour.
 */
const dark = { barColor: '#2E2D33', needsUser: true } as const
const light = { barColor: '#ffffff' } as const

export const pages = {
  'pages/my/account/account': {
    ...dark,
    title: '我的账户',
    buttons: ['记录'],
    page: () => import('./account/AccountPage.vue'),
  },
  'pages/my/user-account/user-account': {
    ...dark,
    title: '我的账户',
    buttons: ['充值历史'],
    page: () => import('./account/AccountPage.vue'),
    props: { front: 'older' },
  },
  'pages/my/Top-up-history/Top-up-history': {
    ...dark,
    title: '消费记录',
    pullDownRefresh: true,
    page: () => import('./RecordsPage.vue'),
  },
  'pages/currency/points/points': {
    title: '每日签到',
    needsUser: true,
    page: () => import('./signIn/SignInPage.vue'),
  },

  // Buying beans
  'pages/my/topup/topup': { ...dark, title: '充值', page: () => import('./beans/TopUpPage.vue') },
  'pages/my/Withdrawal_success/Withdrawal_success': {
    ...dark,
    title: '提现成功',
    // ResultPage serves purchases and withdrawals, told apart by the prop. The example carries the
    // four query names that loadPurchase reads; renaming one breaks its lookup.
    page: () => import('./ResultPage.vue'),
    props: { of: 'purchase' },
    example: { query: { type: '2', consumeinfo: '500个追溯码', consumevalue: '200', fenleiType: 'alipay' } },
  },

  // Membership
  'pages/currency/members/members': {
    ...light,
    title: '会员开通',
    page: () => import('./membership/VipPackagesPage.vue'),
  },
  'pages/my/vipintroduce/vipintroduce': {
    ...light,
    title: '会员续费',
    // The same component as for the members route; only forMembers differs.
    page: () => import('./membership/VipPackagesPage.vue'),
    props: { forMembers: true },
  },
  'pages/currency/order/order': {
    ...dark,
    title: '充值订单',
    page: () => import('./membership/VipOrderPage.vue'),
    example: { query: { orderid: '101' } },
  },
  'pages/currency/successful/successful': {
    ...light,
    title: '购买成功',
    needsUser: true,
    page: () => import('./membership/VipResultPage.vue'),
    example: { query: { orderid: '101' } },
  },

  // Coins as money
  'pages/my/withdrawaltwo/withdrawaltwo': {
    ...dark,
    title: '提现',
    page: () => import('./withdrawal/WithdrawalPage.vue'),
  },
  'pages/my/withdrawal/withdrawal': {
    ...dark,
    title: '提现',
    page: () => import('./withdrawal/WithdrawalPage.vue'),
    props: { choosesChannel: true },
  },
  'pages/my/Withdrawal_success/withdrawal_reflect': {
    ...dark,
    title: '提现成功',
    // Here id is the payout channel and value the amount in yuan, as loadWithdrawal compares them:
    // 1 and 10 mean ten yuan to WeChat.
    page: () => import('./ResultPage.vue'),
    props: { of: 'withdrawal' },
    example: { query: { id: '1', value: '10' } },
  },

  // Inviting friends
  'pages/services/financialservice/Tomakemoney/Tomakemoney': {
    title: '推广赚钱',
    titleBar: 'transparent',
    needsUser: true,
    page: () => import('./promotion/PromotionPage.vue'),
  },
  'pages/services/financialservice/Tomakemoney/earnings/earnings': {
    title: '',
    barColor: '#ffd45e',
    needsUser: true,
    page: () => import('./promotion/EarningsPage.vue'),
  },
} satisfies PageRecords
