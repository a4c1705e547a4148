/*
 * Drives the planting calculator through its page, changing amounts and reading both costs from
 * the text.
 */
import { test } from 'vitest'
import { openPhone, type Phone } from '../../../../tests/harness/phone'

/** The places of the amounts on the page. */
const harvest = 0
/**
 * These places count the 数量 fields from the top, so an amount row added above one of them shifts
 * it.
 */
const rent = 1
const days = 2
const pesticide = 5

/**
 * Setting `value` from a script fires no input event; focus and blur follow it.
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
  // 1280 yuan of direct costs and a rent share of 329 make 1609, and over 3000 jin that is 0.54.
  await seeCosts('1609', '0.54')
  await phone.tap('增加', pesticide)
  await seeCosts('1619', '0.54')
  await phone.tap('减少', pesticide)

  // Each step builds on the ones before. An empty or unreadable rent leaves 1000 in force, and 200
  // days then raise the share to 548: 1280 + 548 = 1828.
  for (const [place, amount, mu, jin] of [
    [rent, '', '1609', '0.54'],
    [rent, '一千', '1609', '0.54'],
    [days, '200', '1828', '0.61'],
    [harvest, '1500', '1828', '1.22'],
    [rent, '2000', '2376', '1.58'],
    [pesticide, '30.2', '2376.2', '1.58'],
    [harvest, '0', '2376.2', '--'],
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
  await phone.see(/选择作物：\s*番茄/, '1609')
})
