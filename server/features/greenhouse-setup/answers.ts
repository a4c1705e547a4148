import { eq } from 'drizzle-orm'
import { fetchControllerRegistration, listGreenhouses } from '../../../src/features/greenhouse-setup/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { answer, Refusal } from '../../answer'
import { lastReport, readingAt } from '../greenhouse/readings'
import { controllers, greenhouses } from './tables'

export const answers = [
  answer(listGreenhouses, async ({ user, db }) => {
    const owned = await db
      .select()
      .from(greenhouses)
      .leftJoin(controllers, eq(controllers.greenhouseId, greenhouses.id))
      .where(eq(greenhouses.userId, user))
      .orderBy(greenhouses.id)

    const mapList = owned.map(({ greenhouses: { id, name, picture }, controllers: controller }) => {
      const greenhouse = { id, gh_name: name, gh_img: picture }
      if (!controller) return greenhouse
      const reportedAt = lastReport(controller)
      const readings = controller.silentSince ? {} : readingAt(controller, reportedAt)
      return { ...greenhouse, ...readings, data_update_time: dateTimeText(reportedAt) }
    })
    return { mapList }
  }),

  answer(fetchControllerRegistration, async ({ fields, db }) => {
    const code = fields.file.replace(/\.json$/, '')
    const [controller] = await db.select().from(controllers).where(eq(controllers.code, code))
    if (!controller) throw new Refusal(0, '找不到设备', 404)
    return { did: controller.code, model: '稷岚青庐一体化设备', relays: 9 }
  }),
]
