/*
 * Puts articles of its own into the server's table, then reads them as a user would: help by
 * scrolling and searching, announcements by their order.
 */
import { expect, test } from 'vitest'
import { articles } from '../../../../server/features/home/tables'
import { openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'

test('help goes on below, is found by what it is about, and can be read', async () => {
  // Three more push the help list past its first page of ten: 甲 still fits, while 丙 waits for the
  // next page.
  const more = ['甲', '乙', '丙'].map((name) => ({ name, title: `草帘${name}`, text: `${name}种草帘` }))
  await db
    .insert(articles)
    .values(more.map((article) => ({ ...article, channel: 'help' as const, picture: '', releasedAt: new Date() })))
  const phone = await openPhone({ at: '/pages/my/help/help' })
  await phone.see('怎么添加设备', '草帘甲')
  await phone.dontSee('草帘丙')
  phone.pullUp()
  // The next page is added below, so the first rows must still be there.
  await phone.see('草帘丙', '怎么添加设备')

  await phone.type('输入关键字搜索', '草帘')
  await phone.tap('搜索')
  await phone.dontSee('怎么添加设备')
  await phone.tap(/草帘乙/)
  await phone.see('乙种草帘')
})

test('the services lead to announcements, the newest first', async () => {
  const notice = (title: string, releasedAt: Date) =>
    ({ name: title, title, text: '', picture: '', channel: 'notice', releasedAt }) as const
  // The old one goes in first, so the order of insertion alone would not pass for newest first.
  await db.insert(articles).values([notice('旧公告', new Date(0)), notice('新公告', new Date())])
  const phone = await openPhone({ at: '/pages/services/services' })
  await phone.tap('公告通知')
  // Waits for the end of the list, so that the text is read after loading.
  await phone.see('没有更多数据了')
  const text = document.body.textContent
  expect(text.indexOf('新公告')).toBeLessThan(text.indexOf('旧公告'))
})
