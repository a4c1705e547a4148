/*
 * Follows an enterprise from its founding through its editor to what buyers read of it, with
 * phones that can go offline, lose replies or be restarted halfway. Several tests empty or delete
 * seeded rows first to reach the state of a newcomer. The rows are read afterwards where the
 * screen alone couldn't show that nothing was doubled or lost.
 */
import { expect, test, vi } from 'vitest'
import { newIdempotencyKey } from '../../../../tests/harness/farmer'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { enterprises, farmGoods } from '../../../../server/features/profile/tables'
import { listUserEnterprises } from '@/features/login/operations'
import { ask } from '@/shell/ask'
import { saveEnterpriseProfile } from '../operations'

const code = '/pages/my/newEnterpriseShow/newEnterpriseShow'
const editor = '/pages/services/businessmanagement/enterprise/enterprise'

test('what an owner changes is what visitors read, and takes nothing back that another phone has changed', async () => {
  const phone = await openPhone({ at: editor, signedIn: true })
  await phone.type('联系人：', '')
  // Moving on to another field is enough to make the editor check what was typed and, if it
  // passes, save it.
  await phone.tap('联系方式：')
  await phone.see('联系人不能为空')
  // Plays the other phone: it changes the product text while the editor here is open with the old
  // one. The visitor must still read the new text after this phone has saved the name and the
  // contact.
  await ask(saveEnterpriseProfile, { qiyeId: 101, product: '草莓，每批都能扫码溯源' }, newIdempotencyKey())
  await phone.type('企业名称：', '建国草莓园')
  await phone.type('联系人：', '李秀兰')
  await phone.tap('联系方式：')
  await phone.see('保存成功')
  await phone.dontSee('联系人不能为空')

  const visitor = await openPhone({
    at: '/pages/H5ShareView/EnterpriseShow/enterpriseH5Show/enterpriseH5Show?qiyeId=101&uid=100001&t=1',
  })
  await visitor.see('建国草莓园', '李秀兰', /三代人种大棚/)
  await visitor.tap('产品简介')
  await visitor.see('草莓，每批都能扫码溯源')
  // A buyer has nothing to do in the app.
  expect(visitor.controls('返回')).toHaveLength(0)
  await visitor.tap('商城信息')
  await visitor.see('普罗旺斯番茄', '12元/kg')
  await visitor.tap('企业信息')
  // The goods vanish while the visitor has the page open, so it takes a restart to load the farm
  // again without them.
  await db.delete(farmGoods)
  await visitor.restart()
  await visitor.tap('商城信息')
  await visitor.see('该企业没有开通商城')

  const reduced = '/pages/H5ShareView/enterpriseMIniShow/enterpriseMIniShow'
  const other = await openPhone({ at: `${reduced}?qiyeId=101&uid=100001` })
  await other.see('建国草莓园', '李秀兰')
  // The reduced page shows the same enterprise but offers no way to the shop.
  expect(other.controls('商城信息')).toEqual([])
  const lost = await openPhone({ at: `${reduced}?qiyeId=999&uid=` })
  await lost.see('没有找到这家企业')
})

test('what a newcomer types is kept until it is saved, and beside the code stands what buyers miss', async () => {
  await db.update(enterprises).set({ contact: '', phone: '', address: '' })
  const phone = await openPhone({ at: code, signedIn: true })
  await phone.see('买家还看不到您的联系人、联系方式、联系地址')
  await phone.tap('去填写')
  phone.fails(saveEnterpriseProfile)
  await phone.type('联系方式：', '13800138000')
  await phone.tap('联系地址：')
  await phone.see('还没有保存')

  phone.recovers(saveEnterpriseProfile)
  // Nothing is typed again: the number kept from the failed save has to be sent after the restart
  // without the user's help.
  await phone.restart()
  await phone.see('保存成功')
  await phone.tap('返回')
  // Of the three fields emptied at the start, the phone number is filled by now, so only two are
  // still named.
  await phone.see('买家还看不到您的联系人、联系地址')
})

test('the code can be scanned where there is no network', async () => {
  const phone = await openPhone({ at: code, signedIn: true })
  // Waits until the page has loaded once, since the same text is expected again without a network.
  await phone.see('请填写')
  phone.network.offline = true
  await phone.restart()
  await phone.see('扫码查看更多企业详情', '请填写')

  // It is there even if the page was never opened before.
  const another = await openPhone({ at: code, signedIn: true, storage: { qiyeIds: [101] }, offline: true })
  // The stored qiyeIds are enough to draw the code without asking the servers. The profile can't
  // be loaded, so the error stands beside the code.
  await another.see('扫码查看更多企业详情', '网络连接失败')
})

