/*
 * Drives the traceability pages on simulated phones against the servers of the test harness, and
 * checks each step by what buyers get when they scan a code. Tests also call operations directly
 * or change tables, to reach states that the pages don't lead to. The database is shared and keeps
 * its changes, so the order of the tests matters: the 100 codes that the first one activates are
 * missing from the 230 that later ones count on.
 */
import { and, eq, inArray, isNull, like } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { demoUser } from '../../../server/demo'
import { farmTasks } from '../../../server/features/fieldwork/tables'
import { plantings, plantingStages } from '../../../server/features/plantings/tables'
import { enterprises, profiles } from '../../../server/features/profile/tables'
import { shippingAddresses } from '../../../server/features/shop/tables'
import { codesOf } from '../../../server/features/wallet/codes'
import { traceOrders, traceScans, traceSettings } from '../../../server/features/traceability/tables'
import { townOf } from '../../../server/person'
import { users } from '../../../server/tables'
import { newIdempotencyKey } from '../../../tests/harness/farmer'
import { eventually, openPhone } from '../../../tests/harness/phone'
import { connect, db } from '../../../tests/harness/servers'
import { visitor } from '../../../tests/harness/visitor'
import { createPaymentOrder } from '@/shell/operations'
import { activateTraceCodes, getNextTraceCodeNumber } from './codes/operations'
import { listBatchesByTraceState, setBatchShelfState } from './batches/operations'
import { wanlist } from './codes/codeCount'
import { addTraceMessage, getTracePageSettings, saveTracePageSettings } from './feedback/operations'
import { shipTraceCodes } from './orders/operations'

const home = '/pages/plant/product/product'
const openAt = (at: string) => openPhone({ at, signedIn: true })

/** What a buyer's phone shows who scans a code. */
async function scan(code: number, reach: ReturnType<typeof connect> = connect()) {
  // Without `reach`, each call opens a connection of its own and so scans as a new visitor. Pass
  // one to let the same buyer scan twice.
  const address = `/h5//pages/H5ShareView/traceCodeInfo/traceCodeInfo?traceCode=${code}`
  return (await reach(address)).text()
}

test('a harvest gets its codes, is traced by a buyer, taken off the shelf and put back', async () => {
  const phone = await openAt(home)
  await phone.see('王建国', '230 未激活', '1 追溯批次')
  await phone.tap('可追溯')
  await phone.tap('+追溯')
  // One below the first free code, 213318, so the range would end before it starts.
  await phone.type('激活结束码', '213317')
  await phone.tap('激活')
  await phone.see('起始码不能大于结束码')
  // The last label that the farmer holds is activated as well.
  await phone.type('激活结束码', '213417')
  // Both ends count: 213417 − 213318 + 1 = 100.
  await phone.see('共激活100个追溯码')
  // The range is only typed in so far; until it is confirmed, its codes lead nowhere.
  expect(await scan(213318)).toContain('没有找到这个追溯码')
  // The servers activate the codes, but the phone never hears of it. The farmer then tries again,
  // and the repeat must not take another 100: 230 − 100 leaves the 130 that are seen below.
  phone.losesReply(activateTraceCodes)
  await phone.tap('激活')
  await phone.see('213318到213417，共100个追溯码，是否要激活,此操作不可逆')
  await phone.tap('确定')
  await phone.see('网络连接失败')
  phone.recovers(activateTraceCodes)
  await phone.tap('激活')
  await phone.tap('确定')
  await phone.see('激活成功', '130 未激活', '2 追溯批次')
  await phone.tap('查看')
  await phone.tap('看买家看到的内容')
  await phone.isAt(/h5show/)
  await phone.tap('返回')
  // The batch stands on the tab of what is traced, and that tab is open.
  expect(phone.controls('下架')).toHaveLength(2)
  expect(await scan(213417)).toMatch(/番茄[^]+建国家庭农场[^]+番茄清园/)
  // The first code after the activated range still belongs to no batch.
  expect(await scan(213418)).toContain('没有找到这个追溯码')

  await phone.tap('追溯中')
  phone.losesReply(setBatchShelfState)
  await phone.tap('下架')
  await phone.see('是否要下架当前商品')
  await phone.tap('确定')
  // The count falls from 2 to 1 although the reply was lost: after a failure the page shows what
  // the servers have, not what it had before.
  await phone.see('网络连接失败', '1 追溯批次')
  phone.recovers(setBatchShelfState)
  await phone.tap('已下架')
  await phone.see(/停止追溯：\d{4}/)
  await phone.tap('+上架')
  await phone.see('上架成功', '2 追溯批次')
})

