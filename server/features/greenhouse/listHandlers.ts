/*
 * Answers both list operations, the current and the legacy one, with the same code: the user's
 * greenhouses are read first, then the last reports of their controllers in one call, and the two
 * are merged by controller code.
 */
import {
  listGreenhouses,
  listGreenhousesLegacy,
  type Greenhouse,
} from '../../../src/features/greenhouse/list/operations'
import { handle } from '../../handler'
import { readLastReports } from './controls'
import { ownGreenhouses, recordOf } from './ownership'

export const listHandlers = [listGreenhouses, listGreenhousesLegacy].map((operation) =>
  handle(operation, async ({ user, db }) => {
    const rows = await ownGreenhouses(db, user)
    const reports = await readLastReports(
      db,
      rows.flatMap(({ controller }) => controller ?? []),
    )
    const mapList = rows.map(({ greenhouse, controller }): Greenhouse => {
      const report = controller && reports.get(controller.code)
      // Without a controller or a report this is false, and spreading false or undefined below
      // adds no fields. An offline greenhouse thus shows no readings but keeps the time of its
      // last report.
      const isOnline = report?.data_online === 1
      return { ...recordOf(greenhouse), ...(isOnline && report), data_update_time: report?.datetime }
    })
    return { mapList }
  }),
)
