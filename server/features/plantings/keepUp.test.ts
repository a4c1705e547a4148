/*
 * Checks how plantings follow the calendar and their standards, with real rows in the database and
 * requests sent as the demo farmer. A test sets the day with openOn, plants directly or through
 * the form, moves the clock on and then asks again. The requests bring the plantings up to date on
 * their way, so a test that reads tables must send one first.
 */
import { and, desc, eq, inArray } from 'drizzle-orm'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer, newIdempotencyKey } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { fillReferences } from '../../references'
import { farmTasks } from '../fieldwork/tables'
import { remind } from '../fieldwork/reminders'
import { messages } from '../messages/tables'
import { copyStandard } from '../standards/copies'
import { farmOperations, standards } from '../standards/tables'
import { createPlanting } from './createPlanting'
import { plantings, plantingStages } from './tables'
import { listTodayTasks, signOffFarmTask } from '@/features/fieldwork/operations'
import { getMessageOverview } from '@/features/messages/operations'
import { createPlanting as plantAnew } from '@/features/plantings/creation/operations'
import { finishPlanting, listPlantings, loadPlantingSchedule } from '@/features/plantings/operations'
import { updateFarmOperation } from '@/features/standards/editing/operations'
import { loadPersonalStandard } from '@/features/standards/operations'
import { ask, fetchBare, fetchResult } from '@/shell/ask'
import { dateText, readDateTime } from '@/shell/dates'

/**
 * The tests plant for this id directly and then read as the demo farmer, so both must be the same
 * user.
 */
const farmer = 100001

// Only Date is faked. Timers keep running, so that waiting for the database and for requests can
// come to an end.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

/** The farmer opens the app on this day. */
async function openOn(day: string) {
  // The clock moves before the farmer asks, so that whatever this request derives from today
  // already belongs to the new day.
  vi.setSystemTime(readDateTime(`${day} 09:00:00`).toDate())
  await askAsDemoFarmer()
}

async function standardNamed(name: string) {
  const [standard] = await db.select().from(standards).where(eq(standards.name, name))
  return standard!
}

/**
 * Start, title and id give a fixed order: tests compare the tasks of two plantings place by place
 * and take the first one to sign it off.
 */
const tasksOf = async (plantingId: number) =>
  (
    await db
      .select({ task: farmTasks })
      .from(farmTasks)
      .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
      .where(eq(plantingStages.plantingId, plantingId))
      .orderBy(farmTasks.startsAt, farmTasks.title, farmTasks.id)
  ).map(({ task }) => task)

test('the message of the day names what is still open, and what was missed', async () => {
  // The clock stays on the actual day here, because the demo data is dated by its distance from
  // today.
  await askAsDemoFarmer()
  const today = async () => {
    // Each reading runs remind again, so the content has to follow what was signed off in between.
    await remind(db, farmer)
    const [message] = await db
      .select()
      .from(messages)
      .where(eq(messages.about, `tasks ${dateText()}`))
    return message!.content
  }
  // The demo data reopens one task from four days ago. The end of the pattern makes sure that it
  // is the only one missed.
  expect(await today()).toMatch(/^1号番茄棚：番茄滴灌\n[^]+\n之前没做的农事\n1号番茄棚：番茄查烟粉虱$/)
  const { todayTaskInfoList } = await fetchBare(listTodayTasks)
  for (const { taskid } of todayTaskInfoList.flatMap(({ taskList }) => taskList)) await ask(signOffFarmTask, { taskid })
  expect(await today()).toBe('之前没做的农事\n1号番茄棚：番茄查烟粉虱')
  const [missed] = (await fetchBare(listTodayTasks)).overdueTaskInfoList!
  await ask(signOffFarmTask, { taskid: missed!.taskList[0]!.taskid })
  expect(await today()).toBe('今天的农事都做完了')
})

