/*
 * Lists a user's greenhouses with what their controllers last reported, and looks up a controller
 * by its code. The list reads all reports in one go, keyed by controller code, and then joins them
 * to the greenhouses.
 */
import { eq } from 'drizzle-orm'
import {
  fetchControllerRegistration,
  listGreenhouses,
  type Greenhouse,
} from '../../../src/features/greenhouse-setup/operations'
import { answer, Refusal } from '../../answer'
import { shared } from '../../own'
import { readLastReports } from '../greenhouse/controls'
import { ownGreenhouses, recordOf } from '../greenhouse/ownership'
import { controllers } from './tables'

export const answers = [
  answer(listGreenhouses, async ({ user, db }) => {
    const rows = await ownGreenhouses(db, user)
    const reports = await readLastReports(
      db,
      rows.flatMap(({ controller }) => controller ?? []),
    )
    const mapList = rows.map(({ greenhouse, controller }): Greenhouse => {
      const report = controller && reports.get(controller.code)
      const isOnline = report?.data_online === 1
      // A silent controller adds no readings, only the time of its last report, so that old values
      // don't pass for current ones.
      return { ...recordOf(greenhouse), ...(isOnline && report), data_update_time: report?.datetime }
    })
    return { mapList }
  }),

  answer(fetchControllerRegistration, async ({ fields, db }) => {
    const code = fields.file.replace(/\.json$/, '')
    // Not limited to the user's own, since a controller is looked up before it is bound.
    const [controller] = await shared(db).select().from(controllers).where(eq(controllers.code, code))
    if (!controller) throw new Refusal(0, '找不到设备', 404)
    return { did: controller.code, model: '稷岚青庐一体化设备', relays: 9 }
  }),
]
