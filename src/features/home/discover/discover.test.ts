/*
 * Follows discover cards from the list through the full text to the web page they link to, first
 * with the server's own cards and then with two made up here. The second test asks the servers
 * directly, without a phone.
 */
import { expect, test } from 'vitest'
import { origin, servers } from '../../../../tests/harness/servers'
import { openPhone } from '../../../../tests/harness/phone'
import { listDiscoverCards } from './operations'

test('a card is read in full, and its link reaches the web page whole', async () => {
  const phone = await openPhone({ at: '/pages/index/index' })
  await phone.tap('发现')
  await phone.tap(/番茄灰霉病/)
  await phone.see(/残花轻轻摘掉/)
  await phone.tap('查看详情')
  await phone.isAt(/h5show\?url=http:\/\/localhost:3000\/h5\/articles\/grey-mould&title=番茄灰霉病/)
  await phone.see(/^\s*番茄灰霉病/)

  // It has a query and a fragment of its own, so a link cut at '&' or '#' would lose "c=2" or "d".
  const url = 'https://example.com/a?b=1&c=2#d'
  const card = { name: '甲', classify: '', image: '', content: '', url }
  phone.answers(listDiscoverCards, { code: 1, msg: '', result: [card, { ...card, name: '乙', url: '' }] })
  await phone.tap('返回')
  await phone.tap('返回')
  await phone.tap('首页')
  await phone.isAt('/pages/index/index')
  await phone.tap('发现')
  await phone.tap(/甲/)
  await phone.tap('查看详情')
  await phone.isAt(`/pages/H5ShareView/h5show/h5show?url=${url}`)
  await phone.see('网页由 example.com 提供')
  await phone.tap('返回')
  await phone.tap('返回')
  await phone.tap(/乙/)
  await phone.tap('查看详情')
  await phone.see('链接无效，无法打开网页')
})

test('every card leads to an article that any browser shows', async () => {
  const reply = await servers.fetch(new Request(`${origin}/jilan-boot/a/common/App/api?key=70`))
  const { result } = (await reply.json()) as { result: { url: string }[] }
  // Without a least number, an empty list would pass the loop below unchecked.
  expect(result.length).toBeGreaterThan(5)
  for (const { url } of result) expect((await servers.fetch(new Request(origin + url))).status).toBe(200)
  // An unknown name has to fail, or the 200s above would prove nothing.
  expect((await servers.fetch(new Request(`${origin}/h5/articles/none`))).status).toBe(404)
})