test('an orchard goes on after its harvest, which keeps its own records, until its farmer ends it', async () => {
  await openOn('2027-02-10')
  const { id: standardId } = await standardNamed('苹果，绿色，露地')
  const planting = { userId: farmer, plotId: 105, plantedArea: 18, startsOn: '2027-02-10', standardId }
  const { id } = await createPlanting(db, planting)
  const orchard = async () => {
    const { landPlantList } = await fetchBare(listPlantings)
    return landPlantList!.flatMap(({ plantList }) => plantList).filter(({ plant_name }) => plant_name === '苹果')
  }
  const { todayTaskInfoList } = await fetchBare(listTodayTasks)
  // Plots are listed by ascending id, and 105 is the highest one with work, so the orchard comes
  // last.
  expect(todayTaskInfoList.at(-1)).toMatchObject({
    massif_id: 105,
    taskList: [{ title: '苹果修剪' }, { title: '苹果刮老皮' }],
  })

  await openOn('2027-11-05')
  // 270 days from 2027-02-10 end on 2027-11-06, so on the 5th the harvest still runs and there is
  // one planting.
  expect(await orchard()).toMatchObject([{ plant_id: id, plant_growth_name: '采收期' }])
  const harvests = (await tasksOf(id)).filter(({ operation }) => operation === '采收')
  expect((await ask(signOffFarmTask, { taskid: harvests[0]!.id })).data.code).toBe(1)

  await openOn('2028-01-20')
  const [next, last] = await orchard()
  // The first planting was finished one second before 2027-11-07 began, which keeps its length at
  // 270 days, and the next starts on that day.
  expect(next).toMatchObject({ state: 1, plant_growth_name: '休眠期', start_date: '2027-11-07', massif_area: 18 })
  expect(last).toMatchObject({ plant_id: id, state: 3, all_days: 270 })
  const today = (await fetchBare(listTodayTasks)).todayTaskInfoList
  expect(today.at(-1)!.taskList.map(({ title }) => title)).toEqual(['苹果修剪'])
  // The rest of the harvest was picked, too, and its farmer says so now.
  expect((await ask(signOffFarmTask, { taskid: harvests[1]!.id })).data.code).toBe(1)
  const [message] = await db
    .select()
    .from(messages)
    .where(eq(messages.about, `planting ${next!.plant_id}`))
  expect(message).toMatchObject({ userId: farmer, title: '北坡苹果园开始新一年的农事' })

  await ask(finishPlanting, { pid: next!.plant_id }, newIdempotencyKey())
  // Ending the next planting also cleared goesOn on the first, so the same kind of request is now
  // refused.
  expect((await ask(signOffFarmTask, { taskid: harvests[2]!.id })).data.code).toBe(0)
  await openOn('2029-03-01')
  // Without the farmer's ending, a third planting would have followed by now.
  expect(await orchard()).toHaveLength(2)
})

test('orchards that were planted decades ago go on with the present year alone', async () => {
  await openOn('2027-02-10')
  const { id: standardId } = await standardNamed('苹果，绿色，露地')
  const planting = { userId: farmer, plotId: 105, plantedArea: 1, startsOn: '1978-01-05', standardId }
  const old = [(await createPlanting(db, planting)).id, (await createPlanting(db, planting)).id]
  const before = await db.$count(plantings)
  // Requests that run at once must not each begin a next planting. keepUp locks the user and the
  // planting, then looks again whether it is still behind, so two orchards give two new rows.
  await Promise.all([ask(listPlantings), ask(listTodayTasks), ask(getMessageOverview)])
  const added = await db.select().from(plantings).orderBy(desc(plantings.id)).limit(2)
  expect(await db.$count(plantings)).toBe(before + 2)
  // A year before 2027-02-10 is 2026-02-10, and the 270 days of life from there lead to
  // 2026-11-07. The years since 1978 are skipped.
  expect(added.map(({ startsOn, finishedAt }) => [startsOn, finishedAt])).toEqual(Array(2).fill(['2026-11-07', null]))
  // Both orchards have the same crop, start and user, so only names given one after another can
  // differ.
  expect(new Set(added.map(({ batchName }) => batchName)).size).toBe(2)
  const finished = await db.select().from(plantings).where(inArray(plantings.id, old))
  expect(finished.map(({ finishedAt }) => dateText(finishedAt!))).toEqual(['1978-11-06', '1978-11-06'])
})

