/*
 * Covers article links from both ends: one the app makes when an article is shared, and some that
 * were tampered with. A link needs both id and classify, as the class decides which server path
 * the id is looked up on.
 */
import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { getNewsArticle } from '../operations'

test('a reader finds an article under its kind, and a shared link leads others to the same one', async () => {
  const phone = await openPhone({ at: '/pages/qingchou/information/information' })
  await phone.see('三个草莓品种怎么选')
  await phone.tap('农技')
  await phone.tap(/霜霉病/)
  await phone.isAt('/pages/qingchou/information/articleDetail')
  await phone.see('四段变温')

  const share = vi.fn<(shared: { url: string }) => Promise<void>>(() => Promise.resolve())
  vi.stubGlobal('navigator', Object.assign(navigator, { share }))
  await phone.tap('分享')
  await phone.tap('微信')
  await phone.see('分享成功')
  const { url } = share.mock.calls[0]![0]
  // 3 is the class of the 农技 tab, so the friend's phone asks for a technical article.
  expect(url).toMatch(/articleDetail\?id=\d+&classify=3$/)

  const friend = await openPhone({ at: url.split('#')[1] })
  await friend.see('四段变温')
})

test('a link that names no article of ours asks for nothing else', async () => {
  const reader = '/pages/services/search/guidance/articleDetail'
  const phone = await openPhone({ at: `${reader}?id=1&classify=7` })
  await phone.see('没有找到这篇文章')
  // Classes end at 3, so 7 has no operation to ask with and no article request may leave the
  // phone.
  expect(phone.network.sent.filter(({ path }) => /\/(news|policy|technical)\//.test(path))).toEqual([])

  const other = await openPhone({ at: `${reader}?id=${encodeURIComponent('../1')}&classify=2` })
  await other.see('重新加载')
  expect(other.sent(getNewsArticle)).toEqual([])
  // The slash must arrive as %2F; left bare, "../1" would climb out of /policy/id/ to another
  // path.
  expect(other.network.sent.some(({ path }) => path.endsWith('/policy/id/..%2F1'))).toBe(true)
})
