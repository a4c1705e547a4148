/*
 * Checks that queries scoped by `own` treat another user's row exactly like a missing one. A newly
 * registered stranger asks for the demo user's rows: by id, each call is refused in the same
 * words, and by condition it gets an empty list. Tables whose rows belong to no user are refused
 * before any query is built.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { registerStranger } from '../tests/harness/farmer'
import { db } from '../tests/harness/servers'
import { Refusal } from './refusal'
import { demoUser } from './demo'
import { farmTasks } from './features/fieldwork/tables'
import { automationRules } from './features/greenhouse/tables'
import { shopGoods } from './features/shop/tables'
import { own } from './own'

test("somebody else's rows can't be told from none, neither by id nor by a condition", async () => {
  const stranger = await registerStranger()
  const [rule] = await own(db, demoUser.id, automationRules).list()
  const unknown = new Refusal(0, '没有找到这条记录')
  for (const table of [farmTasks, automationRules]) {
    const foreign = table === farmTasks ? 103 : rule!.id
    const rows = own(db, stranger.id, table)
    for (const id of [foreign, 999_999]) {
      await expect(rows.get(id)).rejects.toEqual(unknown)
      await expect(rows.remove(id)).rejects.toEqual(unknown)
    }
    expect(await rows.list(eq(table.id, foreign))).toEqual([])
    expect(await rows.remove(eq(table.id, foreign))).toEqual([])
  }
  const tasks = own(db, stranger.id, farmTasks)
  await expect(tasks.update(103, { title: '' })).rejects.toEqual(unknown)
  expect(await tasks.update(eq(farmTasks.id, 103), { title: '' })).toEqual([])
  // The owner still finds the task with its old title, so none of the stranger's removals and
  // updates reached it.
  expect(await own(db, demoUser.id, farmTasks).get('103')).toMatchObject({ title: '番茄滴灌' })
})

test('rows without an owner are refused', () => {
  expect(() => own(db, demoUser.id, shopGoods)).toThrow('shop_goods')
})
