/*
 * Tests plantings from their creation to their end, partly through the operations that the app
 * calls and partly by calling createPlanting and planTasks directly. The first test compares the
 * demo farm with fixed expectations relative to today. The others cover the limit on tasks,
 * correcting a planting by sending it again, and the refusals for bad fields or for land and
 * standards of others. Requests that go through ask report a refusal in msg, whereas direct calls
 * reject.
 */
import { and, eq, inArray, isNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer, newIdempotencyKey, registerStranger, stayInForm } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { farmTasks } from '../fieldwork/tables'
import { farmOperations, stages } from '../standards/tables'
import { createPlanting } from './createPlanting'
import { planTasks } from './plan'
import { plantings, plantingStages, plots } from './tables'
import { signOffFarmTask } from '@/features/fieldwork/operations'
import { deletePlanting, finishPlanting, loadPlantingSchedule } from '@/features/plantings/operations'
import { createPlanting as plant } from '@/features/plantings/creation/operations'
import { ask } from '@/shell/ask'
import { dateText, readDateTime, shanghai } from '@/shell/dates'

const farmer = 100001

async function load(plant_id: number) {
  const { data } = await ask(loadPlantingSchedule, { plant_id })
  return data.segmentedlist
}

test('the demo farm stands where its plots, plantings and tasks say', async () => {
  await askAsDemoFarmer()
  const tomatoes = (await load(101))!
  expect(tomatoes.lifelist.map(({ title }) => title)).toEqual(['准备期', '缓苗期', '开花期', '结果期', '采收期'])
  // Here all_days is the length of the current stage, not of the whole planting as in the list.
  // Day 40 of 40 means that the stage ends today.
  expect(tomatoes).toMatchObject({ plant_growth_name: '结果期', plant_growth_day: 40, all_days: 40, product_type: 1 })
  expect(await load(102)).toMatchObject({ plant_growth_name: '结果期', product_type: 2 })
  expect(await load(103)).toMatchObject({ plant_growth_name: '结果期', product_type: 1 })
  expect(await load(107)).toBeNull()

  // This isn't limited to one farmer, so the total of 8 holds only while no other test has left a
  // growing planting behind.
  const whereGrowing = and(isNull(plantings.finishedAt), isNull(plantings.deletedAt))
  const growing = await db.select().from(plantings).where(whereGrowing)
  expect(growing.reduce((sum, { plantedArea }) => sum + plantedArea, 0)).toBe(8)

  const schedule = await db.select().from(plantingStages)
  // Tasks know only their stage, so the way from a planting to its tasks leads through
  // plantingStages.
  const whereTheirs = inArray(
    farmTasks.stageId,
    schedule.filter(({ plantingId }) => growing.some(({ id }) => id === plantingId)).map(({ id }) => id),
  )
  const tasks = await db.select().from(farmTasks).where(whereTheirs).orderBy(farmTasks.id)
  const on = (day: number) => dateText(shanghai().add(day, 'day'))
  // Whatever touches yesterday, today or tomorrow counts, also a task that began earlier and still
  // lasts. The result stays in the order of task ids, not of time.
  const around = tasks.filter(({ startsAt, endsAt }) => dateText(endsAt) >= on(-1) && dateText(startsAt) <= on(1))
  expect(around.map(({ title }) => title)).toEqual([
    '番茄整枝打杈',
    '草莓除草',
    '番茄滴灌',
    '黄瓜追肥',
    '草莓查蓟马',
    '番茄采收',
    '生菜施基肥',
  ])
  const overdue = tasks.filter(({ endsAt, signedOffAt }) => !signedOffAt && dateText(endsAt) < on(0))
  expect(overdue.map(({ title }) => title)).toEqual(['番茄查烟粉虱'])
})

test('a planting holds at most a thousand tasks, whatever its standard asks for', async () => {
  // Work repeated daily until day 999,999 runs on far past the end of its stage, so even one such
  // operation would exceed the limit.
  const daily = { startDay: 1, endDay: 999_999, cycle: 1 }
  const [operation] = await db.select().from(farmOperations).where(eq(farmOperations.name, '翻瓜'))
  // Changes all operations of the standard to which 翻瓜 belongs, not just that one.
  await db.update(farmOperations).set(daily).where(eq(farmOperations.standardId, operation!.standardId))
  const wanted = {
    userId: farmer,
    plotId: 106,
    standardId: operation!.standardId,
    plantedArea: 1,
    startsOn: '2027-01-01',
  }
  const { id, batchName } = await createPlanting(db, wanted)
  expect(batchName).toMatch(/瓜-\d{8}-01$/)
  const schedule = await db.select().from(plantingStages).where(eq(plantingStages.plantingId, id))
  const ids = schedule.map((stage) => stage.id)
  expect(await db.$count(farmTasks, inArray(farmTasks.stageId, ids))).toBe(1000)
})

