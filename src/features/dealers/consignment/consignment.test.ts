/*
 * Takes one offer through its whole life on a simulated phone: refused while incomplete, sent,
 * listed, corrected and deleted. The steps share one session and build on one another, so their
 * order matters. At the end a new form must be empty again except for the user's own contact
 * details.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { addConsignmentSale, loadUserContactForSale } from './operations'

test('what a farmer offers keeps their own words, and stands in their list', async () => {
  const phone = await openPhone({ at: '/pages/services/search/channel/channel', signedIn: true })
  await phone.tap(/我要代卖/)
  await phone.tap('完成提交')
  await phone.see('请输入商品名称')
  await phone.type('您要卖的商品', '带花黄瓜')
  // The second round matters: by then 其他 holds 300箱, which tapping 2万 has to clear.
  for (const chosen of ['1万', '2万']) {
    await phone.tap(chosen)
    expect(await phone.control('其他')).toHaveProperty('value', '')
    await phone.type('其他', '300箱')
    expect((await phone.control(chosen)).getAttribute('aria-pressed')).toBe('false')
  }

  await phone.type('数量', '0.8')
  const name = await phone.control('姓名')
  expect(name).toHaveProperty('value', '王建国')
  await phone.type('姓名', '王嫂')
  // What was typed stays when the user comes back from another app.
  document.dispatchEvent(new Event('visibilitychange'))
  await phone.rest()
  // A second request shows that the contacts were loaded again, so 王嫂 stayed because it differs
  // from the name last loaded, not because nothing arrived.
  expect(phone.sent(loadUserContactForSale).length).toBeGreaterThan(1)
  expect(name).toHaveProperty('value', '王嫂')

  phone.fails(addConsignmentSale)
  await phone.tap('完成提交')
  await phone.see('网络错误')
  phone.recovers(addConsignmentSale)
  await phone.tap('完成提交')
  await phone.isAt('/pages/services/search/substitutesale/substitute')
  await phone.tap(/^带花黄瓜/)
  await phone.see('商品数量：300箱', '联系人：王嫂', '预计价格：0.8元/公斤')

  await phone.tap('修改')
  await phone.type('电话', 'abc')
  await phone.tap('完成提交')
  await phone.see('电话号码不对')
  await phone.type('电话', '0536-5268800')
  // A bare number is shown with 公斤, whereas 300箱 kept its own unit.
  await phone.tap('2000')
  await phone.tap('完成提交')
  await phone.tap(/^带花黄瓜/)
  await phone.see('商品数量：2000公斤', '0536-5268800', '联系人：王嫂')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.see('删除成功')
  await phone.isAt('/pages/services/search/substitutesale/substitute')
  await phone.dontSee('带花黄瓜')
  await phone.tap('返回')
  await phone.isAt('/pages/services/search/channel/channel')
  await phone.tap(/我要代卖/)
  await phone.rest()
  expect(await phone.control('您要卖的商品')).toHaveProperty('value', '')
  expect(await phone.control('姓名')).toHaveProperty('value', '王建国')
})
