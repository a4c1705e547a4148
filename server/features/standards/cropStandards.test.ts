import { eq, isNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { planTasks } from '../plantings/plan'
import { stagesOf } from './stages'
import { farmOperations, products, standards } from './tables'

const dayLength = 24 * 60 * 60 * 1000

test('no standard has a harvest picked before the waiting time after a spraying is over', async () => {
  const everybodys = await db
    .select({ id: standards.id, name: standards.name, productId: standards.productId })
    .from(standards)
    .innerJoin(products, eq(products.id, standards.productId))
    .where(isNull(products.ownerId))
  const tooEarly: string[] = []
  let waits = 0
  for (const { id, name, productId } of everybodys) {
    const work = await db.select().from(farmOperations).where(eq(farmOperations.standardId, id))
    const tasks = planTasks(await stagesOf(db, productId), work, '2027-01-01')
    const harvests = tasks.filter(({ operation }) => operation === '采收')
    for (const { requirement, startsAt } of tasks) {
      const days = Number(/停药 ?(\d+) ?天再采/.exec(requirement)?.[1] ?? 0)
      if (days) waits++
      const isWaiting = (harvest: Date) => harvest >= startsAt && Number(harvest) - Number(startsAt) < days * dayLength
      if (harvests.some((harvest) => isWaiting(harvest.startsAt))) tooEarly.push(`${name}: ${requirement}`)
    }
  }
  expect(waits).toBeGreaterThan(0)
  expect(tooEarly).toEqual([])
})
