import { and, desc, eq, isNotNull, or, sql, type SQL } from 'drizzle-orm'
import { dateText, readDateTime, shanghai } from '../../../src/shell/dates'
import { catchUpEach } from '../../runHandler'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { users } from '../../tables'
import { sendMessage } from '../messages/sendMessage'
import { stages, standards } from '../standards/tables'
import { nameBatch } from './batches'
import { beginPlanting } from './beginPlanting'
import { correctTasks } from './correctTasks'
import { lifeAhead } from './lifeAhead'
import { whereGrowing } from './plots'
import { plantings, plantingStages } from './tables'

type Planting = typeof plantings.$inferSelect

/**
 * Brings a user's plantings up to date with the calendar and with the standards by which they grow. Whatever reads
 * plantings or their tasks for the user does this first, outside of any transaction: hundreds of orchards go on in the
 * same week, and other users' requests have their turn between them.
 */
export const keepUp = async (db: Database, user: number) =>
  catchUpEach(db, await findBehind(db, user), async (transaction, { planting: { id } }) => {
    // Another phone may ask at the same moment: its orchards would get the same batch names.
    await own(transaction, user, users).list().for('no key update')
    await own(transaction, user, plantings).list(eq(plantings.id, id)).for('update')
    const [behind] = await findBehind(transaction, user, eq(plantings.id, id))
    if (behind?.isCorrected) await correctTasks(transaction, behind.planting)
    if (behind?.isOver) await goOn(transaction, behind.planting)
  })

async function findBehind(db: Database, user: number, which?: SQL) {
  const yearly = db.select({ id: stages.productId }).from(stages).where(isNotNull(stages.yearDay))
  const lastDay = sql`${plantings.startsOn} + (
    SELECT sum(${plantingStages.days})::integer FROM ${plantingStages} WHERE ${plantingStages.plantingId} = ${plantings.id})`
  const isOver = sql<boolean>`(${plantings.cropId} IN ${yearly} AND ${lastDay} <= ${dateText()}::date)`
  const isCorrected = sql<boolean>`coalesce(${standards.version} <> ${plantings.plannedBy}, false)`
  return own(db, user, plantings)
    .select({ planting: plantings, isOver, isCorrected }, and(which, whereGrowing, or(isOver, isCorrected)))
    .leftJoin(standards, eq(standards.id, plantings.standardId))
    .orderBy(plantings.id)
}

/**
 * A harvest is the end of a planting, but not of trees and vines: what they need next is a planting of its own, so that
 * each harvest has its own records and trace codes.
 */
async function goOn(transaction: Database, old: Planting) {
  const next = await beginNext(transaction, old)
  if (!next) return
  await sendMessage(transaction, old.userId, {
    kind: 'tag_plant_info',
    title: `${old.plotName}开始新一年的农事`,
    content: `${old.cropName}的采收期过了，${old.batchName}已经放进种植历史，接下来的农事排在${next.batchName}。`,
    about: `planting ${next.id}`,
  })
}

/** The planting that follows one whose last day has passed. */
async function beginNext(db: Database, old: Planting): Promise<Planting | undefined> {
  const { id, userId, productId, cropId, cropName, picture, shelfLife, plotId, plotName, plotArea, plantedArea } = old
  const [{ days }] = (await db
    .select({ days: sql<number>`sum(${plantingStages.days})::integer` })
    .from(plantingStages)
    .where(eq(plantingStages.plantingId, id))) as [{ days: number }]
  const dayAfter = dateText(readDateTime(old.startsOn).add(days, 'day'))
  if (dayAfter > dateText()) return

  // The user may have deleted their own standard since.
  const [standard] = await shared(db)
    .select()
    .from(standards)
    .where(or(eq(standards.id, old.standardId), eq(standards.productId, cropId!)))
    .orderBy(desc(eq(standards.id, old.standardId)), desc(eq(standards.name, old.standardName)), standards.id)
    .limit(1)
  if (!standard) return
  const finishedAt = readDateTime(dayAfter).subtract(1, 'second').toDate()
  await own(db, userId, plantings).update(id, { finishedAt, goesOn: true })
  const startsOn = await latestStart(db, standard.productId, dayAfter)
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
      enteredAt: old.enteredAt,
    },
    standard,
  )
}

/**
 * When what grows today began: after the latest harvest. Years in which the user didn't open the app get no plantings,
 * for which nothing was noted and which would all be planned in one request.
 */
async function latestStart(db: Database, productId: number, earliest: string): Promise<string> {
  const yearAgo = shanghai().subtract(1, 'year')
  const life = await lifeAhead(db, productId, dateText(yearAgo))
  const afterHarvest = yearAgo.add(
    life.reduce((sum, { days }) => sum + days, 0),
    'day',
  )
  const latest = dateText(afterHarvest > shanghai() ? yearAgo : afterHarvest)
  return latest > earliest ? latest : earliest
}
