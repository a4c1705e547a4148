/*
 * Shares things from the owner's showcase and then opens the shared link as a buyer would, so that
 * a link is judged by what it leads to. PUBLIC_ADDRESS is set inside vi.hoisted because it must be
 * there before the imports are evaluated.
 */
import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { farmGoods } from '../../../../server/features/profile/tables'
import { connect, db } from '../../../../tests/harness/servers'

/** Where the buyers' phones reach the servers; the farmer's own may have another way. */
const publicAddress = vi.hoisted(() => (process.env.PUBLIC_ADDRESS = 'https://farm.example'))

const goods = /红颜草莓[^]+56元\/kg/
const farm = /建国家庭农场[^]+05365268800/

// Each row holds the control to tap, its place among those with the same label, the title of the
// link, the card to tap, the address that it opens in the app, and what the buyer reads. Things
// without a page for buyers expect the farm's page.
test.each([
  ['分享', 0, '稷岚-建国家庭农场', '建国家庭农场', 'enterpriseH5Show?qiyeId=101', farm],
  ['分享', 1, '稷岚-建国家庭农场', '建国家庭农场', 'enterpriseH5Show?qiyeId=101', goods],
  ['分享红颜草莓', 0, '稷岚-建国家庭农场的红颜草莓', '红颜草莓', '', goods],
  ['分享草莓', 0, /^稷岚-草莓-\d+/, '草莓', 'Productdetails?plant_id=', farm],
  [/分享建国家草莓/, 0, '稷岚-草莓-绿色日光温室种植标准', /^建国家草莓/, 'Createastandard', farm],
  ['分享辣椒', 0, '稷岚-辣椒-种植追溯信息', '辣椒', 'productApp?plant_id=104', /辣椒[^]+给种植户留言/],
])('%s (%i) sends a buyer to what it names', async (control, place, title, card, opened, shown) => {
  const share = vi.fn().mockResolvedValue(undefined)
  const phone = await openPhone({ at: '/pages/my/Enterpriseshow/Enterpriseshow', signedIn: true })
  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), { share }))
  await phone.tap(control, place)
  await phone.tap('微信')
  await phone.see('分享成功')
  await phone.tap('确定')
  await phone.tap(card)
  await phone.isAt(opened)

  const [link] = share.mock.lastCall as [{ title: string; url: string }]
  expect(link.title).toMatch(title)
  expect(new URL(link.url).origin).toBe(publicAddress)
  expect(await follow(link.url)).toMatch(shown)
})

test('what buyers cannot trace is not shared as if they could', async () => {
  const phone = await openPhone({ at: '/pages/my/Enterpriseshow/Enterpriseshow', signedIn: true })
  await phone.tap('分享黄瓜')
  // Matches finish_state 3 in traceLink; the tomatoes below match 2, which leads to offerCodes.
  await phone.see('这批黄瓜已下架')
  await phone.tap('确定')
  await phone.tap('分享番茄', 2)
  await phone.see('这批番茄还没有追溯码')
  await phone.tap('去激活')
  await phone.isAt('productRelise?plantInfoId=105')
  await phone.dontSee('请选择分享方式')
})

test('without goods there is no shop to share', async () => {
  await db.delete(farmGoods)
  const phone = await openPhone({ at: '/pages/my/Enterpriseshow/Enterpriseshow', signedIn: true })
  // Seeing the other sections first makes sure that the shop isn't missing merely because nothing
  // has loaded.
  await phone.see('秀企业', '秀种植')
  await phone.dontSee('秀商城')
})

/** What a buyer sees who taps a shared link. */
async function follow(link: string) {
  const [, at] = link.split('#')
  // Links from linkTo carry the app's page after the #. A link without one is fetched from the
  // server and read as text.
  if (!at) return (await connect()(link)).text()
  const buyer = await openPhone({ at })
  await buyer.see(/联系方式|元\/kg/)
  return buyer.screen()
}
