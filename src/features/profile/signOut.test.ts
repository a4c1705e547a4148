/*
 * Checks that signing out offline clears the phone at once and ends the session on the servers
 * later. A profile request is held back before the sign-out and released after it, so that its
 * late reply has the chance to write the user's data again.
 */
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { sessions } from '../../../server/tables'
import { pass } from '../../../tests/harness/clock'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { getUserProfile } from './operations'
import { shownController } from '@/features/greenhouse/greenhouse'

test('whoever signs out without a network leaves nothing on the phone, and no session on the servers', async () => {
  const phone = await openPhone({ at: '/pages/my/cloud_me', signedIn: true })
  await phone.see('王建国')
  let reply!: () => void
  // The servers answer before the wait begins, so the held reply carries a real profile. `reply`
  // is assigned only then; calling it earlier would throw.
  phone.network.answer(getUserProfile, async (askServers) => {
    const answer = await askServers()
    await new Promise<void>((resolve) => (reply = resolve))
    return answer
  })
  await phone.restart()
  await phone.see('王建国')
  const [{ storage }, { $isNeedReload }] = await Promise.all([
    import('@/runtime/phone/storage'),
    import('@/shell/reload'),
  ])
  storage.set(shownController, 'LC1000027')
  $isNeedReload(60, 'plantlist_getPage')
  phone.network.offline = true
  await phone.tap('退出登录')
  await phone.tap('退出登录', 1)
  await phone.isAt('/pages/login/login')
  reply()
  await phone.restart()
  expect(JSON.stringify(localStorage)).not.toMatch(new RegExp(`${demoUser.id}|"${shownController}"`))

  // The session outlives the offline sign-out. `endLastSession` pauses 10,000 ms between tries, so
  // the clock has to move on before the next one can succeed.
  expect(await db.$count(sessions)).toBe(1)
  phone.network.offline = false
  pass(10)
  await expect.poll(() => db.$count(sessions)).toBe(0)
})
