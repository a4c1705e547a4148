/*
 * Plans farm work from the stored standards and checks in which calendar month each task falls.
 * The first two tests plan without storing tasks: `planOf` combines the operations of a standard
 * with the stages ahead of a start day, and `harmIn` returns the tasks that break a rule in
 * `months`, so an empty list is a pass. The last test stores real plantings instead, moves a faked
 * clock on month by month, and reads the tasks back from the database.
 */
import { and, eq, isNull } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { farmTasks } from '../fieldwork/tables'
import { copyStandard } from '../standards/copies'
import { farmOperations, products, stages, standards } from '../standards/tables'
import { createPlanting } from './createPlanting'
import { keepUp } from './keepUp'
import { lifeAhead } from './lifeAhead'
import { planTasks } from './plan'
import { plantings, plantingStages, plots } from './tables'
import { isInSeason } from '@/features/standards/season'
import { dateText, readDateTime, shanghai } from '@/shell/dates'

const farmer = 100001
const trees = ['苹果', '梨', '樱桃', '葡萄', '桃', '杏', '李子', '枣', '柿子', '板栗', '猕猴桃', '蓝莓']

/** Work that does harm, or can't be done, in other months than these. */
const months: { work: RegExp; of: string[]; from: number; to: number }[] = [
  { work: /石硫合剂结晶粉/, of: trees, from: 3, to: 3 },
  { work: /^修剪(?!.*夏剪)/, of: trees, from: 1, to: 3 },
  { work: /^刮老皮/, of: trees, from: 1, to: 3 },
  { work: /^(人工授粉|放蜂授粉|疏花疏果)/, of: trees, from: 3, to: 6 },
  { work: /^套袋/, of: trees, from: 5, to: 6 },
  { work: /^涂白|封冻前/, of: trees, from: 11, to: 12 },
  { work: /^采收/, of: ['苹果'], from: 10, to: 11 },
  { work: /^采收/, of: ['梨'], from: 8, to: 9 },
  { work: /^采收/, of: ['樱桃'], from: 5, to: 6 },
  { work: /^采收/, of: ['葡萄'], from: 8, to: 9 },
  { work: /^高温闷棚/, of: ['草莓'], from: 7, to: 9 },
  { work: /^保温/, of: ['草莓'], from: 10, to: 11 },
  { work: /^定植/, of: ['西瓜'], from: 3, to: 8 },
]

/**
 * From 2027-01-15 to 2027-12-15. The 15th exists in each month, so a start never spills over into
 * the next one.
 */
const monthsOfYear = Array.from({ length: 12 }, (_, month) => `2027-${String(month + 1).padStart(2, '0')}-15`)

/**
 * Reads the operations and the life ahead anew on each call. The second test needs that: it
 * deletes stages between two calls and compares the plans.
 */
async function planOf(standard: typeof standards.$inferSelect, startsOn: string) {
  const work = await db.select().from(farmOperations).where(eq(farmOperations.standardId, standard.id))
  return planTasks(await lifeAhead(db, standard.productId, startsOn), work, startsOn)
}

/**
 * A crop that no rule names gives an empty list whatever its tasks are. Where several rules match
 * one task, breaking a single one is enough: apples picked on 2027-09-20 are reported, since month
 * 9 lies before `from: 10`.
 */
const harmIn = (crop: string, tasks: Pick<typeof farmTasks.$inferSelect, 'operation' | 'requirement' | 'startsAt'>[]) =>
  tasks.flatMap(({ operation, requirement, startsAt }) => {
    // The operation comes first because rules with `^` must match at its start. A rule without it
    // also finds a substance that only the requirement mentions.
    const text = `${operation} ${requirement}`
    // Counted in Shanghai: midnight of 1 March there is still February in UTC, and the rule would
    // be tested against the wrong month.
    const month = shanghai(startsAt).month() + 1
    const isHarmful = months.some(
      ({ work, of, from, to }) => of.includes(crop) && work.test(text) && (month < from || month > to),
    )
    return isHarmful ? [`${dateText(startsAt)} ${crop}${text}`] : []
  })

