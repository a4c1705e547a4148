import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { registerStranger } from '../tests/harness/farmer'
import { db } from '../tests/harness/servers'
import { demoUser } from './demo'
import { farmTasks } from './features/fieldwork/tables'
import { automationRules } from './features/greenhouse/tables'
import { shopGoods } from './features/shop/tables'
import { own } from './own'

test("somebody else's rows can't be told from none, neither by id nor by a condition", async () => {
  const stranger = await registerStranger()
  const [rule] = await own(db, demoUser.id, automationRules).list()
  for (const table of [farmTasks, automationRules]) {
    const foreign = table === farmTasks ? 103 : rule!.id
    const rows = own(db, stranger.id, table)
    const refusals = [foreign, 999_999].map((id) => rows.get(id).catch(({ code, message }) => [code, message]))
    const [refused, unknown] = await Promise.all(refusals)
    expect(refused).toEqual(unknown)
    expect(await rows.list(eq(table.id, foreign))).toEqual([])
    expect(await rows.remove(foreign)).toEqual([])
  }
  expect(await own(db, stranger.id, farmTasks).update(103, { title: '' })).toEqual([])
  expect(await own(db, demoUser.id, farmTasks).get('103')).toMatchObject({ title: '番茄滴灌' })
})

test('rows that belong to nobody have another way', () => {
  expect(() => own(db, demoUser.id, shopGoods)).toThrow('shop_goods')
})
