/*
 * Tries farm tasks as the demo farmer by asking the same operations as the app, then reads the
 * tables to see what was really stored. The first four tests name the task or planting that they
 * change; the last takes any twelve tasks and overwrites their owner and sign-off. The tests for
 * overdue work and for beans go past the operations and call the server's own functions.
 */
import { and, eq, gte, inArray, isNull, lt } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { plantings, plantingStages } from '../plantings/tables'
import { taskRecord, whereOverdue } from '../plantings/taskRecord'
import { today } from '../plantings/due'
import { movements } from '../wallet/tables'
import { rewardFarmWork } from './rewards'
import { farmTasks } from './tables'
import { demoUser } from '../../demo'
import { attachFarmTaskPhotos, signOffFarmTask } from '@/features/fieldwork/operations'
import { ask } from '@/shell/ask'
import { shanghai } from '@/shell/dates'

const photo = `/${'0a'.repeat(16)}.jpg`

/**
 * Reads the row afresh, so that an expectation sees what was saved and not what an answer claimed.
 * The id has to exist.
 */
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
  // Signing off again also answers 1, but the time of the first sign-off has to stay.
  expect((await stored(103)).signedOffAt).toEqual(signedOffAt)

  expect((await attach()).data.code).toBe(1)
  expect((await ask(attachFarmTaskPhotos, { taskId: 103, imgSrc: '' })).data.code).toBe(0)
  expect((await stored(103)).photos).toBe(photo)
})

test('work ends with the planting for which it was', async () => {
  await askAsDemoFarmer()
  const whereEnded = eq(plantings.id, 102)
  // Only work that has begun by the end of today in Shanghai will do: a later task could be
  // refused for its date, and the test would prove nothing about the planting.
  const whereOpen = and(
    eq(plantingStages.plantingId, 102),
    isNull(farmTasks.signedOffAt),
    lt(farmTasks.startsAt, shanghai().endOf('day').toDate()),
  )
  const [open] = await db
    .select({ id: farmTasks.id })
    .from(farmTasks)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .where(whereOpen)
  const signOff = async () => (await ask(signOffFarmTask, { taskid: open!.id })).data.code
  // The second round clears finishedAt again, so that the deletion alone has to cause the refusal.
  for (const ended of [{ finishedAt: new Date() }, { finishedAt: null, deletedAt: new Date() }]) {
    await db.update(plantings).set(ended).where(whereEnded)
    expect(await signOff()).toBe(0)
  }
  // With both marks gone the same task is accepted, which shows that the planting caused the
  // refusals.
  await db.update(plantings).set({ deletedAt: null }).where(whereEnded)
  expect(await signOff()).toBe(1)
})

test("tomorrow's work and a neighbour's can't be signed off", async () => {
  await askAsDemoFarmer()
  await db.update(farmTasks).set({ userId: 100011 }).where(eq(farmTasks.id, 104))
  for (const taskid of [106, 104]) {
    expect((await ask(signOffFarmTask, { taskid })).data.code).toBe(0)
    expect((await stored(taskid)).signedOffAt).toBeNull()
  }
})

test('work is overdue from the day after its last one', async () => {
  for (const [daysAgo, isOverdue] of [
    [0, false],
    [1, true],
  ] as const) {
    // One second past midnight: with 0 days the task ended early today and still isn't overdue, so
    // the rule goes by days and not by hours.
    const endsAt = shanghai().startOf('day').subtract(daysAgo, 'day').add(1, 'second').toDate()
    const whereThis = eq(farmTasks.id, 105)
    const [task] = await db.update(farmTasks).set({ signedOffAt: null, endsAt }).where(whereThis).returning()
    expect(taskRecord(task!).is_overdue).toBe(isOverdue)
    // The rule exists twice, in the record and as a query condition, and both have to agree.
    expect(await db.$count(farmTasks, and(whereThis, whereOverdue()))).toBe(Number(isOverdue))
  }
})

test('five finished tasks a day earn beans, however many requests tell of them', async () => {
  // Beans earned earlier today would use up part of the daily five.
  await db.delete(movements).where(and(eq(movements.kind, 'task'), gte(movements.createdAt, today().toDate())))
  const before = await db.$count(movements, eq(movements.kind, 'task'))
  const tasks = await db.select({ id: farmTasks.id }).from(farmTasks).limit(12)
  // Three batches of four: the first earns 4, the second only 1 more and the third none, which
  // makes 5.
  for (const from of [0, 4, 8]) {
    const ids = tasks.slice(from, from + 4).map(({ id }) => id)
    const finished = { userId: demoUser.id, signedOffAt: new Date(), isRewarded: false }
    await db.update(farmTasks).set(finished).where(inArray(farmTasks.id, ids))
    await db.transaction((transaction) => rewardFarmWork(transaction, demoUser.id))
  }
  expect((await db.$count(movements, eq(movements.kind, 'task'))) - before).toBe(5)
})
