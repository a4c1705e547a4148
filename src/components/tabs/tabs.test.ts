/*
 * Checks that a list extended on one tab is still extended after a visit to another tab, whose
 * list stays short.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('the list of each tab stays as it was left', async () => {
  const phone = await openPhone({ at: '/gallery?piece=SwipeTabs' })
  await phone.tap('上拉显示更多')
  await phone.see('11 号地块')
  await phone.tap('河湾农场')
  await phone.see('10 号地块')
  await phone.dontSee('11 号地块')
  await phone.tap('东坡农场')
  await phone.see('11 号地块')
})
