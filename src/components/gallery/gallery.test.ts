import { expect, test, vi } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { entries } from './entries'

// One after another, they take as long as many tests.
test('every shared piece shows itself in the gallery', { timeout: 120_000 }, async () => {
  const complaints = [vi.spyOn(console, 'error'), vi.spyOn(console, 'warn')]
  const phone = await openPhone({ at: '/gallery' })

  for (const { name } of entries) {
    await phone.tap(new RegExp(`^${name}`))
    await phone.isAt(`/gallery?piece=${name}`)
    await phone.dontSee('正在打开组件')
    await phone.tap('返回')
    await phone.isAt(/^\/gallery$/)
  }
  const texts = complaints.flatMap(({ mock }) => mock.calls.map(([text]) => String(text)))
  // The test's window has no canvas to draw on.
  expect(texts.filter((text) => !text.startsWith('Failed to create chart'))).toEqual([])
})