test('whatever is planted in its season, in any month, no plan orders work that does harm on its day', async () => {
  const everybodys = await db
    .select({ standard: standards, crop: products.name })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(isNull(products.ownerId))
  // Without this count, an empty or partly filled catalogue would pass, as the loops below would
  // have little or nothing to check.
  expect(new Set(everybodys.map(({ crop }) => crop)).size).toBe(56)
  const planted = new Map<string, number>()
  const busyMonths = new Map(trees.map((crop) => [crop, new Set<number>()]))
  for (const { standard, crop } of everybodys) {
    for (const startsOn of monthsOfYear.filter((day) => isInSeason(standard.season, day))) {
      const tasks = await planOf(standard, startsOn)
      expect(harmIn(crop, tasks)).toEqual([])
      // Days are written as year, month, day with leading zeros, so comparing them as text
      // compares them in time.
      expect(tasks.every(({ startsAt }) => dateText(startsAt) >= startsOn)).toBe(true)
      if (trees.includes(crop)) expect(tasks.at(-1)!.operation).toBe('采收')
      // Only the months in which a task begins or ends are marked: one from March to May marks 3
      // and 5, not 4. Crops that aren't trees have no set here and are skipped.
      for (const day of tasks.flatMap(({ startsAt, endsAt }) => [startsAt, endsAt])) {
        busyMonths.get(crop)?.add(shanghai(day).month() + 1)
      }
      planted.set(standard.name, (planted.get(standard.name) ?? 0) + 1)
    }
  }
  // The number of start months that are in season for a standard. Only these four are pinned;
  // other standards may have any count.
  expect(Object.fromEntries(planted)).toMatchObject({
    '苹果，绿色，露地': 12,
    '番茄，绿色，日光温室': 12,
    '草莓，绿色，日光温室': 1,
    '生菜，绿色，日光温室': 7,
  })
  // Months 1 to 11: a tree may be without work in December, but in no other month, taken over all
  // its start days together.
  const growing = Array.from({ length: 11 }, (_, place) => place + 1)
  const idle = [...busyMonths].filter(([, months]) => growing.some((month) => !months.has(month)))
  expect(idle).toEqual([])
})

test("one's own apples follow the year, too, even without the stages that their grower took out", async () => {
  const [apples] = await db.select().from(standards).where(eq(standards.name, '苹果，绿色，露地'))
  // The stages are deleted from the product of this copy, so the catalogue's apples keep theirs.
  const { standard, product } = await copyStandard(db, farmer, apples!.id, '我家苹果')
  const works = async (startsOn: string) =>
    (await planOf(standard, startsOn)).map(({ operation, startsAt }) => `${dateText(startsAt)} ${operation}`)
  const inMarch = await works('2027-03-17')
  expect(inMarch[0]).toBe('2027-03-19 追肥')
  const take = (name: string) => db.delete(stages).where(and(eq(stages.productId, product.id), eq(stages.name, name)))
  await take('休眠期')
  expect(await works('2027-03-17')).toEqual(inMarch)
  // Without the dormant stage, a start in January must lead to the same days as one in March, with
  // the first work still on 2027-03-19.
  expect(await works('2027-01-10')).toEqual(inMarch)
  await take('膨大期')
  // Both stages are gone by now, so the rest of the plan may differ. The text includes the date,
  // so this work must keep its very day.
  expect(await works('2027-03-17')).toContain(inMarch.find((work) => work.includes('摘袋')))
})

test('apples and grapes that begin in any month have fitting work in each of the next 24', async () => {
  // Twelve start days for two crops make 24 orchards. The name is unique to each, and by it the
  // stored tasks are found again below.
  const orchards = monthsOfYear.flatMap((startsOn) =>
    ['苹果', '葡萄'].map((crop) => ({ startsOn, crop, name: `${startsOn} ${crop}` })),
  )
  const land = await db
    .insert(plots)
    .values(orchards.map(({ name }) => ({ userId: farmer, name, area: 1 })))
    .returning()
  const ways = await db.select().from(standards)
  // Only `Date` is faked. Real timers keep running, so that whatever waits on them while the
  // database is used doesn't hang.
  vi.useFakeTimers({ toFake: ['Date'] })
  // The last orchard begins in December 2027, and its 24th following month is December 2029, which
  // is the 36th turn.
  for (let month = 0; month < 36; month++) {
    vi.setSystemTime(readDateTime('2027-01-15').add(month, 'month').toDate())
    for (const [place, { startsOn, crop }] of orchards.entries()) {
      // The faked today equals a start day only in the first twelve turns, so each orchard is
      // planted once, on its own day.
      if (startsOn !== dateText()) continue
      const { id: standardId } = ways.find(({ name }) => name.startsWith(`${crop}，绿色`))!
      await createPlanting(db, { userId: farmer, plotId: land[place]!.id, standardId, plantedArea: 1, startsOn })
    }
    await keepUp(db, farmer)
  }
  vi.useRealTimers()

  const stored = await db
    .select({ task: farmTasks, plot: plantings.plotName })
    .from(farmTasks)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .innerJoin(plantings, eq(plantings.id, plantingStages.plantingId))
  for (const { startsOn, crop, name } of orchards) {
    const tasks = stored.filter(({ plot }) => plot === name).map(({ task }) => task)
    expect(harmIn(crop, tasks)).toEqual([])
    const following = Array.from({ length: 24 }, (_, place) => readDateTime(startsOn).add(place + 1, 'month'))
    // Here any overlap counts, unlike in the first test: a task from 28 March to 2 April fills
    // both months. The month of planting itself isn't asked for, as `following` begins one month
    // later.
    const idle = following.filter(
      (month) =>
        !tasks.some(({ startsAt, endsAt }) => +endsAt >= +month.startOf('month') && +startsAt <= +month.endOf('month')),
    )
    // The name stands on both sides, so that a failure tells which orchard was idle and when.
    expect([name, ...idle.map(dateText)]).toEqual([name])
  }
})
