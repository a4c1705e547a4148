/*
 * Takes one watering rule through its editor twice: first it is created after several failed
 * attempts, then it is reopened and turned into a rule that stops the water. The stored row is
 * compared after each pass.
 */
import { expect, test } from 'vitest'
import { wateringRules } from '../../../../server/features/greenhouse/tables'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { createWateringRuleLegacy } from '../operations'

const editor = '/pages/wlServices/agricultural/Control/Control'

test('a rule waters for a time of its own, and later stops the watering', async () => {
  const phone = await openPhone({ signedIn: true, at: `${editor}?ruleid=7&createby=1` })
  await phone.tap(/自定义/)
  await phone.tap('确定')
  await phone.see('请输入浇水时间')
  await phone.type('请输入浇水时间', '90')
  // The 90 is in minutes: it is shown as 1.5 hours and stored as 5400 seconds.
  await phone.tap('确定')
  await phone.see('1.5小时')
  await phone.tap('多条触发')
  await phone.tap('完成配置')
  await phone.see('规则名称不能为空')

  await phone.type('请输入规则名称', '早上浇水')
  phone.fails(createWateringRuleLegacy)
  await phone.tap('完成配置')
  await phone.see('网络连接失败，请稍后重试')
  phone.answers(createWateringRuleLegacy, { code: 0, msg: '服务器繁忙', result: '' })
  await phone.tap('完成配置')
  await phone.see('服务器繁忙')
  // A refused rule leaves the editor open with its input, so the next tap can send it again.
  await phone.isAt(editor)
  phone.recovers(createWateringRuleLegacy)
  await phone.tap('完成配置')
  await phone.isAt('/pages/index/cloudDevice')
  const [rule] = await db.select().from(wateringRules)
  expect(rule).toMatchObject({
    name: '早上浇水',
    ruleId: '7',
    isOn: true,
    triggerType: 2,
    openState: '01',
    seconds: 5400,
  })

  // The editor takes the rule from the phone's storage. The 45 minutes differ from the stored 5400
  // seconds on purpose, so seeing them shows where they came from.
  const equipment = {
    rule_config_name: '早上浇水',
    rule_config_time: 45,
    rule_config_open_state: '01',
    rule_config_trigger_type: 2,
  }
  const later = await openPhone({ signedIn: true, at: `${editor}?id=${rule!.id}`, storage: { equipment } })
  await later.see('45分钟')
  await later.tap(/停止/)
  await later.tap('修改')
  await later.isAt('/pages/index/cloudDevice')
  // A rule that stops the water has no duration, so `seconds` becomes null.
  expect(await db.select().from(wateringRules)).toMatchObject([{ openState: '00', seconds: null, isOn: false }])
})
