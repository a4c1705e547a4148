/*
 * Looks things up in the registries on a simulated phone, from the search to the registration.
 * Server answers are replaced or made to fail, then recover, to show that rows and errors belong
 * to the latest text.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { searchEnterpriseRegistry, searchPesticideRegistry, searchSeedRegistry } from './operations'
import { recordSearchTerm } from '@/features/search/operations'

const pesticides = '/pages/services/search/pesticides/pesticides'
const enterprises = '/pages/services/search/Integratedquery/enterprisequery/enterprisequery'

test.each([
  ['种子查询', '西红柿', /普罗旺斯/, ['品种名称：', '普罗旺斯', 'GPD番茄']],
  ['化肥查询', '黄腐酸钾', /矿源黄腐酸钾/, ['经营许可证：', '矿源黄腐酸钾', '粉剂']],
  ['农药查询', '75%百菌清', /75%百菌清可湿性粉剂/, ['剂型：', '可湿性粉剂', '番茄斑枯病']],
  ['企业查询', '耘盾', /潍坊耘盾作物科学有限公司/, ['法人：', '陈国栋', '在营（开业）']],
])('a farmer in the shop looks up by %s what stands on the bag', async (tile, typed, row, known) => {
  const phone = await openPhone({ at: '/pages/services/services' })
  await phone.tap(tile)
  await phone.see('请输入查询条件...')
  await phone.type('输入关键字搜索', typed)
  await phone.tap('搜索')
  await phone.tap(row)
  await phone.see(...known)
  await phone.tap('返回')
  // The list has to be there still after the return, without a new search.
  await phone.control(row)
})

test('nothing of an earlier search stands under a new text, whatever becomes of it', async () => {
  const phone = await openPhone({ at: enterprises })
  const search = async (text: string) => {
    await phone.type('输入关键字搜索', text)
    await phone.tap('搜索')
  }
  await search('寿光')
  await phone.see('寿光畦丰种业有限公司')
  await search('火星')
  await phone.see('没有查到相关的企业', '请输入查询条件...')

  // Three answers that can't be used: one that parses but holds a null, one without any text, and
  // one that breaks off. Each has to end as a failure, not as an empty list.
  for (const info of ['[{"name":"寿光","row1":null}]', undefined, '{']) {
    await search('寿光')
    await phone.see('寿光畦丰种业有限公司')
    phone.answers(searchEnterpriseRegistry, { info })
    await search('济南')
    await phone.see('查询失败，请稍后重试')
    await phone.dontSee('寿光畦丰种业有限公司')
    phone.recovers(searchEnterpriseRegistry)
    // Repeats the search for 济南, the text that failed.
    await phone.tap('重新加载')
    await phone.see('济南禾垄种业有限公司')
  }

  phone.fails(searchEnterpriseRegistry)
  await search('火星')
  await phone.see('查询失败，请稍后重试')
  phone.recovers(searchEnterpriseRegistry)
  await phone.tap('重新加载')
  await phone.see('没有查到相关的企业')

  // This registry isn't asked without a text, so the count must stay.
  const asked = phone.sent(searchEnterpriseRegistry).length
  await search('')
  await phone.see('请输入查询条件...')
  expect(phone.sent(searchEnterpriseRegistry)).toHaveLength(asked)
})

test('a long answer is drawn as far as somebody scrolls', async () => {
  const phone = await openPhone({ at: pesticides })
  // Pesticides may be searched without a text.
  await phone.tap('搜索')
  await phone.see('上拉显示更多')
  const rows = () => phone.controls(/登记证号/).length
  expect(rows()).toBe(20)
  // Goes on while the last pull filled its page: 20, 40, 60. It ends at the first count that falls
  // short, such as 87 where 100 was due.
  for (let page = 2; rows() === (page - 1) * 20; page++) {
    phone.pullUp()
    await phone.rest()
  }
  await phone.see('我是有底线的')
  expect(rows()).toBeGreaterThan(80)
  // All rows came with one request; scrolling only draws more of them.
  expect(phone.sent(searchPesticideRegistry)).toHaveLength(1)
})

test('what a user looked for among the seeds stands in their history', async () => {
  const phone = await openPhone({ at: '/pages/services/search/seed/seed', signedIn: true })
  await phone.type('输入关键字搜索', '济麦')
  await phone.tap('搜索')
  await phone.see('济麦22')
  expect(phone.sent(searchSeedRegistry)[0]!.fields).toEqual({ t: 'find_zz', keyword: '济麦' })
  expect(phone.sent(recordSearchTerm).map(({ fields }) => fields.business_tag)).toContain('tag_seed_add')
})
