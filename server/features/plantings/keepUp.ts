import { and, desc, eq, isNotNull, or, sql } from 'drizzle-orm'
import { dateText, readDateTime } from '../../../src/shell/dates'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { sendMessage } from '../messages/sendMessage'
import { stages, standards } from '../standards/tables'
import { nameBatch } from './batches'
import { beginPlanting } from './beginPlanting'
import { correctTasks } from './correctTasks'
import { whereGrowing } from './plots'
import { plantings, plantingStages } from './tables'

type Planting = typeof plantings.$inferSelect

/**
 * Brings a user's plantings up to date with the calendar and with the standards by which they grow. Whatever reads
 * plantings or their tasks for the user does this first.
 */
export async function keepUp(db: Database, user: number) {
  if (!(await findBehind(db, user)).length) return
  await catchUp(db, async (transaction) => {
    // Another phone may ask at the same moment.
    await own(transaction, user, plantings).list(whereGrowing).orderBy(plantings.id).for('update')
    for (const { planting, isOver, isCorrected } of await findBehind(transaction, user)) {
      if (isCorrected) await correctTasks(transaction, planting)
      if (isOver) await goOn(transaction, planting)
    }
  })
}

async function findBehind(db: Database, user: number) {
  const yearly = db.select({ id: stages.productId }).from(stages).where(isNotNull(stages.yearDay))
  const lastDay = sql`${plantings.startsOn} + (
    SELECT sum(${plantingStages.days})::integer FROM ${plantingStages} WHERE ${plantingStages.plantingId} = ${plantings.id})`
  const isOver = sql<boolean>`(${plantings.cropId} IN ${yearly} AND ${lastDay} <= ${dateText()}::date)`
  const isCorrected = sql<boolean>`coalesce(${standards.version} <> ${plantings.plannedBy}, false)`
  return own(db, user, plantings)
    .select({ planting: plantings, isOver, isCorrected }, and(whereGrowing, or(isOver, isCorrected)))
    .leftJoin(standards, eq(standards.id, plantings.standardId))
    .orderBy(plantings.id)
}

/**
 * A harvest is the end of a planting, but not of trees and vines: what they need next is a planting of its own, so that
 * each harvest has its own records and trace codes.
 */
async function goOn(transaction: Database, old: Planting) {
  let planting: Planting | undefined = old
  for (let next = await beginNext(transaction, old); next; next = await beginNext(transaction, next)) planting = next
  if (planting === old) return
  await sendMessage(transaction, old.userId, {
    kind: 'tag_plant_info',
    title: `${old.plotName}开始新一年的农事`,
    content: `${old.cropName}的采收期过了，${old.batchName}已经放进种植历史，接下来的农事排在${planting.batchName}。`,
    about: `planting ${planting.id}`,
  })
}

/** The planting that follows one whose last day has passed. */
async function beginNext(db: Database, old: Planting): Promise<Planting | undefined> {
  const { id, userId, productId, cropId, cropName, picture, shelfLife, plotId, plotName, plotArea, plantedArea } = old
  const [{ days }] = (await db
    .select({ days: sql<number>`sum(${plantingStages.days})::integer` })
    .from(plantingStages)
    .where(eq(plantingStages.plantingId, id))) as [{ days: number }]
  const startsOn = dateText(readDateTime(old.startsOn).add(days, 'day'))
  if (startsOn > dateText()) return

  // The user may have deleted their own standard since.
  const [standard] = await shared(db)
    .select()
    .from(standards)
    .where(or(eq(standards.id, old.standardId), eq(standards.productId, cropId!)))
    .orderBy(desc(eq(standards.id, old.standardId)), desc(eq(standards.name, old.standardName)), standards.id)
    .limit(1)
  if (!standard) return
  const finishedAt = readDateTime(startsOn).subtract(1, 'second').toDate()
  await own(db, userId, plantings).update(id, { finishedAt, goesOn: true })
  const batchName = await nameBatch(db, userId, { id: productId, name: cropName }, startsOn)
  return beginPlanting(
    db,
    {
      userId,
      productId,
      cropId,
      cropName,
      picture,
      shelfLife,
      batchName,
      plotId,
      plotName,
      plotArea,
      plantedArea,
      startsOn,
    },
    standard,
  )
}
