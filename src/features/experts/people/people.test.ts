/*
 * Follows a farmer on a simulated phone from an answer to the expert behind it, and through the
 * directory of experts by field. The recorded requests are checked besides the screen, as a
 * needless one would not show there.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { listExpertAnswers, listExperts } from '../operations'

test('from a question, a farmer finds who answered it, what else they know, and can ask them', async () => {
  const phone = await openPhone({ at: '/pages/Question/answer/answerlist/answerlist?infoId=105&typeId=2' })
  await phone.tap(/王建国/)
  await phone.isAt('/pages/Question/circle/CircleSummary/CircleSummary')
  await phone.tap('返回')
  await phone.tap(/周明远/)
  await phone.see('专业领域：越冬番茄、黄瓜', '擅长种类：番茄、黄瓜、草莓')
  await phone.tap('专家问答')
  await phone.see('连着阴了三天')
  await phone.tap('专家简介')
  await phone.tap('向他提问')
  await phone.see(/求助专家\s*周明远/)
})

test('the directory begins with the field that its link names, and asks for all experts at once', async () => {
  const phone = await openPhone({ at: '/pages/Question/expert/Concerned/Concerned?id=4' })
  await phone.see('土壤专家(3位)')
  await phone.tap('植保专家')
  await phone.see('植保专家(3位)')
  await phone.dontSee('吴秋霞')
  // Changing from 土壤专家 to 植保专家 must pick from the experts already loaded, so the count stays at 1.
  expect(phone.sent(listExperts)).toHaveLength(1)
  await phone.tap('向范晓梅提问')
  await phone.see(/求助专家\s*范晓梅/)
})

test('nothing is asked for an expert whom no link names', async () => {
  const phone = await openPhone({ at: '/pages/Question/expert/expertsanswer/expertsanswer?eid=' })
  await phone.see('未获取到相关专家信息')
  // Lets the phone come to rest first; a request sent late would otherwise slip past the check
  // below.
  await phone.rest()
  expect(phone.sent(listExpertAnswers)).toEqual([])
})
