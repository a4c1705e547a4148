/*
 * Checks that going back takes the loading indicator off the screen while its work still runs.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('a loading indicator shows only on the page that began the work', async () => {
  const phone = await openPhone({ at: '/gallery?piece=NumberStepper' })
  const { whileLoading } = await import('./toast')
  // It never settles, so awaiting it would hang the test.
  void whileLoading('正在称重', () => new Promise(() => undefined), { mask: true })
  await phone.see('正在称重')
  await phone.tap('返回')
  await phone.dontSee('正在称重')
})
