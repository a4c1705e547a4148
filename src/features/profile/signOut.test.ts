import { expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { sessions } from '../../../server/tables'
import { signOut } from './signOut'

test('a session ends on the server even if the network was gone when its user signed out', async () => {
  await askAsDemoFarmer()
  const reach = fetch
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  signOut()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await db.$count(sessions)).toBe(1)

  vi.stubGlobal('fetch', reach)
  await vi.waitFor(async () => expect(await db.$count(sessions)).toBe(0), { interval: 1000, timeout: 30_000 })
})
