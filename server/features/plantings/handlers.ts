/*
 * Joins the handlers for plots and for creation with those that read and end plantings. The list
 * and the schedule call keepUp before they read, so that they show orchards and tasks as they
 * stand after it. Finishing and deleting share one function and differ only in the date that they
 * set.
 */
import { and, eq, isNull } from 'drizzle-orm'
import {
  deletePlanting,
  finishPlanting,
  listPlantings,
  loadPlantingCropCounters,
  loadPlantingSchedule,
} from '../../../src/features/plantings/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { creationHandlers } from './creationHandlers'
import { countersOf } from './cropCounters'
import { keepUp } from './keepUp'
import { plotHandlers } from './plotHandlers'
import { plantingsOf } from './plantingList'
import { findPlanting, scheduleOf } from './schedule'
import { plantings } from './tables'

export const handlers = [
  ...plotHandlers,
  ...creationHandlers,

  handle(listPlantings, async ({ user, db }) => {
    await keepUp(db, user)
    return plantingsOf(db, user)
  }),

  handle(finishPlanting, ({ fields, user, db }) => end(db, user, fields.pid, { finishedAt: new Date() })),
  handle(deletePlanting, ({ fields, user, db }) => end(db, user, fields.pid, { deletedAt: new Date() })),

  handle(loadPlantingSchedule, async ({ fields, user, db }) => {
    await keepUp(db, user)
    // This has to follow keepUp, which may finish this very planting or correct its tasks; a row
    // read earlier would be stale.
    const planting = await findPlanting(db, user, fields.plant_id)
    return { segmentedlist: planting ? await scheduleOf(db, planting) : null }
  }),

  handle(loadPlantingCropCounters, async ({ fields, user, db }) => {
    const planting = await findPlanting(db, user, fields.plant_info_id)
    if (!planting) throw new Refusal(0, '没有找到这个种植')
    return countersOf(db, planting)
  }),
]

/** Only what still grows can end, and it does so in one way. */
async function end(db: Database, user: number, id: string, how: { finishedAt: Date } | { deletedAt: Date }) {
  // The conditions are part of the update itself, so a second tap matches no row, keeps the first
  // date and gets 'error'.
  const whereGrowing = and(
    eq(plantings.id, wholeNumber(id)),
    isNull(plantings.finishedAt),
    isNull(plantings.deletedAt),
  )!
  const ended = await own(db, user, plantings).update(whereGrowing, how)
  for (const { plotId, cropName } of ended) {
    // What was missed in its earlier years is of no use any more.
    const whereEarlier = and(
      eq(plantings.plotId, plotId),
      eq(plantings.cropName, cropName),
      eq(plantings.goesOn, true),
    )!
    // With goesOn false, hasEnded is true for the earlier years, so their tasks can't be signed
    // off any longer, and due.ts stops listing them even within the 60 days for catching up.
    await own(db, user, plantings).update(whereEarlier, { goesOn: false })
  }
  return { success: ended.length ? 'ok' : 'error' }
}
