/*
 * Plays whole visits to the wallet on a simulated phone and checks what the screen says, which
 * requests were sent and what the database holds. Requests can be made to fail, to lose their
 * reply or to get a set answer, until the phone recovers them. Balances are mostly compared with a
 * value read earlier in the same test, so the demo user's starting amounts can change without
 * breaking those checks.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { demoUser } from '../../../server/demo'
import { readEarnings } from '../../../server/features/wallet/earnings'
import { balances } from '../../../server/features/wallet/tables'
import { readWallet } from '../../../server/features/wallet/wallet'
import { pass } from '../../../tests/harness/clock'
import { eventually, openPhone, type Phone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { lastCode } from '../../../tests/harness/visitor'
import { createPaymentOrder, queryPaymentResult } from '@/shell/operations'
import { buyBeanPackage } from './beans/operations'
import { createVipOrder } from './membership/operations'
import { grantBeans, recordCashPayment, signInDaily } from './operations'
import { rewardActivityShare } from './promotion/operations'
import { requestWithdrawal } from './withdrawal/operations'

/**
 * Read from the database, not from the screen, so that beans credited twice would show.
 */
const beans = async () => (await readWallet(db, demoUser.id)).beans
const openAt = (at: string) => openPhone({ at, signedIn: true })

/**
 * Waits for the demo payment page before confirming. It doesn't wait for the outcome, so each
 * caller has to check that itself.
 */
async function pay(phone: Phone) {
  await phone.see('演示支付，不会扣款')
  await phone.tap('确认支付')
}

test('a membership is chosen, paid and known everywhere', async () => {
  const phone = await openAt('/pages/my/cloud_me')
  await phone.see('VIP2')
  // Keeps the text before 到期, to show at the end that the expiry has moved.
  const before = phone.screen().match(/(.*)到期/)![1]
  await phone.tap('VIP2')
  await phone.tap(/半年vip/)
  await phone.tap('取消')
  // Cancelling the question must not leave an order behind.
  expect(phone.sent(createVipOrder)).toEqual([])
  await phone.tap(/半年vip/)
  await phone.tap('确定')
  await phone.see('联系人：', '王建国')
  await phone.tap('微信支付')
  await phone.tap('确认支付￥150')
  await phone.see('微信支付 · 稷岚app 购买会员')
  await pay(phone)
  await phone.see('恭喜您成功购买半年vip', '您将获得120农豆', '您将获得 30 岚币')

  await phone.tap('去查看')
  await phone.see(String(await beans()))
  await phone.tap('返回')
  await phone.tap('返回')
  // Two steps back, from the benefits and from the result, lead to the packages: the paid order
  // page is not among them.
  await phone.isAt('/pages/my/vipintroduce/vipintroduce')
  await phone.tap('返回')
  // Some expiry has to be on the screen first, or the next check would also pass on a page that is
  // still empty.
  await phone.see(/到期/)
  await phone.dontSee(`${before}到期`)
})

test('a guest who wants a membership goes on after the login', async () => {
  const phone = await openPhone({ at: '/pages/currency/members/members' })
  await phone.tap(/立即开通/)
  await phone.type('请输入手机号', demoUser.phone)
  await phone.type('请输入密码', demoUser.password)
  await phone.tap('登录')
  // The question comes without a second tap on the package: the choice outlived the login.
  await phone.see('您是否要购买套餐?')
  await phone.tap('确定')
  await phone.see('确认支付￥30')
})

test('what was not paid is congratulated for nowhere, and what was paid is not paid again', async () => {
  const phone = await openAt('/pages/my/vipintroduce/vipintroduce')
  await phone.tap(/一年vip/)
  await phone.tap('确定')
  await phone.see('确认支付￥280')
  // Opens the success page for the same unpaid order, as an address typed by hand would.
  const result = await openAt(phone.page.replace('order/order', 'successful/successful'))
  await result.see('这个订单还没有支付')
  await result.dontSee('恭喜')
  const paid = await openAt('/pages/currency/order/order?orderid=101')
  await paid.dontSee('确认支付')
  await paid.tap('已支付，查看权益')
  await paid.see('恭喜您成功购买一年vip')

  const made = '/pages/my/Withdrawal_success'
  // Type 2 is a known kind of purchase, so it is the search among the cash records that has to
  // come up empty.
  const bought = await openAt(`${made}/Withdrawal_success?type=2&consumeinfo=%E5%A4%A7%E5%A5%96&consumevalue=1`)
  await bought.see('没有找到这笔记录')
  const withdrawn = await openAt(`${made}/withdrawal_reflect?id=1&value=9999`)
  await withdrawn.see('没有找到这笔记录')
})

