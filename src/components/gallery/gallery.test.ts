import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { entries } from './entries'

test('every shared piece shows itself in the gallery', async () => {
  const complaints = vi.spyOn(console, 'error')
  const warnings = vi.spyOn(console, 'warn')
  const phone = await openPhone({ at: '/gallery' })

  for (const { name } of entries) {
    await phone.tap(new RegExp(`^${name}`))
    await phone.isAt(`/gallery?piece=${name}`)
    await phone.tap('返回')
    await phone.isAt(/^\/gallery$/)
  }
  expect([...complaints.mock.calls, ...warnings.mock.calls]).toEqual([])
})
