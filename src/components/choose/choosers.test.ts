/*
 * Drives the gallery's choosers through the phone harness. Confirming a chooser untouched must
 * leave its field's text as it was.
 */
import { expect, test } from 'vitest'
import { eventually, openPhone } from '../../../tests/harness/phone'

test('a chooser begins with the present value, and closing it changes nothing', async () => {
  const phone = await openPhone({ at: '/gallery?piece=choosers' })
  for (const [name, value] of [
    ['日期', '2026-09-15'],
    ['时间', '06:30'],
    ['地区', '山东省-潍坊市-寿光市'],
  ] as const) {
    await phone.tap(`${name} ${value}`)
    await phone.tap('确定')
    await phone.dontSee('确定')
    await phone.control(`${name} ${value}`)
  }

  await phone.tap('棚膜 请选择')
  await phone.tap('PE膜')
  await phone.tap('棚膜 PE膜')
  // Going back closes the open chooser with nothing chosen, so the PE膜 picked before has to stay.
  history.back()
  await eventually(() => expect(phone.controls('EVA膜')).toEqual([]))
  await phone.control('棚膜 PE膜')
})
