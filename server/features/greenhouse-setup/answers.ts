import { eq } from 'drizzle-orm'
import {
  fetchControllerRegistration,
  listGreenhouses,
  type Greenhouse,
} from '../../../src/features/greenhouse-setup/operations'
import { answer, Refusal } from '../../answer'
import { shared } from '../../own'
import { latestReading } from '../greenhouse/controls'
import { ownGreenhouses, recordOf } from '../greenhouse/ownership'
import { controllers } from './tables'

export const answers = [
  answer(listGreenhouses, async ({ user, db }) => {
    const mapList: Greenhouse[] = []
    for (const { greenhouse, controller } of await ownGreenhouses(db, user)) {
      const reading = controller && (await latestReading(db, controller))
      const isOnline = reading?.data_online === 1
      mapList.push({ ...recordOf(greenhouse), ...(isOnline && reading), data_update_time: reading?.datetime })
    }
    return { mapList }
  }),

  answer(fetchControllerRegistration, async ({ fields, db }) => {
    const code = fields.file.replace(/\.json$/, '')
    const [controller] = await shared(db).select().from(controllers).where(eq(controllers.code, code))
    if (!controller) throw new Refusal(0, '找不到设备', 404)
    return { did: controller.code, model: '稷岚青庐一体化设备', relays: 9 }
  }),
]
