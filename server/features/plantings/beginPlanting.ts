import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { farmTasks } from '../fieldwork/tables'
import { farmOperations, type standards } from '../standards/tables'
import { lifeAhead } from './lifeAhead'
import { planTasks } from './plan'
import { plantings, plantingStages } from './tables'

/**
 * Writes a planting with its whole schedule, in its caller's transaction: each operation of the standard becomes the
 * tasks of certain days. Gives nothing where the standard has no stages.
 */
export async function beginPlanting(
  db: Database,
  wanted: Omit<typeof plantings.$inferInsert, 'standardId' | 'standardName' | 'plannedBy'>,
  standard: typeof standards.$inferSelect,
) {
  const life = await lifeAhead(db, standard.productId, wanted.startsOn)
  if (!life.length) return

  const { id: standardId, name: standardName, version: plannedBy } = standard
  const [planting] = await db
    .insert(plantings)
    .values({ ...wanted, standardId, standardName, plannedBy })
    .returning()
  const schedule = await db
    .insert(plantingStages)
    .values(life.map(({ name, days }, position) => ({ plantingId: planting!.id, name, days, position })))
    .returning()

  const operations = await db.select().from(farmOperations).where(eq(farmOperations.standardId, standard.id))
  const tasks = planTasks(life, operations, wanted.startsOn).map(({ place, ...task }) => ({
    ...task,
    userId: wanted.userId,
    stageId: schedule[place]!.id,
    title: wanted.cropName + task.operation,
  }))
  if (tasks.length) await db.insert(farmTasks).values(tasks)
  return planting!
}