test('a schedule is made at once, however much daily work a standard asks for', async () => {
  const [stage] = await db.select().from(stages)
  const [work] = await db.select().from(farmOperations)
  const daily = { ...work!, stageId: stage!.id, startDay: 1, endDay: 999_999, cycle: 1 }
  // Written out in full this would be 3000 times 999,999 tasks, so planTasks has to stop while it
  // generates them. It takes the soonest work first: all 3000 operations are due on day 1, hence
  // the thousandth task still falls on the first day. The filled array repeats one object, which
  // does no harm because planTasks makes a new entry for each element.
  const tasks = planTasks([{ ...stage!, days: 999_999 }], Array<typeof daily>(3000).fill(daily), '2027-01-01')
  expect(tasks).toHaveLength(1000)
  expect(dateText(tasks.at(-1)!.startsAt)).toBe('2027-01-01')
})

const daysAgo = (days: number) => dateText(shanghai().subtract(days, 'day'))

/**
 * A valid request on plot 105, which has 18 mu. The tests below change single fields of it.
 * plant_count is the planted area in mu.
 */
const wanted = {
  plant_type_id: 29,
  plant_name: '番茄',
  plant_standard_id: 1006,
  product_type: 1,
  massif_id: '105',
  massif_name: '',
  plant_count: 1,
  start_date: daysAgo(1),
  batch_name: '',
}

// The planting is sent three times, starting 13, 12 and 11 days ago. The second sending moves the
// first task by one day and keeps plant_id. The third comes after a task was signed off and is
// refused.
test('a planting that is sent again is corrected with all its tasks, until work has been done for it', async () => {
  await askAsDemoFarmer()
  const correct = stayInForm()
  const send = async (start_date: string) => (await ask(plant, { ...wanted, start_date }, newIdempotencyKey())).data
  const before = await db.$count(plantings)
  const { plant_id } = await send(daysAgo(13))
  const firstTask = async () => {
    const { lifelist } = (await load(plant_id))!
    return lifelist.flatMap(({ tasklist }) => tasklist)[0]!
  }
  const { time } = await firstTask()
  correct()
  expect(await send(daysAgo(12))).toMatchObject({ success: true, plant_id })
  const { taskid, time: corrected } = await firstTask()
  expect(readDateTime(corrected).diff(readDateTime(time), 'day')).toBe(1)

  await ask(signOffFarmTask, { taskid })
  correct()
  expect((await send(daysAgo(11))).msg).toContain('已经创建')
  expect(await firstTask()).toMatchObject({ taskid, task_status: 1 })
  // One more than before: the corrections made no planting of their own.
  expect(await db.$count(plantings)).toBe(before + 1)
})

// The first column only fills in the title; the second is the operation that ends the planting.
test.each([
  ['finished', finishPlanting],
  ['deleted', deletePlanting],
])('a planting that was %s meanwhile stays so when it is sent again', async (_, end) => {
  await askAsDemoFarmer()
  const correct = stayInForm()
  const first = await ask(plant, wanted, newIdempotencyKey())
  const find = () => db.select().from(plantings).where(eq(plantings.id, first.data.plant_id))
  await ask(end, { pid: first.data.plant_id }, newIdempotencyKey())
  const ended = await find()
  // The same fields sent again get the first answer once more, even under a new key and after the
  // planting has ended.
  expect((await ask(plant, wanted, newIdempotencyKey())).data).toEqual(first.data)
  correct()
  const corrected = { ...wanted, start_date: daysAgo(12) }
  expect((await ask(plant, corrected, newIdempotencyKey())).data.msg).toContain('已经创建')
  // Comparing the whole row shows that the refused correction neither revived the planting nor
  // moved its start.
  expect(await find()).toEqual(ended)
})

test('a planting is no larger than its plot, and begins on a day that its form offers', async () => {
  await askAsDemoFarmer()
  const refusal = async (fields: object) => (await ask(plant, { ...wanted, ...fields }, newIdempotencyKey())).data.msg
  expect(await refusal({ plant_count: 99 })).toBe('北坡苹果园只有18亩')
  // An area above zero can still be too small to plant.
  expect(await refusal({ plant_count: 1e-50 })).toBe('种植面积有误')
  expect(await refusal({ start_date: '9999-12-31' })).toBe('日期有误')
  expect(await refusal({ start_date: daysAgo(310) })).toContain('种植时间最早可以选')
  // The unchanged request passes, so each refusal above is due to the one field that was altered.
  expect(await refusal({})).toBeUndefined()
})

test("nobody plants on a neighbour's plot, or by a neighbour's own standard", async () => {
  const { id: userId } = await registerStranger()
  const strawberries = await db.select().from(plantings).where(eq(plantings.id, 102))
  // Planting 102 grows by the demo farmer's own standard, which a stranger must not use.
  const own = strawberries[0]!.standardId
  const wanted = { userId, plotId: 101, standardId: 1006, plantedArea: 1, startsOn: '2027-01-01' }
  await expect(createPlanting(db, wanted)).rejects.toThrow('没有找到这个地块')
  // With a plot of their own the stranger gets past the check of the plot, so that the next
  // refusal concerns the standard.
  const [plot] = await db.insert(plots).values({ userId, name: '东地', area: 2 }).returning()
  await expect(createPlanting(db, { ...wanted, plotId: plot!.id, standardId: own })).rejects.toThrow(
    '没有找到这个种植标准',
  )
  expect(await db.$count(plantings, eq(plantings.userId, userId))).toBe(0)
})
