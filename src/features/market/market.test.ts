/*
 * Walks through the market pages on a simulated phone: price list, subscriptions, provinces,
 * search and the list of markets. The first test reads a price off the page and looks for it on
 * the next one, so it doesn't depend on a fixed figure. For provinces without data,
 * `phone.answers` puts an empty result in place of the servers' reply.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { listProvinceMarkets, listProvinceQuotes } from './operations'
import { chargeBeans } from '@/shell/operations'

const home = '/pages/market/marketList'
/**
 * Code 1 is success, so the page meets an empty result and not a refusal.
 */
const nothing = (result: object) => ({ code: 1, msg: '', result })

test('a farmer reads what a crop brings, where it brings that, and follows another one', async () => {
  const phone = await openPhone({ at: home, signedIn: true })
  const tile = await phone.control(/^番茄.*元\/kg$/)
  // Takes the figure with 元 but without the unit: "番茄 4.2元/kg" would give "4.2元". A tile without a
  // price makes the destructuring throw and so fails the test.
  const [price] = /[\d.]+元/.exec(tile.textContent)!
  await phone.tap(/^番茄.*元\/kg$/)
  await phone.isAt('/pages/market/marketDetail/marketDetail?type2name=番茄')
  await phone.see('近30天', '平均价')
  expect((await phone.control(/批发市场/)).textContent).toContain(price)
  await phone.tap(/批发市场/)
  // This page counts by 斤, half a kilogram, so its figure isn't compared with the price per
  // kilogram above.
  await phone.see('果蔬', /番茄[\d.]+元\/斤/)
  await phone.tap('返回')
  await phone.tap('返回')

  await phone.tap('+订阅')
  await phone.tap('茄子')
  await phone.isAt(home)
  await phone.control(/^茄子.*元\/kg$/)
})

test('a price from the list costs a user beans once a day, and a guest the login', async () => {
  const phone = await openPhone({ at: home, signedIn: true })
  async function look() {
    await phone.tap(/^黄瓜.*前$/)
    await phone.isAt('/pages/market/marketDetail/marketDetail?type2name=黄瓜')
    await phone.tap('返回')
  }
  await look()
  await look()
  // The second look sends no charge at all, so the phone itself has to know that the first one was
  // paid for.
  expect(phone.sent(chargeBeans)).toHaveLength(1)
  await phone.see(/足迹\n黄瓜/)

  const guest = await openPhone({ at: home })
  await guest.see('您还没有订阅')
  await guest.tap(/^黄瓜.*前$/)
  await guest.isAt('/pages/login/login')
})

test('prices of a province stand in place of those of the country, until somebody turns back', async () => {
  const phone = await openPhone({ at: home })
  await phone.tap('全国')
  // Has to be set before the province is tapped, as that tap sends the request.
  phone.answers(listProvinceQuotes, nothing({ sheng: [] }))
  await phone.tap('河南')
  await phone.see('当前省份暂无数据！')
  // The button now bears the chosen province's name, so this opens the chooser again.
  await phone.tap('河南')
  await phone.tap('全国')
  await phone.control(/^黄瓜.*前$/)

  await phone.tap('请输入搜索内容')
  await phone.type('输入关键字搜索', '土豆')
  await phone.tap('搜索')
  // 土豆 and 马铃薯 are two names for the potato; the search has to find the product by the one that it
  // isn't listed under.
  await phone.control(/^马铃薯/)
  await phone.type('输入关键字搜索', '石头')
  await phone.tap('搜索')
  await phone.see('没有找到相关产品的价格')
})

test('the nearest markets come first; whoever doesn’t tell where they are sees all', async () => {
  const phone = await openPhone({ at: '/pages/market/supermarket/supermarket' })
  await phone.control(/^寿光蔬菜批发市场/)
  await phone.dontSee('km')
  await phone.tap('全国')
  phone.answers(listProvinceMarkets, nothing({ market: [] }))
  await phone.tap('河南')
  await phone.see('暂无此市场数据')

  // Without a position, a toast says why no near markets are shown.
  await phone.tap('我周围的')
  await phone.see('这个浏览器不支持定位', '寿光蔬菜批发市场')

  const position = { coords: { longitude: 113.6, latitude: 34.7 } }
  const geolocation = { getCurrentPosition: (take: (found: typeof position) => void) => take(position) }
  // Has to come after the tap above, which counts on a browser without a position.
  Object.defineProperty(navigator, 'geolocation', { value: geolocation, configurable: true })
  await phone.tap('我周围的')
  // The position lies in Zhengzhou (郑州), so a market there has to come first, with its distance.
  expect((await phone.control(/批发市场/)).textContent).toMatch(/郑州.*约\d+km/)
})
