/*
 * Checks when pages show the notice about demo data, and that it goes once the registry has an
 * address or the markets are deleted. Each test changes the servers' state and looks again after
 * restarting the phone.
 */
import { afterEach, expect, test } from 'vitest'
import { settings } from '../../server/settings'
import { markets } from '../../server/features/market/tables'
import { openPhone } from '../../tests/harness/phone'
import { db } from '../../tests/harness/servers'
import { listDemoContents } from '@/shell/operations'

const { registry } = settings.outsideServices
// `registry` is part of the shared settings object, so an address left in it would carry over into
// the next test.
afterEach(() => void (registry.address = ''))

const pesticides = '/pages/services/search/pesticides/pesticides'
const prices = '/pages/market/marketDetail/marketDetail?type2name=番茄'

test('a page says that it shows demo data, offline as well, until a real source is connected', async () => {
  const phone = await openPhone({ at: pesticides })
  await phone.see('示例数据，不能用来辨真伪')
  // Without a network the restarted phone can only show what it has kept.
  phone.network.offline = true
  await phone.restart()
  await phone.see('示例数据，不能用来辨真伪')

  phone.network.offline = false
  registry.address = 'https://registry.example'
  await phone.restart()
  await phone.dontSee('示例数据')
})

test('the prices of an operator’s own markets are no demo data', async () => {
  const phone = await openPhone({ at: prices })
  await phone.see('示例数据，不是真实行情')
  expect(phone.sent(listDemoContents)).toHaveLength(1)
  await db.delete(markets)
  await phone.restart()
  await phone.dontSee('示例数据')
})
