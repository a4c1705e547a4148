/*
 * Gathers the answers about cameras into one list, and itself answers which cameras a user has,
 * with their codes and names.
 */
import { listCameras } from '../../../src/features/cameras/operations'
import { answer } from '../../answer'
import { own } from '../../own'
import { alertAnswers } from './alertAnswers'
import { bindingAnswers } from './bindingAnswers'
import { detailAnswers } from './detailAnswers'
import { cameras } from './tables'

export const answers = [
  answer(listCameras, async ({ user, db }) => {
    // Sorted by id, so the cameras keep their places from one request to the next.
    const found = await own(db, user, cameras).list().orderBy(cameras.id)
    return { qingliaoInfo: found.map(({ code, name }) => ({ deviceId: code, deviceRuleName: name })) }
  }),

  ...bindingAnswers,
  ...detailAnswers,
  ...alertAnswers,
]
