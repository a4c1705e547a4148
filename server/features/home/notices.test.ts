/*
 * Sends what a user types to the notices search through the harness's fetch and checks which title
 * comes back first. The rows cover an exact topic, words in another order, words split by a space,
 * and a word that nothing matches.
 */
import { expect, test, vi } from 'vitest'
import { listHelpNotices } from '../../../src/features/home/notices/operations'
import { fetchResult } from '@/shell/ask'
import { connect } from '../../../tests/harness/servers'

test.each([
  ['设备添加', '怎么添加设备'],
  ['密码忘了怎么办', '忘记密码，或者换了手机'],
  ['摄像头 添加', '怎么添加设备'],
  ['火箭', undefined],
])('whoever looks for help with %s finds %s first', async (typed, title) => {
  // The stub must stand before fetchResult runs, so that its request goes to the harness.
  vi.stubGlobal('fetch', connect())
  const found = await fetchResult(listHelpNotices, { pageIndex: 1, title: typed })
  // For the row without a title, an empty list gives undefined here, and so does a missing result.
  expect(found?.myhelp[0]?.title).toBe(title)
})