test('whoever paid is neither told that they did not nor asked to pay again', async () => {
  const phone = await openAt('/pages/my/topup/topup')
  const before = await beans()
  await phone.tap(/30元/)
  // Only the query for the result fails; the payment itself goes through.
  phone.fails(queryPaymentResult)
  await phone.tap('立即充值')
  await pay(phone)
  await eventually(() => {
    // Each try moves the test clock on, so that the app's next query comes due. Without this the
    // count would not reach 4.
    pass(1)
    expect(phone.sent(queryPaymentResult)).toHaveLength(4)
  })
  await phone.see('付款结果还未确认，请稍后再点一次，不会重复付款')
  // While the outcome is unknown, nothing may be recorded as paid.
  expect(phone.sent(recordCashPayment)).toEqual([])

  // The phone dies, too, and after that the network loses what the app reports.
  phone.recovers(queryPaymentResult)
  phone.fails(recordCashPayment)
  await phone.restart()
  await phone.tap(/30元/)
  await phone.tap('立即充值')
  await phone.see('您上次的付款已成功，购买的内容已到账。要再买一份吗？')
  // Declining another one asks for what was already paid, and the recording of that now fails.
  await phone.tap('不用了')
  await phone.see('网络请求失败')
  phone.recovers(recordCashPayment)
  // The paid purchase is still open, so the same question comes again, and this time the recording
  // succeeds.
  await phone.tap('立即充值')
  await phone.tap('不用了')
  await phone.see('300农豆已到账', '支付宝付款')
  // Three taps on 立即充值 and a restart made a single payment order, and the beans arrived once.
  expect(phone.sent(createPaymentOrder)).toHaveLength(1)
  expect(await beans()).toBe(before + 300)
})

test('whoever wants another one after a payment that never came to its end pays for it', async () => {
  const phone = await openAt('/pages/my/topup/topup')
  phone.fails(recordCashPayment)
  // No package is tapped, so this buys the one already selected, which brings 100 beans.
  await phone.tap('立即充值')
  await pay(phone)
  await phone.see('网络请求失败')
  phone.recovers(recordCashPayment)

  // Read after the first payment failed to be recorded, so the difference at the end covers only
  // what follows.
  const before = await beans()
  await phone.tap('立即充值')
  await phone.tap('再买一份')
  await pay(phone)
  await phone.see('100农豆已到账')
  expect(await beans()).toBe(before + 100)
})

test('a payment that is cancelled is recorded nowhere, one that never came through is no purchase', async () => {
  const phone = await openAt('/pages/my/topup/topup')
  await phone.tap('立即充值')
  await phone.tap('取消')
  await phone.see('支付失败,原因为: 用户取消支付')
  expect(phone.sent(recordCashPayment)).toEqual([])

  // Unlike a failed query this one does get an answer, just not one that confirms the payment.
  phone.answers(queryPaymentResult, { code: 113, msg: '', result: '' })
  await phone.tap('立即充值')
  await pay(phone)
  await phone.see('添加失败')
  // The purchase is still sent, but marked with isprocess '-1', and the user stays on the top-up
  // page.
  expect(phone.sent(buyBeanPackage)[0]!.fields).toMatchObject({ isprocess: '-1' })
  await phone.isAt('/pages/my/topup/topup')
})

test('coins buy beans as far as they go', async () => {
  const phone = await openAt('/pages/my/topup/topup')
  // 90 lies between the two offers tried here: too little for 100 coins, enough for 30.
  await db.update(balances).set({ coins: 90 }).where(eq(balances.userId, demoUser.id))
  await phone.tap('岚币购买')
  await phone.tap(/^100岚币/)
  await phone.tap('立即充值')
  await phone.see('账户岚币不足')

  const before = await beans()
  await phone.tap(/^30岚币/)
  // The server carries out the purchase and only its reply is lost: 90 less 30 leaves the 60 shown
  // below.
  phone.losesReply(buyBeanPackage)
  await phone.tap('立即充值')
  await phone.see('网络请求失败', '当前岚币剩余：60')
  phone.recovers(buyBeanPackage)
  // Neither a look at the other offers nor the new balance changes what the farmer was about to buy.
  await phone.tap('现金购买')
  await phone.tap('立即充值')
  await phone.tap('取消')
  await phone.tap('岚币购买')
  await phone.tap('立即充值')
  await phone.see('300农豆已到账', '岚币兑换', '30岚币')
  // Two requests for 300 beans add 300, not 600: the second tap finished the first purchase.
  expect(await beans()).toBe(before + 300)
})

