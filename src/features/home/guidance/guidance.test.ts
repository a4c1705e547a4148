/*
 * Reads guidance and policies from the services page, then shares what is open and reads it again
 * on a second phone. followShared joins the two halves: it takes the address given to the share
 * sheet and opens what the server makes of it.
 */
import { test, vi } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { serveApp } from '../../../../server/appFiles'

/** Where a link leads that was shared from this page. */
async function followShared(phone: Awaited<ReturnType<typeof openPhone>>) {
  const share = vi.fn<(shared: { url: string }) => Promise<void>>(() => Promise.resolve())
  vi.stubGlobal('navigator', Object.assign(navigator, { share }))
  await phone.tap('分享')
  await phone.tap('微信')
  await phone.see('分享成功')
  // The shared address is answered with a redirect, and what follows '#' in its location is the
  // page to open.
  const answer = await serveApp('dist').request(share.mock.calls[0]![0].url)
  return openPhone({ at: answer.headers.get('location')!.split('#')[1] })
}

test('the services lead to guidance on each crop, and a friend reads the same article', async () => {
  const phone = await openPhone({ at: '/pages/services/services' })
  await phone.tap('农技指导')
  await phone.see('防番茄灰霉病')
  await phone.tap('草莓')
  await phone.dontSee('防番茄灰霉病')
  await phone.tap(/草莓白粉病/)
  await phone.see('硫磺熏棚')
  const friend = await followShared(phone)
  await friend.isAt(/articleDetail/)
  await friend.see('硫磺熏棚')
})

test('a policy is found by what it is about, and a friend reads the same one', async () => {
  const phone = await openPhone({ at: '/pages/services/services' })
  await phone.tap('政策查询')
  await phone.see('大棚保险怎么买')
  await phone.type('输入关键字搜索', '农机补贴怎么领')
  await phone.tap('搜索')
  // The title differs from the words searched for, so a plain comparison with titles would not
  // find it.
  await phone.tap(/^买农机能补多少/)
  await phone.see('来源:农业农村部、财政部', '顺序不要错')
  const friend = await followShared(phone)
  await friend.isAt(/articleDetail/)
  await friend.see('顺序不要错')
})