test('the list of what is traced, while empty, leads to what could be', async () => {
  const phone = await openAt(home)
  // Only a batch in state 2 comes back, so the tab for state 1 has nothing to show.
  phone.answers(listBatchesByTraceState, {
    code: 1,
    msg: '',
    result: [{ finish_state: 2, finish_state_List: [{ id: 105, finish_state: 2, batch_name: '番茄' }] }],
  })
  await phone.restart()
  await phone.see('您有1批作物可以追溯')
  // This is the usual advice of the empty tab. It would mislead a farmer who has a batch ready for
  // codes.
  await phone.dontSee('赶快去种植吧')
})

test('whoever has no codes is led to buying some', async () => {
  const phone = await openAt(home)
  // A refusal with code 924 must open the way to the purchase instead of the activation form.
  phone.answers(getNextTraceCodeNumber, { code: 924, msg: '', result: '' })
  await phone.tap('+追溯')
  await phone.tap('购买追溯码')
  await phone.isAt('/pages/plant/product/traceCodeBuy/traceCodeBuy')
})

test('a traced batch takes more codes, and shows which it has and which it can have', async () => {
  // `end` is the first number after the order: 300,050 − 300,000 = 50 codes. They lie far from the
  // farmer's other codes, so no single range can cover both.
  const later = { userId: demoUser.id, text: '50个追溯码', start: 300_000, end: 300_050, createdAt: new Date() }
  await db.insert(traceOrders).values(later)
  const phone = await openAt(home)
  await phone.tap('+追溯')
  // The free run starts at 213418 after the first test, and 213418 + 130 − 1 = 213547. The 50
  // codes from the far order are named apart and don't raise the maximum.
  await phone.see('这个批次已激活200个（213118起）', '最大213547，共130个。另有50个号码不相连')
  // Later tests count on one unbroken run of codes.
  await db.delete(traceOrders).where(eq(traceOrders.start, later.start))
})

test('only whoever means to puts a batch back on the shelf', async () => {
  await openAt(home)
  const { ask } = await import('@/shell/ask')
  // The cast lets values through that the operation's type would refuse, as a faulty client could
  // send them.
  const move = async (plantState: string) =>
    (await ask(setBatchShelfState, { plantInfoId: 104, plantState: plantState as never })).data.code
  expect(await move('1')).toBe(1)
  // Code 0 alone wouldn't prove that nothing moved, so the scan below checks that the batch is
  // still off the shelf.
  for (const slip of ['', '0', '2', 'x']) expect(await move(slip)).toBe(0)
  expect(await scan(213118)).toContain('已停止追溯')
  expect(await move('3')).toBe(1)
  expect(await scan(213118)).toContain('辣椒')
})

test('the grower sees what a batch tells of them, wherever they signed in', async () => {
  const phone = await openAt('/pages/plant/product/productinfobytracecode/productinfobytracecode?plant_id=104')
  await phone.see('14天', '建国家庭农场', /辣椒清园\s+操作人:王建国/)
  expect(phone.stored('qiyeIds')).toEqual([101])
})

test('codes never stand on two batches, however many phones activate them at once', async () => {
  await openAt(home)
  const { ask } = await import('@/shell/ask')
  const { held, activated } = await codesOf(db, demoUser.id)
  // The first free code, counted from the farmer's first one: with 400 activated it is 213018 +
  // 400 = 213418.
  const starNum = 213018 + activated
  const activate = (endNum: number) =>
    ask(activateTraceCodes, { plantInfoId: 105, starNum, endNum }, newIdempotencyKey())
  // Two past the last code that is held, which is `starNum + held - 1`. The refusal has to name
  // that last one.
  const { data } = await activate(starNum + held + 1)
  expect(data).toMatchObject({ code: 0, msg: `结束码最大可填${starNum + held - 1}` })
  // All three start at the same code, and each has a key of its own, so none passes as a repeat of
  // another. One may win, whichever comes first; the others get code 0.
  const replies = await Promise.all([activate(starNum + 10), activate(starNum + 20), activate(starNum + 30)])
  expect(replies.map((reply) => reply.data.code).sort()).toEqual([0, 0, 1])
})

