/*
 * Drives a simulated phone through the list of camera alerts and the page of a single alert, which
 * also opens from a link holding the alert as JSON.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { listCameraAlerts } from './operations'

test('a farmer reads what the cameras saw, day by day', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.tap('消息列表')
  await phone.see(/\d{4}-\d\d-\d\d\n(一号棚番茄|东地头大门)：/)
  await phone.see(/一号棚番茄：.+\n\d\d:\d\d:\d\d\n疑似病害 番茄早疫病/, /未知人员 陌生人/)
})

test('an alert is read from a link that carries it, and anything else is none', async () => {
  const at = '/pages/qingchou/message/messageDetail?info='
  const alert = { warnType: '0', warnBh: '番茄灰霉病', warnInfo: '叶片有灰霉' }
  const phone = await openPhone({ at: at + encodeURIComponent(JSON.stringify(alert)), signedIn: true })
  await phone.see('疑似病害: 番茄灰霉病', '叶片有灰霉')
  // This is valid JSON, so parsing doesn't throw; `alertIn` turns it away for having no string in
  // `warnBh`.
  const other = await openPhone({ at: `${at}null`, signedIn: true })
  await other.see('没有找到这条消息')
})

test('only an answer without alerts says that all is well', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/index/message', offline: true })
  await phone.see('网络连接失败')
  phone.network.offline = false
  phone.answers(listCameraAlerts, { code: 1, msg: '', result: '' })
  await phone.tap('重新加载')
  // The failure text already stands there before the tap, so the retry itself is awaited first;
  // otherwise the next check could pass on the old text.
  await expect.poll(() => phone.sent(listCameraAlerts)).toHaveLength(2)
  await phone.see('网络连接失败')
  phone.answers(listCameraAlerts, { code: 1, msg: '', result: { qingliaoWarnRuleList: [] } })
  await phone.tap('重新加载')
  await phone.see('还没有预警消息')
})
