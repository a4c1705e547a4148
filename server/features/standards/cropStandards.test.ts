/*
 * Checks the catalogue's standards as the database holds them, by planning their work and
 * searching the plans for breaches of farming rules. The plan tests collect the offenders and
 * compare the list with an empty one, so a failure names each of them. The last test needs no
 * plans: it tries the wording of treatments directly.
 */
import { eq, isNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { lifeAhead } from '../plantings/lifeAhead'
import { planTasks } from '../plantings/plan'
import { describeTreatment } from '../knowledge/crops/treatments'
import { farmOperations, products, standards } from './tables'
import { isInSeason } from '@/features/standards/season'
import { shanghai } from '@/shell/dates'

const dayLength = 24 * 60 * 60 * 1000

/** The plans of all the catalogue's standards, begun in the middle of each month that their season allows. */
async function plansOfCatalogue() {
  const catalogue = await db
    .select({ id: standards.id, name: standards.name, season: standards.season, productId: standards.productId })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(isNull(products.ownerId))
  const plans: { name: string; tasks: ReturnType<typeof planTasks> }[] = []
  for (const { id, name, season, productId } of catalogue) {
    const work = await db.select().from(farmOperations).where(eq(farmOperations.standardId, id))
    for (let month = 1; month <= 12; month++) {
      const startsOn = `2027-${String(month).padStart(2, '0')}-15`
      if (!isInSeason(season, startsOn)) continue
      plans.push({
        name: `${name} ${startsOn}`,
        tasks: planTasks(await lifeAhead(db, productId, startsOn), work, startsOn),
      })
    }
  }
  return plans
}

test('no standard has a harvest picked before the waiting time after a spraying is over', async () => {
  const tooEarly: string[] = []
  // Counts the waiting times found, so that the test can't pass merely because the wording changed
  // and the pattern below matches nothing.
  let waits = 0
  for (const { name, tasks } of await plansOfCatalogue()) {
    const harvests = tasks.filter(({ operation }) => operation === '采收')
    for (const { requirement, startsAt } of tasks) {
      // "打药后等21天再采" gives 21. Without the phrase it is 0, and then no harvest counts as waiting.
      const days = Number(/打药后等(\d+)天再采/.exec(requirement)?.[1] ?? 0)
      if (days) waits++
      // With 21 days, a spraying on 1 June makes a harvest on 21 June too early, being 20 days
      // later, but not one on 22 June. Harvests before the spraying don't matter.
      const isWaiting = (harvest: Date) => harvest >= startsAt && Number(harvest) - Number(startsAt) < days * dayLength
      if (harvests.some((harvest) => isWaiting(harvest.startsAt))) tooEarly.push(`${name}: ${requirement}`)
    }
  }
  expect(waits).toBeGreaterThan(0)
  expect(tooEarly).toEqual([])
})

test('in the heat of July and August vegetables and melons are watered every few days', async () => {
  const dry: string[] = []
  for (const { name, tasks } of await plansOfCatalogue()) {
    // Names start with crop, class and environment, so watermelon is checked in its 绿色 class
    // alone.
    if (!/^(番茄|黄瓜|辣椒|西瓜，绿色)/.test(name)) continue
    const planted = tasks.find(({ operation }) => operation === '定植')!.startsAt
    const ripe = tasks.filter(({ operation }) => operation === '采收').at(-1)!.startsAt
    const watered = tasks.filter(({ operation }) => /滴灌|浇水/.test(operation)).map(({ startsAt }) => startsAt)
    for (const [place, day] of watered.entries()) {
      // After the last watering, next is ripe itself, and `next < ripe` below then leaves that gap
      // out.
      const next = watered[place + 1] ?? ripe
      const isHot = [day, next].every((date) => [7, 8].includes(shanghai(date).month() + 1))
      // Melons go without water for a week before they are picked.
      if (isHot && day > planted && Number(next) - Number(day) > 7 * dayLength && next < ripe)
        dry.push(`${name}: ${day.toISOString()}`)
    }
  }
  expect(dry).toEqual([])
})

test('a standard can only name medicines that the library lists there', () => {
  expect(describeTreatment('梨', '褐斑病', '80%代森锰锌可湿性粉剂', '雨前喷')).toBe(
    '褐斑病，打药后等21天再采：80%代森锰锌可湿性粉剂，600～800倍液，喷雾；雨前喷',
  )
  expect(() => describeTreatment('草莓', '蛇眼病', '70%甲基硫菌灵可湿性粉剂', '')).toThrow(/lists no/)
})
