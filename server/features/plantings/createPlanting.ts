import { eq } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { cropIdOf } from '../standards/crops'
import { findOpenStandard } from '../standards/openStandard'
import { farmOperations } from '../standards/tables'
import { nameBatch } from './batches'
import { lifeAhead } from './lifeAhead'
import { planTasks } from './plan'
import { inMu, plantedOn } from './plots'
import { plantings, plantingStages, plots } from './tables'

interface NewPlanting {
  /** That of an earlier planting whose place it takes. The demo data chooses it, too. */
  id?: number
  userId: number
  plotId: number
  standardId: number
  /** In mu. */
  plantedArea: number
  /** A day such as "2027-01-01". */
  startsOn: string
  /** Without one, the planting gets the next name of its crop. */
  batchName?: string
}

/**
 * Begins a planting with its whole schedule, in its caller's transaction: each operation of the standard becomes the
 * tasks of certain days.
 */
export async function createPlanting(db: Database, wanted: NewPlanting) {
  const { userId, startsOn, plantedArea } = wanted
  const plot = await own(db, userId, plots).get(wanted.plotId, '没有找到这个地块')
  const free = inMu(plot.area - (await plantedOn(db, userId, plot.id)))
  if (plantedArea > free) throw new Refusal(0, free > 0 ? `${plot.name}只能再种${free}亩` : `${plot.name}已经种满`)
  const { standard, product } = await findOpenStandard(db, wanted.standardId, userId)
  const life = await lifeAhead(db, product.id, startsOn)
  if (!life.length) throw new Refusal(0, '这个标准还没有生命周期，请先添加')

  const [planting] = await db
    .insert(plantings)
    .values({
      ...(wanted.id && { id: wanted.id }),
      userId,
      productId: product.id,
      cropId: cropIdOf(product),
      cropName: product.name,
      picture: product.picture,
      shelfLife: product.shelfLife,
      standardId: standard.id,
      standardName: standard.name,
      batchName: wanted.batchName || (await nameBatch(db, userId, product)),
      plotId: plot.id,
      plotName: plot.name,
      plotArea: plot.area,
      plantedArea,
      startsOn,
    })
    .returning()
  const schedule = await db
    .insert(plantingStages)
    .values(life.map(({ name, days }, position) => ({ plantingId: planting!.id, name, days, position })))
    .returning()

  const operations = await db.select().from(farmOperations).where(eq(farmOperations.standardId, standard.id))
  const tasks = planTasks(life, operations, startsOn).map(({ place, ...task }) => ({
    ...task,
    userId,
    stageId: schedule[place]!.id,
    title: product.name + task.operation,
  }))
  if (tasks.length) await db.insert(farmTasks).values(tasks)
  return planting!
}
