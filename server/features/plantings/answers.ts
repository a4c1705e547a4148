/*
 * Answers with the schedule of the planting that findPlanting gives for this user and id, or null
 * without one.
 */
import { loadPlantingSchedule } from '../../../src/features/plantings/operations'
import { answer } from '../../answer'
import { findPlanting, scheduleOf } from './schedule'

export const answers = [
  answer(loadPlantingSchedule, async ({ fields, user, db }) => {
    const planting = await findPlanting(db, user, fields.plant_id)
    return { segmentedlist: planting ? await scheduleOf(db, planting) : null }
  }),
]