test('buyers see what the grower shows, are counted once, and write a few messages a minute', async () => {
  const phone = await openAt('/pages/plant/product/traceCodeManage/traceCodeManage')
  const buyer = connect()
  expect(await scan(213118, buyer)).toMatch(/三代人种大棚[^]+05365268800[^]+给种植户留言/)
  await scan(213118)
  await scan(213118, (address) => buyer(address, { method: 'HEAD', headers: { 'user-agent': 'preview' } }))
  const scans = await db.select().from(traceScans).orderBy(traceScans.day)
  // More than the three requests made here: the day's count also holds earlier scans, so a scan
  // added to a test above can change this number.
  expect(scans.at(-1)!.count).toBe(4)

  phone.fails(saveTracePageSettings)
  await phone.tap(/展示企业联系方式/)
  await phone.see('网络请求失败')
  // A save that failed must leave the switch where buyers still see it.
  await phone.seeSwitch(/展示企业联系方式/, true)
  phone.recovers(saveTracePageSettings)
  await phone.tap(/展示企业联系方式/)
  await phone.seeSwitch(/展示企业联系方式/, false)
  expect(await scan(213118)).not.toContain('05365268800')
  expect(await scan(213118)).toContain('三代人种大棚')

  // Opened without signing in, as a buyer would.
  const form = await openPhone({
    at: '/pages/plant/product/productinfobytracecode/productinfobytracecodeAppInfo?plantid=104',
  })
  await form.tap('发布')
  await form.see('请输入标题')
  await form.type(/这一刻/, '<b>好吃</b>')
  await form.tap('发布')
  await form.see('添加成功')
  const grower = await openAt('/pages/plant/product/traceCodeNotic/traceCodeNotic')
  // The tags arrive as plain characters, so a buyer's text isn't taken for markup on the grower's
  // page.
  await grower.see(/<b>好吃<\/b>[^]+辣椒皮薄肉厚/)

  const sender = visitor()
  const write = async (plantinfoid: string) =>
    (await sender.ask(addTraceMessage, { userid: '', info: '再来一箱', ip: '', plantinfoid }, newIdempotencyKey())).data
      .code
  expect(await write('101')).toBe(2)
  await db.update(traceSettings).set({ takesMessages: false })
  expect(await scan(213118)).not.toContain('给种植户留言')
  // The form is gone from the buyers' page, but a message can still be sent without it, so the
  // servers have to refuse it too.
  expect(await write('104')).toBe(2)
  await db.update(traceSettings).set({ takesMessages: true })
  const codes = []
  // Six in quick succession reach the limit: at least one is taken with code 1, and the last is
  // turned away with code 3.
  for (let count = 0; count < 6; count++) codes.push(await write('104'))
  expect(codes).toContain(1)
  expect(codes.at(-1)).toBe(3)
})

test('buyers learn from which city a harvest comes, and never where the farmer lives', async () => {
  // Hides the outer `home` within this test: here it is a postal address, not a page.
  const home = '山东省潍坊市寿光市某村12号'
  await db.update(profiles).set({ farmAddress: home }).where(eq(profiles.userId, demoUser.id))
  await db.update(enterprises).set({ address: '' }).where(eq(enterprises.ownerId, demoUser.id))
  // With no enterprise address, the farm address from the profile must not step in.
  expect(await scan(213118)).not.toMatch(/潍坊|某村/)

  await db.update(enterprises).set({ address: home }).where(eq(enterprises.ownerId, demoUser.id))
  expect(await scan(213118)).toContain('<dd>山东省潍坊市</dd>')
  const grower = await openAt('/pages/plant/product/productinfobytracecode/productinfobytracecode?plant_id=104')
  // The space after the city makes sure that nothing more exact follows it.
  await grower.see(/地址[：\s]*山东省潍坊市\s/)
})