test('a day is signed in for once, and a request that got lost claims nothing', async () => {
  const phone = await openAt('/pages/currency/points/points')
  await phone.see('您已连续签到1天')
  phone.fails(signInDaily)
  await phone.tap('签到')
  await phone.see('网络请求失败', '您已连续签到1天')
  // The beans are asked for only after the sign-in has succeeded.
  expect(phone.sent(grantBeans)).toEqual([])

  const before = await beans()
  phone.recovers(signInDaily)
  await phone.tap('签到')
  await phone.see('签到成功，获得5农豆和5岚币', '您已连续签到2天', `${before + 5}\n我的农豆`)
  await phone.tap('已签到')
  // The failed request and the successful one make two; the tap on 已签到 sent nothing.
  expect(phone.sent(signInDaily)).toHaveLength(2)
})

test('a reply that got lost makes no withdrawal of the last one, nor two of one', async () => {
  const phone = await openAt('/pages/my/account/account')
  // Asks for the same 5 each time, so the amount can't tell a repeat from a new withdrawal.
  const withdraw = async () => {
    await phone.type('提现金额', '5')
    await phone.tap('提现')
  }
  const before = (await readEarnings(db, demoUser.id)).withdrawable
  await phone.tap('提现')
  phone.losesReply(requestWithdrawal)
  await withdraw()
  await phone.see('网络请求失败')
  await withdraw()
  await phone.see('网络请求失败')
  phone.recovers(requestWithdrawal)
  await phone.tap('返回')
  await phone.tap('提现')
  // Both requests lost their replies, yet only 5 are gone: the second counted as a repeat of the
  // first.
  await phone.see(`可提现${before - 5}岚币`)
  // After leaving the page and returning, the same amount is a new withdrawal, which brings the
  // total to 10.
  await withdraw()
  await phone.see('提现申请提交成功')
  expect((await readEarnings(db, demoUser.id)).withdrawable).toBe(before - 10)
})

test('coins become money as far as friends brought them', async () => {
  const phone = await openAt('/pages/my/withdrawal/withdrawal')
  await phone.tap('提现')
  // More than the 13 coins that can be paid out, as the full withdrawal further down shows.
  await phone.type('提现金额', '24')
  await phone.tap('提现')
  await phone.see('超过提现金额')
  await phone.type('提现金额', '1.5')
  await phone.tap('提现')
  await phone.see('请输入整数岚币')

  await phone.tap(/微信到账/)
  await phone.tap(/银联到账/)
  await phone.tap('全部提现')
  await phone.tap('提现')
  // The amount is filled in, but the newly chosen channel has no payee yet.
  await phone.see('请填写收款人和收款账号')
  await phone.type('收款人', '王建国')
  await phone.type('银行卡号', '6228480259876543210')
  await phone.tap('提现')
  await phone.see('提现申请提交成功', '银联', '6228480259876543210', '13元')
  await phone.tap('返回')
  await phone.see('可提现0岚币')
  await phone.tap('提现')
  await phone.see('只有邀请好友赚的岚币可以提现')
})

test('an invitation leads a friend to an account, and its inviter sees them', async () => {
  const share = vi.fn<(shared: { url: string }) => Promise<void>>(() => Promise.resolve())
  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), { share }))
  const phone = await openAt('/pages/services/financialservice/Tomakemoney/Tomakemoney')
  await phone.tap(/邀请好友/)
  await phone.tap('微信')
  await phone.see('分享成功')
  // The reward may be requested after the message appears, so the check is repeated until it
  // holds.
  await eventually(() => expect(phone.sent(rewardActivityShare)).toHaveLength(1))
  const link = share.mock.calls[0]![0].url.split('/h5/')[1]!

  // Gives the path exactly one leading slash, whether the shared link had none, one or several
  // there.
  const friend = await openPhone({ at: link.replace(/^\/*/, '/') })
  for (const [name, text] of Object.entries({
    昵称: '刘春梅',
    请输入密码: 'harvest',
    '公司名称(没有就填农场名)': '春梅菜园',
  })) {
    await friend.type(name, text)
  }
  await friend.type('请输入手机号', '13500000077')
  await friend.tap('发送验证码')
  await friend.see('验证码已发送')
  await friend.type('请输入验证码', lastCode('13500000077'))
  await friend.tap('注册')
  await friend.see('注册成功,请下载稷岚 APP 开始体验吧')
  // Registering doesn't sign the friend in on this phone.
  expect(friend.stored('uid')).toBeNull()

  const inviter = await openAt('/pages/services/financialservice/Tomakemoney/earnings/earnings')
  await inviter.tap('用户')
  await inviter.see('刘春梅', '李秀兰')
})
