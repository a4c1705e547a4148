import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { farmTasks } from './tables'
import { attachFarmTaskPhotos, signOffFarmTask } from '@/features/fieldwork/operations'
import { ask } from '@/shell/ask'

const photo = `/${'0a'.repeat(16)}.jpg`

async function stored(id: number) {
  const [task] = await db.select().from(farmTasks).where(eq(farmTasks.id, id))
  return task!
}

test('a task is signed off once, and takes photos from then on', async () => {
  await askAsDemoFarmer()
  const attach = () => ask(attachFarmTaskPhotos, { taskId: 103, imgSrc: photo })
  expect((await attach()).data.code).toBe(0)

  expect((await ask(signOffFarmTask, { taskid: 103 })).data.code).toBe(1)
  const { signedOffAt } = await stored(103)
  expect(signedOffAt).toBeInstanceOf(Date)
  expect((await ask(signOffFarmTask, { taskid: 103 })).data.code).toBe(1)
  expect((await stored(103)).signedOffAt).toEqual(signedOffAt)

  expect((await attach()).data.code).toBe(1)
  expect((await ask(attachFarmTaskPhotos, { taskId: 103, imgSrc: '' })).data.code).toBe(0)
  expect((await stored(103)).photos).toBe(photo)
})

test("tomorrow's work and a neighbour's can't be signed off", async () => {
  await askAsDemoFarmer()
  await db.update(farmTasks).set({ userId: 100011 }).where(eq(farmTasks.id, 104))
  for (const taskid of [106, 104]) {
    expect((await ask(signOffFarmTask, { taskid })).data.code).toBe(0)
    expect((await stored(taskid)).signedOffAt).toBeNull()
  }
})