test('a first brief is saved although the name, which stood in its place, has changed meanwhile', async () => {
  await db.update(enterprises).set({ brief: '' })
  const phone = await openPhone({ at: editor, signedIn: true })
  phone.fails(saveEnterpriseProfile)
  await phone.type('请输入公司简介', '四座日光温室')
  await phone.tap('联系方式：')
  await phone.see('还没有保存')
  phone.recovers(saveEnterpriseProfile)
  // Changes the name between the failed save of the brief and the next one, which must still carry
  // the brief.
  await phone.type('企业名称：', '王家草莓园')
  await phone.tap('联系方式：')
  await phone.see('保存成功')
  await phone.rest()
  // toMatchObject compares the length of arrays too, so this also proves that there is still just
  // one enterprise.
  expect(await db.select().from(enterprises)).toMatchObject([{ name: '王家草莓园', brief: '四座日光温室' }])
})

test('whoever has no enterprise founds one, however often they ask for it, and can share it at once', async () => {
  await db.delete(enterprises)
  const phone = await openPhone({ at: '/pages/index/index', signedIn: true })
  await phone.tap('秀秀')
  await phone.see('您还不是企业用户是否先创建企业')
  await phone.tap('确定')
  await phone.tap('创建企业')
  await phone.see('企业名称不能为空')
  // With the reply lost, the phone can't tell whether the enterprise exists. The next try uses
  // another name and must lead to the editor without leaving a second row.
  phone.losesReply(saveEnterpriseProfile)
  await phone.type('企业名称', '老王果园')
  await phone.tap('创建企业')
  await phone.see('网络连接失败')
  phone.recovers(saveEnterpriseProfile)
  // The phone can't ask for the ids of the user's enterprises either, so the editor opens without
  // its data and needs the reload below.
  phone.fails(listUserEnterprises)
  await phone.type('企业名称', '老王的果园')
  await phone.tap('创建企业')
  await phone.isAt(editor)
  expect(await db.$count(enterprises)).toBe(1)

  phone.recovers(listUserEnterprises)
  await phone.tap('重新加载')
  await phone.type('企业名称：', '王家果园')
  await phone.tap('返回')
  await phone.tap('秀秀')
  await phone.see('王家果园')
  const share = vi.fn().mockResolvedValue(undefined)
  // The stub inherits from the real navigator, so share is replaced without changing that object.
  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), { share }))
  await phone.tap('分享')
  await phone.tap('微信')
  await phone.see('分享成功')
  // The text is what briefOf gives for an enterprise without a brief: 欢迎了解 followed by the name.
  expect(share).toHaveBeenCalledWith({
    title: '稷岚-王家果园',
    text: '欢迎了解王家果园',
    url: expect.anything() as string,
  })
})

test('whoever founds on two phones at once has one enterprise', async () => {
  await db.delete(enterprises)
  await openPhone({ signedIn: true })
  // Each request has a key of its own, so neither passes for a repeat of the other. That a user
  // has one enterprise must hold even so.
  await Promise.all(
    ['老王果园', '王家果园'].map((entername) =>
      ask(saveEnterpriseProfile, { qiyeId: '', entername }, newIdempotencyKey()),
    ),
  )
  expect(await db.$count(enterprises)).toBe(1)
})

test('whoever has left the page is not asked whether to found an enterprise', async () => {
  await db.delete(enterprises)
  const phone = await openPhone({ at: '/pages/index/index', signedIn: true })
  let answer!: () => void
  // Holds the answer back until the test calls answer(), which is set only once the page has
  // asked. That leaves time to go back first.
  phone.network.answer(listUserEnterprises, async (askServers) => {
    await new Promise<void>((resolve) => (answer = resolve))
    return askServers()
  })
  await phone.tap('秀秀')
  await phone.isAt(code)
  await phone.tap('返回')
  await phone.isAt('/pages/index/index')
  // The answer now meets a page that is no longer the current one, so useEnterpriseReader must
  // return without calling offerToFound.
  answer()
  await phone.rest()
  await phone.dontSee('您还不是企业用户')
})