test('a batch that ended before its harvest has no production date, and its grower reads that before activating codes', async () => {
  const [planting] = await db.select().from(plantings).where(eq(plantings.id, 104))
  const stages = await db.select().from(plantingStages).where(eq(plantingStages.plantingId, 104))
  const tasks = inArray(
    farmTasks.stageId,
    stages.map(({ id }) => id),
  )
  await db
    .update(farmTasks)
    .set({ signedOffAt: null })
    .where(and(tasks, like(farmTasks.title, '%采收%')))
  // The fixed offset keeps the end on the starting day, whatever time zone the tests run in.
  const finishedAt = new Date(`${planting!.startsOn}T18:00:00+08:00`)
  await db.update(plantings).set({ finishedAt, shelfLife: 10 }).where(eq(plantings.id, 104))

  const buyers = await scan(213118)
  expect(buyers).toMatch(/生产日期[^]+尚未登记采收/)
  // A shelf life of 10 days is set, but without a production date there is no day to count it
  // from.
  expect(buyers).not.toMatch(/保质期|到期日/)
  const grower = await openAt('/pages/plant/product/productinfobytracecode/productinfobytracecode?plant_id=104')
  await grower.see('尚未登记采收')
  await grower.dontSee('保质期')
  const form = await openAt('/pages/plant/product/productRelise/productRelise?plantInfoId=104&state=2')
  await form.see('买家扫码会看到“尚未登记采收”')
})

test('a harvest was produced on the day of its last picking, and not when somebody signed that off or ended it', async () => {
  const page = '/pages/plant/product/productinfobytracecode/productinfobytracecode?plant_id=104'
  const day = (date: string) => new Date(`${date}T10:00:00+08:00`)
  const stages = await db.select().from(plantingStages).where(eq(plantingStages.plantingId, 104))
  const ids = stages.map(({ id }) => id)
  await db.update(farmTasks).set({ signedOffAt: null }).where(inArray(farmTasks.stageId, ids))
  await db
    .update(plantings)
    .set({ startsOn: '2026-03-01', finishedAt: day('2026-08-03'), shelfLife: 10 })
    .where(eq(plantings.id, 104))
  // No picking is signed off, so the day on which the batch ended stands in.
  expect(await scan(213118)).toMatch(/生产日期[^]+2026-08-03/)
  const work = { userId: demoUser.id, stageId: ids[0], requirement: '', picture: '' }
  // Two traps for the production date: the picking is signed off months after it was done, and
  // other work follows it. Only the day of the picking itself may count.
  await db.insert(farmTasks).values([
    {
      ...work,
      title: '辣椒采收',
      startsAt: day('2026-05-25'),
      endsAt: day('2026-05-25'),
      signedOffAt: day('2026-08-01'),
    },
    {
      ...work,
      title: '辣椒清园',
      startsAt: day('2026-07-01'),
      endsAt: day('2026-07-01'),
      signedOffAt: day('2026-07-01'),
    },
  ])
  // The shelf life runs from the picking: the 25th plus 10 days, in a month of 31, is the 4th of
  // the next.
  expect(await scan(213118)).toMatch(/生产日期[^]+2026-05-25[^]+到期日[^]+2026-06-04/)
  await (await openAt(page)).see('2026-05-25')
})

