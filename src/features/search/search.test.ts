/*
 * Plays searches through the phone harness, from typing a term to its hits, their pages, the
 * history of terms and failed requests. Each test opens a phone of its own, and what `fails`,
 * `recovers` and `answers` set for `searchAll` counts for the searches after it, so their place
 * among the taps matters.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { recordSearchTerm, searchAll } from './operations'

const everything = '/pages/services/search/searchall/searchall'
const oneKind = '/pages/services/search/Hotsearch/Hotsearch'

test('a guest types a crop once, finds everything about it, and opens it', async () => {
  const phone = await openPhone({ at: '/pages/index/index' })
  await phone.tap('搜索')
  await phone.see('稷岚热搜', '草莓白粉病')
  await phone.type('输入关键字搜索', '西红柿')
  await phone.tap('搜索')
  await phone.see('市场价格', '种植标准', '日光温室')
  // A guest's term isn't sent for recording, whereas the signed-in search further down sends one.
  expect(phone.sent(recordSearchTerm)).toEqual([])

  const ways = {
    价格: /上海果蔬批发市场/,
    标准: /番茄.*绿色/,
    渠道: /路\d+号/,
    农技: /防番茄灰霉病/,
    问答: /条回复/,
    市场: /寿光蔬菜批发市场/,
    供求: /普罗旺斯番茄/,
    圈子: /第一穗果开始转色/,
  }
  for (const [kind, row] of Object.entries(ways)) {
    // For 价格 this matches a tab such as 价格(20+) or 价格(3), but no row that merely contains the
    // word.
    await phone.tap(new RegExp(`^${kind}\\(\\d+\\+?\\)$`))
    await phone.tap(row)
    // The lookahead refuses an address with `searchall` anywhere in it, so this holds only once
    // the search page has been left.
    await phone.isAt(/^(?!.*searchall)/)
    await phone.rest()
    // Checked after `rest`, when a late redirect to the login would have happened. `kind` names
    // the failing tab in the report.
    expect(phone.page, kind).not.toMatch(/login/)
    await phone.dontSee('没有找到', '重新加载')
    await phone.tap('返回')
  }
  await phone.tap('病害(20+)')
  await phone.see('早疫病')
  // Diseases are listed as plain text: the name can be seen, but there is nothing to tap.
  expect(phone.controls(/早疫病/)).toEqual([])

  await phone.type('输入关键字搜索', '')
  await phone.dontSee('病害(20+)')
  await phone.see('稷岚热搜')
})

test('the answer stands on top, and a list goes on where more was found', async () => {
  const phone = await openPhone({ at: everything })
  const search = async (text: string) => {
    await phone.type('输入关键字搜索', text)
    await phone.tap('搜索')
  }
  await search('番茄晚疫病打什么药')
  await phone.see('用药：687.5克/升氟菌·霜霉威悬浮剂')
  await search('寿光蔬菜批发市场')
  await phone.tap(/^寿光蔬菜批发市场/)
  await phone.isAt(/marketinfo/)
  await phone.tap('返回')

  await search('番茄')
  await phone.tap('价格(20+)')
  await phone.see('上拉显示更多')
  phone.pullUp()
  await phone.see('我是有底线的')
  // The first 20 prices and the 12 that pulling up adds.
  expect(phone.controls(/元\/kg/)).toHaveLength(32)
})

test('what was typed can be searched again with a tap, until it is cleared', async () => {
  const phone = await openPhone({ at: '/pages/services/services', signedIn: true })
  await phone.tap('综合查询')
  await phone.type('输入关键字搜索', '火箭')
  await phone.tap('搜索')
  await phone.see('抱歉，没有找到相关信息')
  await phone.type('输入关键字搜索', ' ')
  await phone.tap('搜索')
  await phone.see('请输入有效内容')

  // The term has to outlast a restart, since the next tap relies on the history.
  await phone.restart()
  await phone.tap('火箭')
  await phone.see('抱歉，没有找到相关信息')
  expect(phone.sent(recordSearchTerm)).toHaveLength(1)
  await phone.type('输入关键字搜索', '')
  await phone.tap('清理搜索历史')
  await phone.tap('确定')
  await phone.dontSee('搜索历史')
  await phone.rest()
  await phone.restart()
  await phone.see('稷岚热搜')
  await phone.dontSee('搜索历史')
})

test('of a search that failed or was refused, nothing of the one before remains', async () => {
  const phone = await openPhone({ at: everything })
  const search = async (text: string) => {
    await phone.type('输入关键字搜索', text)
    await phone.tap('搜索')
  }
  await search('番茄')
  // Leaves another tab than the first one open, so that the failure has hits and a chosen tab to
  // clear away.
  await phone.tap(/^标准/)
  phone.fails(searchAll)
  await search('黄瓜')
  await phone.see('查询失败，请稍后重试')
  await phone.dontSee('综合', /标准\(/)

  phone.recovers(searchAll)
  await phone.tap('重新加载')
  await phone.see('综合', '黄瓜')
  // Unlike `fails`, this is a reply that arrives but carries a refusal, with an empty text where
  // the lists belong. The user reads the same message.
  phone.answers(searchAll, { code: 0, msg: '', result: '' })
  await search('番茄')
  await phone.see('查询失败，请稍后重试')
  await phone.dontSee('综合', /标准\(/)
})

test('what has no price is neither shown nor counted, and a missing list is an empty one', async () => {
  const phone = await openPhone({ at: everything })
  const quote = (market: string, price: string) => ({ type2_name: '番茄', market, price, DATETIME: '刚刚' })
  // A missing price comes as the text 'null'. Of these three quotes only 丙 at 6.5 is left, hence
  // 价格(1).
  const marketPriceresult = [quote('甲', 'null'), quote('乙', 'null'), quote('丙', '6.5')]
  phone.answers(searchAll, { code: 1, msg: '', result: { marketPriceresult, channelresult: null } })
  await phone.type('输入关键字搜索', '番茄')
  await phone.tap('搜索')
  await phone.see('价格(1)', '丙', '没有搜索到相应的种植标准')
  await phone.dontSee('甲', '乙')
})

test('one kind goes on page by page, and asks again for the one that never came', async () => {
  const phone = await openPhone({ at: `${oneKind}?seartype=7&searchKey=番茄多少钱&passagewayType=2` })
  await phone.see('上海果蔬批发市场')
  expect(await phone.control('搜价格')).toHaveProperty('value', '番茄多少钱')
  expect(document.activeElement).toBe(document.body)
  const rows = () => phone.controls(/元\/kg/).length
  expect(rows()).toBe(20)
  phone.fails(searchAll)
  phone.pullUp()
  await phone.see('点击重试')
  phone.recovers(searchAll)
  await phone.tap(/点击重试/)
  await phone.see('我是有底线的')
  // The retry fetches just the page that failed: 20 rows and 12 more make 32.
  expect(rows()).toBe(32)

  await phone.tap('搜索')
  await phone.rest()
  // A new search starts again from the first page instead of adding to the 32 rows.
  expect(rows()).toBe(20)
  expect(phone.stored('tag_searchall_marketPrice_null')).toEqual([{ content: '番茄多少钱' }])
})
