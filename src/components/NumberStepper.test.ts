/*
 * Drives a stepper by its buttons and by typing, and reads the value that it settles on.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../tests/harness/phone'

test('a stepper keeps to its range, whole steps and numbers', async () => {
  // From 0 to 10, two at a time, beginning with 9
  const phone = await openPhone({ at: '/gallery?piece=NumberStepper' })
  // 9 and 2 make 11, beyond the range, so it stays at 9 rather than stopping at 10.
  await phone.tap('增加')
  await phone.see('现在 9')
  await phone.tap('减少')
  await phone.see('现在 7')

  const field = (await phone.control('数量')) as HTMLInputElement
  for (const [typed, shown] of [
    ['25', '10'],
    ['-1', '0'],
    ['三', '0'],
    ['4', '4'],
    ['', '0'],
  ] as const) {
    await phone.type('数量', typed)
    field.blur()
    await phone.see(`现在 ${shown}`)
    expect(field.value).toBe(shown)
  }
})
