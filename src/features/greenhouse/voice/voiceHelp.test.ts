/*
 * Switches one greenhouse on and then another, and checks that closing the help leaves the switch
 * on and that a typed name does not carry over to the next.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'

test('a greenhouse that is switched on tells what can be said to it', async () => {
  const phone = await openPhone({ at: '/pages/wlServices/agricultural/voice/voice' })
  await phone.tap('二号大棚')
  await phone.see('《二号大棚》语音控制指令', '土豆棚停止浇水')
  await phone.type('请输入大棚名字', '土豆棚')
  await phone.tap('关闭')
  await phone.dontSee('语音控制指令')
  await phone.seeSwitch('二号大棚', true)

  await phone.tap('二号大棚')
  await phone.tap('一号大棚')
  await phone.see('《一号大棚》语音控制指令')
  expect(await phone.control('请输入大棚名字')).toHaveProperty('value', '')
})
