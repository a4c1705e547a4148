/*
 * Leaves the home page for a service, an article and a topic, and checks on the way back that the
 * chosen tab still shows its articles.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('the home leads to a service, to an article and to more of them, and stays as it was left', async () => {
  const phone = await openPhone({ at: '/pages/index/index' })
  await phone.tap('算盘')
  await phone.tap(/^流通成本计算器/)
  await phone.isAt('/pages/services/businessmanagement/Currentcost/Currentcost')
  await phone.tap('返回')
  await phone.tap('返回')

  await phone.tap('政策')
  await phone.tap(/大棚保险怎么买/)
  await phone.isAt('/pages/services/search/guidance/articleDetail')
  await phone.see('报案')
  await phone.tap('返回')
  await phone.see('大棚保险怎么买')

  await phone.tap('更多')
  await phone.tap(/^市场新品种/)
  // Here classify is a place in articleTopics, where 1 is 市场新品种, and not the class of an article.
  await phone.isAt('/pages/services/information/model?classify=1')
  await phone.see('三个草莓品种怎么选')
})

test('a service opens with what its tile says of it', async () => {
  const phone = await openPhone({ at: '/pages/services/services' })
  await phone.tap('植保专家')
  await phone.isAt('/pages/Question/expert/Concerned/Concerned?id=3')
})
