/*
 * Opens the crop picker in two of its modes, 2 for planting and 3 for prices, and follows what a
 * search, a tap or a lost network leads to.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { subscribeProductQuotes } from '@/features/market/operations'
import { loadCropCatalogue } from '../operations'

const picker = '/pages/plant/plantSelect/plantSelectLevelThree'

test('a search narrows the catalogue, which the phone remembers for a place without network', async () => {
  const phone = await openPhone({ at: `${picker}?type=2` })
  await phone.tap('水果')
  await phone.see('仁果类')
  await phone.type('输入关键字搜索', '瓜')
  await phone.see('黄瓜', '水果')
  await phone.dontSee('番茄', '粮油')
  // The search knows other names too: 土豆 finds the crop listed as 马铃薯.
  await phone.type('输入关键字搜索', '土豆')
  await phone.control('马铃薯')
  await phone.type('输入关键字搜索', '')

  // With the request failing, 番茄 can only come from the copy that the phone kept.
  phone.fails(loadCropCatalogue)
  await phone.restart()
  await phone.control('番茄')
})

test('where there is no standard for a crop, a farmer is led to writing their own', async () => {
  const phone = await openPhone({ at: `${picker}?type=2`, signedIn: true })
  await phone.tap('水果')
  // The second time it stands among the farmer's own, too.
  for (const place of [0, 1]) {
    // In the second round the farmer has a copy already, which must be found again rather than
    // made twice.
    await phone.tap('椰子', place)
    await phone.see('云端还没有椰子的种植标准')
    await phone.tap('去添加')
    await phone.see('生命周期')
    await phone.tap('返回')
    await phone.see(/常用[^]*椰子[^]*蔬菜/)
  }
})

test('a guest signs in to follow prices, and a farmer follows those of a crop once', async () => {
  const guest = await openPhone({ at: `${picker}?type=3` })
  await guest.tap('番茄')
  await guest.isAt('/pages/login/login')

  const phone = await openPhone({ at: `${picker}?type=3`, signedIn: true })
  await phone.tap('茄子')
  await phone.see('订阅成功')
  await phone.tap('茄子')
  await phone.see('请勿重复订阅')
  // Both taps reach the server, so the refusal isn't decided on the phone.
  expect(phone.sent(subscribeProductQuotes)).toHaveLength(2)
})
