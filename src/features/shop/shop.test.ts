/*
 * Plays the shop through the phone harness: opening goods, shared links, the login before buying,
 * and addresses for an order. Tests that buy start at the shop and tap their way in, because the
 * tap hands the record to the page that shows it. The last test also reads the server's table, as
 * the screen can't tell how often an address was stored.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { shippingAddresses } from '../../../server/features/shop/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { addShippingAddress, listShopGoods, type ShippingAddress } from './operations'

// Hoisted above the imports, so that the number is set before any server module loads. The login
// test expects it in a `tel:` link without its hyphen.
vi.hoisted(() => (process.env.SHOP_PHONE = '0536-5268800'))

const goodsPage = '/pages/index/connectDetail'

test('a tab shows its line of devices, and a tap opens the thing that was tapped', async () => {
  const phone = await openPhone({ at: '/pages/index/connect' })
  await phone.see('青瞭 太阳能识病摄像头 Q2', '病害识别包年')
  await phone.tap('青庐')
  await phone.dontSee('青瞭 太阳能识病摄像头 Q2')
  await phone.tap(/青庐 一体化大棚控制器/)
  await phone.isAt(`${goodsPage}?mode=product&index=2`)
  await phone.see('青庐 一体化大棚控制器 G9', '￥2680', '运费：包邮', '9 路继电器')
  // The record that was handed over has to survive a reload, and below also going back and
  // forward.
  await phone.restart()
  await phone.see('￥2680')
  await phone.tap('返回')
  await phone.isAt('/pages/index/connect')
  history.forward()
  await phone.see('￥2680')
})

test('a shared link opens its thing once', async () => {
  const phone = await openPhone({ at: '/pages/index/connect?mode=pro&index=1' })
  await phone.isAt(`${goodsPage}?mode=pro&index=1`)
  await phone.see('30 天云录像', '￥120')
  await phone.tap('返回')
  // The shop loads its goods again on return. Waiting for that second request gives a repeated
  // opening the time to show itself before the address is checked.
  await expect.poll(() => phone.sent(listShopGoods)).toHaveLength(2)
  await phone.dontSee('请稍候')
  await phone.isAt('/pages/index/connect')
})

test('a page of a thing that nobody handed over leads to where the shop has it', async () => {
  const phone = await openPhone({ at: `${goodsPage}?mode=product&index=0` })
  await phone.tap('去商城看看')
  await phone.see('青瞭 太阳能识病摄像头 Q2', '立即购买')
})

test('a guest who wants to buy logs in first, and is back at what they wanted', async () => {
  const phone = await openPhone({ at: '/pages/index/connect' })
  await phone.tap(/大棚控制器/)
  await phone.tap('立即购买')
  await phone.type('请输入手机号', '13800138000')
  await phone.type('请输入密码', 'demo2027')
  await phone.tap('登录')
  await phone.see('￥2680')
  await phone.tap('立即购买')
  await phone.tap('电话联系', 1)
  expect(phone.handedOn).toEqual(['tel:05365268800'])
})

test('an order goes to an address that the user adds, and the next one as well', async () => {
  // Left on the phone by another user. Id 99 isn't in the list loaded for this one, so
  // `useAddresses` finds no recent address and the order starts without any.
  const elsewhere: Partial<ShippingAddress> = { id: 99, harvest_pe: '别人', telephone: '13900139000' }
  const phone = await openPhone({
    at: '/pages/index/connect',
    signedIn: true,
    storage: { addressHistory: [elsewhere] },
  })
  await phone.tap(/大棚控制器/)
  await phone.tap('立即购买')
  await phone.tap('没有地址，请选择地址')
  await phone.see('王建国 13800138000')
  await phone.dontSee('别人')

  await phone.tap('添加地址')
  await phone.type('收货人', '李四')
  await phone.type('手机号码', '13700137000')
  await phone.type('详细地址', '幸福路 1 号')
  await phone.type('邮政编码', '262700')
  await phone.tap('保存地址')
  await phone.see('请完整填写表单')
  // The region is still missing, so the form is refused before anything is sent.
  expect(phone.sent(addShippingAddress)).toHaveLength(0)
  await phone.tap(/^地区信息/)
  await phone.tap('确定')
  await phone.tap('保存地址')
  await phone.tap(/李四.+北京市-北京市-东城区/)

  await phone.tap('返回')
  await phone.tap(/墒情仪/)
  await phone.tap('立即购买')
  // Picking 李四 stored the address on the phone, and `load` chooses it for the next order, even of
  // another thing.
  await phone.see('李四 13700137000')
})

test.each([
  ['the same', '赵六', ['赵六']],
  ['the next one', '孙七', ['赵六', '孙七']],
])('after an address whose reply got lost, %s is saved from a sheet that was closed', async (_, name, names) => {
  const phone = await openPhone({ at: '/pages/index/connect', signedIn: true })
  await phone.tap(/大棚控制器/)
  await phone.tap('立即购买')
  await phone.tap(/选择地址/)
  await phone.tap('添加地址')
  await phone.type('收货人', '赵六')
  await phone.type('手机号码', '13700137001')
  // The street marks the rows of each case, 赵六 or 赵六,孙七, for the query at the end.
  await phone.type('详细地址', names.join())
  await phone.type('邮政编码', '262700')
  await phone.tap(/^地区信息/)
  await phone.tap('确定')
  // The server stores the address although the user reads of a failure. Saving 赵六 again must
  // therefore not add a second row, while 孙七 must add one.
  phone.losesReply(addShippingAddress)
  await phone.tap('保存地址')
  await phone.see('网络请求失败')
  phone.recovers(addShippingAddress)

  // Closes the sheets from the innermost outwards, waiting for each to vanish before the next step
  // back.
  for (const panel of [/^添加地址$/m, /^选择地址$/m, '订单确认']) {
    await phone.see(panel)
    history.back()
    await phone.dontSee(panel)
  }
  await phone.tap('立即购买')
  await phone.tap(/选择地址/)
  await phone.see('赵六')
  await phone.tap('添加地址')
  await phone.type('收货人', name)
  // Only the name was typed anew. The other fields must have been kept, or the form would be
  // refused as incomplete.
  await phone.tap('保存地址')
  await phone.dontSee(/^添加地址$/m)
  const saved = await db.select().from(shippingAddresses).where(eq(shippingAddresses.street, names.join()))
  expect(saved.map(({ consignee }) => consignee)).toEqual(names)
})