test('the switches say what buyers see, whatever gets lost and whoever else turns them', async () => {
  // Without a stored row the defaults apply, and what earlier tests switched off is forgotten.
  await db.delete(traceSettings)
  const at = '/pages/plant/product/traceCodeManage/traceCodeManage'
  const [phone, contact, brief] = [await openAt(at), /展示企业联系方式/, /显示企业简介/]
  await phone.seeSwitch(contact, true)
  const { ask } = await import('@/shell/ask')
  // Meanwhile another phone of theirs hides the contact, and this one the brief.
  await ask(saveTracePageSettings, { phone: 1 })
  // This phone still shows the contact as on. Its save must not send that along, or it would undo
  // what the other phone did.
  await phone.tap(brief)
  await phone.seeSwitch(contact, false)
  expect(await scan(213118)).not.toMatch(/05365268800|三代人种大棚/)

  // Shown by mistake and hidden again at once, while the network swallows the first answer.
  let answerFirst = () => {}
  // The first save reaches the servers, but its answer is held back until `answerFirst` is called,
  // and then fails. The network recovers before that, so the second save passes normally.
  phone.network.answer(saveTracePageSettings, async (askServers) => {
    phone.recovers(saveTracePageSettings)
    await askServers()
    await new Promise<void>((resolve) => (answerFirst = resolve))
    throw new TypeError('Failed to fetch')
  })
  await phone.tap(contact)
  // Waits until the first save has taken effect; otherwise the second tap could overtake it.
  await eventually(async () => expect(await scan(213118)).toContain('05365268800'))
  await phone.tap(contact)
  answerFirst()
  // The late failure of the first save must not bring back the state from before the second tap.
  await eventually(async () => expect(await scan(213118)).not.toContain('05365268800'))
  await phone.seeSwitch(contact, false)

  phone.losesReply(saveTracePageSettings)
  phone.fails(getTracePageSettings)
  await phone.tap(contact)
  await phone.see('网络连接失败')
  // The save may or may not have arrived, and asking again fails too. With the true state unknown,
  // no switch is shown.
  expect(phone.controls(contact)).toEqual([])
  phone.recovers(getTracePageSettings)
  await phone.tap('重新加载')
  await phone.seeSwitch(contact, true)
})

test('codes are bought with beans and can be used at once; an administrator sends their labels', async () => {
  const phone = await openAt('/pages/plant/product/traceCodeRecord/traceCodeRecord')
  // Read rather than written down, because the race above leaves 11, 21 or 31 codes fewer,
  // depending on who won.
  const before = (await codesOf(db, demoUser.id)).held
  await phone.tap('+购买追溯码')
  await phone.tap('农豆购买')
  await phone.see('当前农豆剩余：120')
  await phone.tap(/200农豆/)
  await phone.tap('立即购买')
  await phone.see('账户农豆不足')
  await phone.tap(/120农豆/)
  await phone.tap('立即购买')
  await phone.see('30个追溯码已到账')
  await phone.tap('返回')
  await phone.tap('返回')
  await phone.see(`${before + 30} 未激活`)

  const at = '/pages/system/traceCode/traceCodeBuyList/traceCodeBuyList'
  const [order] = await db.select().from(traceOrders).where(eq(traceOrders.start, 213548))
  const shipper = await openAt(at)
  await shipper.tap(/30/)
  await shipper.see('推荐录入人员开始码数')
  await shipper.type('开始码数', String(order!.start))
  // One off the order's own `end`, so the range no longer fits what was bought.
  await shipper.type('结束码数', String(order!.end - 1))
  await shipper.tap('生成')
  await shipper.see('少发或者多发追溯码')
  await shipper.type('结束码数', String(order!.end))
  await shipper.tap('生成')
  await shipper.see('只有管理员可以发货')
  await db.update(users).set({ isAdministrator: true }).where(eq(users.id, demoUser.id))
  await shipper.tap('生成')
  await shipper.see('绑定成功')
  // Three taps, but two requests: the wrong range was stopped on the phone, while the missing
  // right was refused by the servers.
  expect(shipper.sent(shipTraceCodes)).toHaveLength(2)
})

test('a harvest without any finished work says why it gets no codes, and sells none', async () => {
  const { id } = await unworkedBatch()
  const form = await openAt(`/pages/plant/product/productRelise/productRelise?plantInfoId=${id}&state=2`)
  await form.see('没有完成过农事')
  await form.dontSee('激活结束码', '购买追溯码')
  const history = await openAt(`/pages/plant/product/productApp?plant_id=${id}`)
  await history.see('没有完成过农事')
  await history.dontSee('去激活')
})

