/*
 * Joins the camera handlers into one list and adds the one that lists a user's own cameras.
 */
import { listCameras } from '../../../src/features/cameras/operations'
import { handle } from '../../handler'
import { own } from '../../own'
import { alertHandlers } from './alertHandlers'
import { bindingHandlers } from './bindingHandlers'
import { detailHandlers } from './detailHandlers'
import { cameras } from './tables'

export const handlers = [
  handle(listCameras, async ({ user, db }) => {
    // Without an explicit order the database may return rows differently after an update such as a
    // renaming.
    const found = await own(db, user, cameras).list().orderBy(cameras.id)
    return { qingliaoInfo: found.map(({ code, name }) => ({ deviceId: code, deviceRuleName: name })) }
  }),

  ...bindingHandlers,
  ...detailHandlers,
  ...alertHandlers,
]
