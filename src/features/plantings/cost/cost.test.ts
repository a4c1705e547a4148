/*
 * Opens the planting cost calculator on a phone and compares its two results, yuan per mu and yuan
 * per jin, after taps on the steppers, typed amounts and the choice of a crop. Fields and buttons
 * are found by their place among those of the same name.
 */
import { test } from 'vitest'
import { openPhone, type Phone } from '../../../../tests/harness/phone'

/** The places of the amounts on the page. */
const harvest = 0
const rent = 1
const days = 2
const pesticide = 6

/**
 * Assigning `value` fires no event, so it's the blur that makes the page take the amount; without
 * the focus before it there would be no blur.
 */
async function set(phone: Phone, place: number, amount: string) {
  const field = (await phone.control('数量', place)) as HTMLInputElement
  field.value = amount
  field.focus()
  field.blur()
}

test('the costs of a mu and of a jin follow every amount', async () => {
  const phone = await openPhone({ at: '/pages/plant/Plantingcost/Plantingcost' })
  const seeCosts = (mu: string, jin: string) =>
    phone.see(new RegExp(`合计：\\s*${mu}\\s*元/亩[^]*成本：\\s*${jin}\\s*元/斤`))
  await seeCosts('2609', '0.87')
  await phone.tap('增加', pesticide)
  await seeCosts('2619', '0.87')
  await phone.tap('减少', pesticide)

  // The rows build on each other: 2609 / 1500 gives 1.74, and that harvest still counts when the
  // rent changes.
  for (const [place, amount, mu, jin] of [
    [rent, '', '2609', '0.87'],
    [rent, '一千', '2609', '0.87'],
    [days, '200', '2609', '0.87'],
    [harvest, '1500', '2609', '1.74'],
    [rent, '1000.1', '2609.1', '1.74'],
    [pesticide, '30.2', '2609.3', '1.74'],
    [harvest, '0', '2609.3', '--'],
  ] as const) {
    await set(phone, place, amount)
    await seeCosts(mu, jin)
  }
})

test('a chosen crop labels the calculation, and each amount is explained', async () => {
  const phone = await openPhone({ at: '/pages/plant/Plantingcost/Plantingcost', signedIn: true })
  await phone.tap('采收费用说明')
  await phone.see(/每个工日 100 元，采收约 200 元/)
  await phone.tap('关闭')
  await phone.dontSee(/每个工日 100 元，采收约 200 元/)

  await phone.tap(/请选择作物/)
  await phone.tap('番茄')
  await phone.see(/选择作物：\s*番茄/, '2609')
})