test('a corrected dose reaches the copies that no farmer has edited, and the tasks that are still open', async () => {
  await openOn('2027-01-02')
  const model = await standardNamed('番茄，有机，日光温室')
  const other = await standardNamed('番茄，绿色，日光温室')
  const { standard: unedited } = await copyStandard(db, farmer, model.id, '照着种')
  const { standard: edited } = await copyStandard(db, farmer, other.id, '我家番茄')
  const whereDose = (id: number, operation: string) =>
    and(eq(farmOperations.standardId, id), eq(farmOperations.name, operation))
  const workOf = (id: number) =>
    db.select().from(farmOperations).where(eq(farmOperations.standardId, id)).orderBy(farmOperations.id)
  // Read before the loop below spoils the standards, this is what fillReferences has to restore.
  const right = (await workOf(unedited.id)).map(({ requirement }) => requirement)

  // As if the documents had asked for this until now, a day later and with one more spraying
  const all = [model.id, unedited.id, other.id, edited.id]
  for (const id of all) {
    await db.update(farmOperations).set({ requirement: '每亩 9 公斤' }).where(whereDose(id, '喷药防病'))
    const [work] = await workOf(id)
    await db.insert(farmOperations).values({ ...work!, id: undefined, name: '熏棚', startDay: 14, endDay: 14 })
  }
  await db.update(standards).set({ version: '' }).where(inArray(standards.id, all))
  // This makes the copy differ from its model by a farmer's own change, so the correction must
  // leave it alone.
  await db.update(farmOperations).set({ hours: 7 }).where(whereDose(edited.id, '采收'))
  const byEdited = await workOf(edited.id)

  const plant = (standardId: number) =>
    createPlanting(db, { userId: farmer, plotId: 106, plantedArea: 1, startsOn: '2026-12-20', standardId })
  // These are planned while the spoiled standards are in place. keepUp finds them later because
  // their plannedBy differs from the version of the standard.
  const ids = [(await plant(model.id)).id, (await plant(unedited.id)).id]
  const ownWay = (await plant(edited.id)).id
  const before = await tasksOf(ownWay)
  const [done] = await tasksOf(ids[0]!)
  await ask(signOffFarmTask, { taskid: done!.id })

  await fillReferences(db)
  expect((await workOf(unedited.id)).map(({ requirement }) => requirement)).toEqual(right)
  expect(await workOf(edited.id)).toEqual(byEdited)
  // Planted after the correction with the same start, this one shows the plan that the older
  // plantings must arrive at.
  const reference = await plant(model.id)
  for (const id of ids) {
    // fillReferences corrects the standards; the tasks follow when this request runs keepUp.
    await ask(loadPlantingSchedule, { plant_id: id })
    const tasks = await tasksOf(id)
    const plan = (await tasksOf(reference.id)).map(({ title, requirement, startsAt }) => [title, requirement, startsAt])
    expect(tasks.map(({ title, requirement, startsAt }) => [title, requirement, startsAt])).toEqual(plan)
    expect(tasks.some(({ requirement }) => requirement === '每亩 9 公斤')).toBe(false)
  }
  // The signed-off task keeps its id and its date, so the correction may not delete it and plan it
  // anew.
  expect((await tasksOf(ids[0]!))[0]).toMatchObject({ id: done!.id, signedOffAt: expect.any(Date) })
  expect(await tasksOf(ownWay)).toEqual(before)

  // The farmer reads of it until they have gone through their copy.
  const isBehind = async () => (await fetchResult(loadPersonalStandard, { standardid: edited.id }))![0]!.is_behind
  expect(await isBehind()).toBe(true)
  // Saving one work of the copy is enough to end the notice, whichever value is changed.
  await ask(updateFarmOperation, { rid: byEdited[0]!.id, productid: edited.productId, hours: 3 })
  expect(await isBehind()).toBe(false)
})

test('work that was due before a crop was entered is not overdue, but what is missed from then on is', async () => {
  await openOn('2027-01-02')
  const { id: standardId } = await standardNamed('番茄，有机，日光温室')
  const wanted = {
    plant_type_id: 29,
    plant_name: '番茄',
    massif_id: '105',
    massif_name: '',
    batch_name: '',
    plant_count: 1,
  }
  const sent = { ...wanted, product_type: 1, plant_standard_id: standardId, start_date: '2026-11-10' }
  // Planting through the form matters here: its handler sets enteredAt to the start of the day,
  // while the direct calls in the other tests pass none.
  const { plant_id } = await fetchBare(plantAnew, sent, newIdempotencyKey())

  const missed = async () => {
    const { segmentedlist } = await fetchBare(loadPlantingSchedule, { plant_id })
    const tasks = segmentedlist!.lifelist.flatMap(({ tasklist }) => tasklist)
    const { overdueTaskInfoList = [] } = await fetchBare(listTodayTasks)
    const listed = new Set(overdueTaskInfoList.flatMap(({ taskList }) => taskList).map(({ taskid }) => taskid))
    const overdue = tasks.filter(({ is_overdue }) => is_overdue)
    // The schedule and the list of today must agree on what is overdue. Only tasks of this
    // planting are compared, since the demo farm has missed work of its own.
    expect(tasks.filter(({ taskid }) => listed.has(taskid))).toEqual(overdue)
    return overdue.map(({ finish_time }) => finish_time)
  }
  // The crop started 53 days before it was entered, yet none of that work is held against the
  // farmer.
  expect(await missed()).toEqual([])
  await openOn('2027-01-20')
  const since = await missed()
  expect(since.length).toBeGreaterThan(0)
  // Work that ends on the day of entry counts as missed later, so the bound includes 2027-01-02.
  expect(since.every((day) => day! >= '2027-01-02')).toBe(true)
})
