import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { loadEnterpriseProfile, saveEnterpriseProfile } from '../operations'

const editor = '/pages/services/businessmanagement/enterprise/enterprise'

test('what an owner changes is what visitors read, and what visitors need can not be left out', async () => {
  const phone = await openPhone({ at: editor, signedIn: true })
  await phone.type('联系人：', '')
  await phone.tap('联系方式：')
  await phone.see('联系人不能为空')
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
  await visitor.see(/每批都能扫码溯源/)
})

test('whoever has no enterprise is asked to found one, and can share it at once', async () => {
  const phone = await openPhone({
    at: '/pages/my/newEnterpriseShow/newEnterpriseShow',
    signedIn: true,
    storage: { qiyeIds: [9] },
  })
  await phone.see('您还不是企业用户是否先创建企业')
  await phone.tap('确定')
  await phone.type('企业名称', '老王果园')
  await phone.type('联系人', '老王')
  await phone.type('联系方式', '13800138000')
  await phone.tap('创建企业')
  await phone.see('联系地址不能为空')
  await phone.type('联系地址', '寿光市')
  await phone.tap('创建企业')
  await expect.poll(() => phone.stored('qiyeIds')).toHaveLength(2)
  expect(phone.sent(saveEnterpriseProfile)).toHaveLength(2)
  expect(phone.sent(loadEnterpriseProfile)).toHaveLength(1)
})
