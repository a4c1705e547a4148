import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test.each([
  ['/pages/services/service/base/editor/editor', '地块名', '北坡新地'],
  ['/pages/qingchou/device/addDevice?id=QC2402', '设备名称', '东头青畴'],
  ['/pages/wlServices/agricultural/Control/Control', '请输入规则名称', '早上浇水'],
  ['/pages/wlServices/agricultural/Inside/addFertigation?id=SF01', '名称', '东棚水肥机'],
])('what was typed on %s survives a reload, and goes when the page is left', async (page, field, text) => {
  const phone = await openPhone({ at: page, signedIn: true })
  await phone.type(field, text)
  await phone.restart()
  expect(await phone.control(field)).toHaveProperty('value', text)
  await phone.tap('返回')
  await phone.rest()
  expect(Object.values(sessionStorage).join()).not.toContain(text)
})