/** Ended before any of its tasks was signed off. */
async function unworkedBatch() {
  const [planting] = await db.select().from(plantings).where(eq(plantings.id, 105))
  // Only the planting's row is copied. Stages and tasks stay with batch 105, so this one has no
  // finished work.
  const batch = { ...planting!, id: 1999, batchName: '番茄-空' }
  await db.insert(plantings).values(batch)
  return batch
}

test('labels go to an address that their buyer names before they pay, and are shipped nowhere else', async () => {
  await db.update(shippingAddresses).set({ takesLabels: false })
  const [order] = await db.select().from(traceOrders).where(isNull(traceOrders.shippedAt)).limit(1)
  await db.update(users).set({ isAdministrator: true }).where(eq(users.id, demoUser.id))
  await openAt(home)
  const { ask } = await import('@/shell/ask')
  const { id: orderId, start, end, userId } = order!
  // Everything fits the order, which leaves the missing address as the one reason to refuse.
  const shipment = { orderId, userid: userId, starNum: String(start), endNum: String(end) }
  expect((await ask(shipTraceCodes, shipment, newIdempotencyKey())).data.msg).toContain('没有填写收货地址')
  // Administrators get everybody's orders, and the list below is meant to be the buyer's own.
  await db.update(users).set({ isAdministrator: false }).where(eq(users.id, demoUser.id))

  const phone = await openAt('/pages/plant/product/traceCodeBuy/traceCodeBuy')
  await phone.tap('立即充值')
  await phone.tap('添加地址')
  await phone.type('收货人', '李四')
  await phone.type('手机号码', '1370013')
  await phone.type('邮政编码', '262700')
  await phone.tap(/^地区信息/)
  await phone.tap('确定')
  await phone.tap('保存地址')
  await phone.see('请完整填写表单')
  await phone.type('详细地址', '某村12号')
  await phone.tap('保存地址')
  await phone.see('请输入正确的电话号码')
  await phone.type('手机号码', '137 0013 7000')
  await phone.tap('保存地址')
  await phone.tap(/李四.+某村12号/)
  await phone.see(/收货地址\s+李四 13700137000/)
  // Asking for the address comes first; no payment order may exist until there is one.
  expect(phone.sent(createPaymentOrder)).toEqual([])
  await phone.tap('立即充值')
  await phone.see('演示支付，不会扣款')
  await phone.tap('取消')

  const orders = await openAt('/pages/plant/product/traceCodePurchase/traceCodePurchase')
  await orders.see('李四', /某村12号/)
  await orders.tap('未支付')
  await orders.see('50')
  // 31 minutes later, the order that was left unpaid is no longer listed.
  vi.setSystemTime(Date.now() + 31 * 60_000)
  await orders.tap('未发货')
  await orders.restart()
  await orders.tap('未支付')
  await orders.see('暂无数据')
})

test('an order of labels without an address gets one from its buyer', async () => {
  await db.update(shippingAddresses).set({ takesLabels: false })
  const phone = await openAt('/pages/plant/product/traceCodePurchase/traceCodePurchase')
  await phone.tap('请填写收货地址')
  await phone.tap(/王建国 13800138000/)
  await phone.see(/收货地址\s+山东省-潍坊市-寿光市 洛城街道屯西村 26 号/)
})

// The unit follows the count itself, not the rounded figure: 9950 is 9.95 thousand and rounds to
// 10, yet stays in thousands.
test.each([
  [999, '999'],
  [1000, '1千'],
  [1050, '1.1千'],
  [9950, '10千'],
  [10_000, '1万'],
  [12_345, '1.2万'],
])('%d codes read as %s', (count, text) => expect(wanlist(count)).toBe(text))

// Whatever is finer than the city is dropped, and a missing province is filled in. A city directly
// under its province gives the province alone, and an unknown place gives nothing.
test.each([
  ['山东潍坊寿光三元朱村', '山东省潍坊市'],
  ['寿光市孙家集街道', '山东省潍坊市'],
  ['北京市朝阳区小井村', '北京市'],
  ['湖北省仙桃市毛嘴镇', '湖北省'],
  ['中山路12号', ''],
])('of %s, strangers learn "%s"', (address, town) => expect(townOf(address)).toBe(town))
