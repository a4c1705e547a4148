/*
 * Drives the gallery's paged list through paging, an empty search and a failed request, by the
 * texts its user reads.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('a list says when it is empty, has failed or goes on', async () => {
  const phone = await openPhone({ at: '/gallery?piece=PagedList' })
  await phone.see('正在加载...', '10 号地块')
  await phone.dontSee('11 号地块')
  for (let page = 2; page <= 4; page++) await phone.tap('上拉显示更多')
  await phone.see('34 号地块')
  // Page 4 still offers more; the end shows only after a fifth request.
  await phone.tap('上拉显示更多')
  await phone.see('我是有底线的')

  await phone.type('搜索', '火星')
  await phone.see('没有找到地块')
  await phone.dontSee('我是有底线的')

  await phone.tap('网络')
  await phone.type('搜索', '3')
  await phone.see('网络连接失败')
  await phone.tap('网络')
  await phone.tap('重新加载')
  await phone.see('3 号地块')
})
