/*
 * Plays a user's dealings with the dealer directory against test servers and their database:
 * paying for contacts, searching, changing region and collecting. The tests drive the pages
 * through a simulated phone and then check what is shown, which requests were sent and what the
 * database holds. The demo user's balance is shared state, so it is set anew before each test.
 */
import { eq } from 'drizzle-orm'
import { beforeEach, expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { dealerViews } from '../../../server/features/dealers/tables'
import { balances } from '../../../server/features/wallet/tables'
import { pass } from '../../../tests/harness/clock'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { listDealersByRegion, markDealer, searchDealers } from './operations'
import { chargeBeans } from '@/shell/operations'

const directory = '/pages/services/search/channel/channel'
const search = '/pages/services/search/procurement/selectProcurement'

const give = (beans: number) => db.update(balances).set({ beans }).where(eq(balances.userId, demoUser.id))
// Six beans last for the three charges of the first test, while one bean is too few for a single
// look. The result is dropped with void because Vitest would take a returned function for a
// cleanup.
beforeEach(async () => void (await give(6)))

test('a user who pays for a dealer’s contacts reads them, and finds the dealer again', async () => {
  const phone = await openPhone({ at: '/pages/index/index', signedIn: true })
  await phone.tap('渠道')
  // The list keeps the first seven digits of 15459674778 and replaces the last six characters of
  // the address, here 迎宾路25号, with asterisks.
  await phone.see('济南盛圃生鲜超市', '1545967****', /市中区\*{6}/)
  await phone.dontSee('15459674778')
  await phone.tap(/^济南盛圃生鲜超市/)
  await phone.see('15459674778', '山东省济南市市中区迎宾路25号')
  await phone.tap('点击收藏')
  await phone.control('取消收藏')
  await phone.tap('返回')

  const call = async () => {
    await phone.tap('打电话给济南盛圃生鲜超市')
    await phone.rest()
  }
  await call()
  expect(phone.handedOn).toEqual(['tel:15459674778'])
  // The dialler covers the app.
  window.dispatchEvent(new Event('blur'))
  // Once the app has lost the focus, the call counts as begun, and the number isn't shown again.
  pass(3)
  await phone.dontSee('请拨打这个号码')
  // No blur follows this time, so the number is shown for the user to dial by hand.
  await call()
  pass(3)
  await phone.see('请拨打这个号码', '15459674778')
  await phone.tap('确定')

  await phone.tap('我的收藏')
  await phone.isAt('Mycollection')
  await phone.see('济南盛圃生鲜超市')
  await phone.tap('返回')
  await phone.tap('浏览记录')
  await phone.isAt('browse')
  await phone.tap(/^济南盛圃生鲜超市/)
  await phone.isAt('selectProcurementInfo')
  // One charge for opening the dealer and one for each of the two calls; opening them again from
  // the history costs nothing.
  expect(phone.sent(chargeBeans)).toHaveLength(3)
})

test('no beans are taken without a tap that says so, and nothing opens unpaid', async () => {
  const guest = await openPhone({ at: directory })
  await guest.tap(/^济南盛圃生鲜超市/)
  await guest.isAt('/pages/login/login')

  // A view is noted after payment, so an unchanged count shows that the dealer wasn't opened
  // behind the message.
  const before = await db.$count(dealerViews)
  await give(1)
  const phone = await openPhone({ at: `${search}?type=1`, signedIn: true })
  await phone.tap(/^寿光畦香/)
  await phone.see('您的账户余额不足')
  await phone.tap('关闭')
  await phone.isAt(search)
  expect(await db.$count(dealerViews)).toBe(before)

  await phone.type('输入关键字搜索', '济南果圃')
  await phone.tap('搜索')
  await phone.see('济南果圃果蔬批发有限公司', '没有电话')
  expect(phone.controls(/^打电话给/)).toEqual([])
})

test('another province begins with its first city, and a late answer for the last one is dropped', async () => {
  const phone = await openPhone({ at: directory })
  await phone.see('济南盛圃生鲜超市')
  let answerLate!: () => void
  phone.network.answer(listDealersByRegion, async (ask) => {
    // The request for 青岛市 is held back here until `answerLate` is called.
    await new Promise<void>((resolve) => (answerLate = resolve))
    return ask()
  })
  await phone.tap('济南市')
  await phone.tap('青岛市')
  await phone.see('正在加载...')
  // Later requests are answered at once again, while the held one keeps waiting.
  phone.recovers(listDealersByRegion)
  await phone.tap('山东')
  await phone.tap('河北')
  await phone.see('石家庄市', /^石家庄.*有限公司$/m)
  // The old answer arrives when 河北 is already on the screen, and must not replace its dealers.
  answerLate()
  await phone.rest()
  await phone.dontSee(/青岛/)
  expect(phone.sent(listDealersByRegion).at(-1)!.fields).toMatchObject({ pageIndex: '0', city: '石家庄市' })
})

test('a search stays within the grade for which it was opened, and says when it finds no dealer', async () => {
  const phone = await openPhone({ at: `${search}?state=2` })
  await phone.see('优品渠道', '寿光耘禾农资超市')
  await phone.type('输入关键字搜索', '西红柿')
  await phone.tap('搜索')
  await phone.see('潍坊沃垄生鲜超市')
  expect(phone.sent(searchDealers).map(({ fields }) => [fields.content, fields.state, fields.pageIndex])).toEqual([
    ['', '2', '0'],
    ['西红柿', '2', '0'],
  ])
  await phone.type('输入关键字搜索', '火星')
  await phone.tap('搜索')
  await phone.see('没有找到相应的渠道商', '请输入查询条件...')
  // An empty text would find all dealers, so the page has to refuse it without sending a request.
  const asked = phone.sent(searchDealers).length
  await phone.type('输入关键字搜索', '')
  await phone.tap('搜索')
  await phone.see('请输入有效内容')
  expect(phone.sent(searchDealers)).toHaveLength(asked)
})

test('a dealer whose collecting got lost on its way is collected, not thrown out, by the next tap', async () => {
  const phone = await openPhone({
    at: '/pages/services/search/procurement/selectProcurementInfo?id=130',
    signedIn: true,
  })
  // If the servers have carried out the request and just the reply is lost, a second request that
  // merely toggles would take the dealer out again. The tap must therefore say which state it
  // wants.
  phone.losesReply(markDealer)
  await phone.tap('点击收藏')
  await phone.see('网络连接失败，请稍后重试')
  phone.recovers(markDealer)
  await phone.tap('点击收藏')
  await phone.control('取消收藏')
})
