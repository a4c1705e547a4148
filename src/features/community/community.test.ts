/*
 * Follows readers through offers, the timelines of one user and the hub with its three lists.
 * Requests are made to fail and recover, to show that a retry asks for the same page again and
 * that what was already loaded stays. The last test of each kind of page also looks at who is
 * reading: an outsider with a shared link, or a guest after another user.
 */
import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { getCommunityHub, getSupplyDemandPost, listHubQuestions, listUserCircles } from './operations'

const hub = '/pages/quan/allquan/allquan'
const summary = '/pages/Question/circle/CircleSummary/CircleSummary'
const sun = 'userid=100014&name=%E5%AD%99%E8%80%81%E6%A0%B9&image=%2Fsun-laogen.png'

test('from what a neighbour offers, a buyer calls them and tells friends, who need no app to read it', async () => {
  const share = vi.fn().mockResolvedValue(undefined)
  const phone = await openPhone({ at: `${summary}?${sun}` })
  await phone.see('孙老根', '他还没有发布问答哦...', '窖藏潍县萝卜')
  await phone.tap('更多他的供求')
  await phone.see('烟薯25')
  // Missing here and present after the next tap, this post shows that the second page was really
  // loaded.
  await phone.dontSee('想收两吨晒干的玉米秸')
  await phone.tap('上拉显示更多')
  await phone.see('想收两吨晒干的玉米秸')
  await phone.tap(/窖藏潍县萝卜/)
  await phone.see('潍县萝卜', '1.2', '50斤起批', '供应量：3000', /时间：\d+月\d+日~\d+月\d+日/)
  await phone.tap('聊一聊')
  expect(phone.handedOn).toEqual([expect.stringMatching(/^tel:154\d{8}$/)])

  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), { share }))
  await phone.tap('分享')
  await phone.tap('微信')
  await phone.see('分享成功')
  const [{ title, url }] = share.mock.lastCall as [{ title: string; url: string }]
  expect(title).toBe('稷岚商城-潍县萝卜')
  // What follows "/h5/" keeps a leading slash and can be opened below as it stands, just as the
  // friend would open it.
  const [front, landing] = url.split('/h5/')
  expect([front, landing]).toEqual([
    location.origin,
    expect.stringMatching(/^\/pages\/H5ShareView\/DemandShow\/DemandShow\/DemandShow\?id=\d+&userid=$/),
  ])

  const friend = await openPhone({ at: landing })
  // The name has to come first on the page and once more further down; `[^]` also matches line
  // breaks.
  await friend.see(/^\s*潍县萝卜\s[^]+\s潍县萝卜\s/, '孙老根')
  for (const button of ['分享', '聊一聊', '返回']) {
    await friend.tap(button)
    await friend.see('您需要下载稷岚app进行查看详情')
    await friend.tap('取消')
  }
  // Cancelling must leave nothing handed on, so the single entry expected after the download tap
  // can only come from that tap.
  expect(friend.handedOn).toEqual([])
  await friend.tap('聊一聊')
  await friend.tap('去下载')
  expect(friend.handedOn).toHaveLength(1)
  expect(friend.controls('孙老根')).toEqual([])
})

test.each(['Question/demand/Detailspage/Detailspage', 'H5ShareView/DemandShow/DemandShow/DemandShow'])(
  'an offer that is gone or did not arrive says so on %s',
  async (page) => {
    const gone = await openPhone({ at: `/pages/${page}?id=999` })
    await gone.see('这条供求信息已经不在了')
    await gone.dontSee('元/斤')
    // Without an id `useOffer` asks no server, yet the reader gets the same text as for the
    // unknown id 999.
    const unnamed = await openPhone({ at: `/pages/${page}` })
    await unnamed.see('这条供求信息已经不在了')

    const phone = await openPhone({ at: `/pages/${page}?id=107` })
    phone.fails(getSupplyDemandPost)
    await phone.restart()
    await phone.see('网络连接失败')
    phone.recovers(getSupplyDemandPost)
    await phone.tap('重新加载')
    await phone.see('普罗旺斯番茄')
  },
)

test('an odd name arrives whole on the pages with its user’s posts, and a lost page is asked for again', async () => {
  // Unencoded, the `&` would end the name and begin another parameter, and the `#` would cut off
  // the rest of the query.
  const name = '李&秀#兰 100%'
  const phone = await openPhone({ at: `${summary}?userid=100011&name=${encodeURIComponent(name)}&image=` })
  phone.fails(listUserCircles)
  await phone.tap('更多他的圈子')
  await phone.see(name, '他(她)的圈子', '网络连接失败')
  phone.recovers(listUserCircles)
  await phone.tap('重新加载')
  await phone.see('今天头茬草莓开园', '共 4 张')
  phone.fails(listUserCircles)
  await phone.tap('上拉显示更多')
  phone.recovers(listUserCircles)
  await phone.tap(/点击重试/)
  await phone.see('蜜蜂今天总算出巢了', '共 5 张')
  // Each page was asked for twice, once in vain: a failed load must not move the index on, or the
  // posts of that page would be skipped.
  expect(phone.sent(listUserCircles).map(({ fields }) => fields.pageIndex)).toEqual(['0', '0', '1', '1'])
})

test('the hub shows what neighbours tell, ask and offer, and goes on where each list ends', async () => {
  const phone = await openPhone({ at: hub, signedIn: true })
  await phone.see('今天头茬草莓开园', /赵玉梅 ?:\s*给我留两筐/)
  expect(phone.controls('提问')).toEqual([])

  await phone.tap('专家交流')
  await phone.see('专家列表', '连着阴了三天')
  await phone.control('提问')
  phone.fails(listHubQuestions)
  await phone.tap('上拉显示更多')
  phone.recovers(listHubQuestions)
  await phone.tap(/点击重试/)
  await phone.see('一股酒糟味')
  // The hub's own answer was page 1, so its lists go on with 2, whereas a user's timeline counts
  // from 0.
  expect(phone.sent(listHubQuestions).map(({ fields }) => fields.pageIndex)).toEqual(['2', '2'])

  await phone.tap('供求信息')
  await phone.control('番茄')
  await phone.tap('供求详情')
  await phone.see('普罗旺斯番茄', '100斤起批')
  // Changing tabs asks for nothing new, since one answer brings the first page of all the lists.
  expect(phone.sent(getCommunityHub)).toHaveLength(1)
})

test('the hub stands there at once when it is opened again, and a guest finds nothing of the last user in it', async () => {
  const phone = await openPhone({ at: hub, signedIn: true })
  await phone.see('今天头茬草莓开园')
  phone.fails(getCommunityHub)
  await phone.restart()
  // The kept copy and the failure are shown together: old posts stay readable while the reader
  // learns that they weren't renewed.
  await phone.see('今天头茬草莓开园', '网络连接失败')
  phone.recovers(getCommunityHub)
  phone.pullDown()
  await phone.dontSee('网络连接失败')

  // The guest's phone still holds the copy stored under the last user's id, and must not show the
  // crops that user follows.
  const guest = await openPhone({ at: hub, storage: { quanzi_100001: phone.stored('quanzi_100001') } })
  await guest.tap('供求信息')
  await guest.see('您暂时没有订阅...', '大棚番茄 3000 斤')
})
