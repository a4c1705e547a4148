import { eq } from 'drizzle-orm'
import { cameraCode, checkCameraCode, listCameras } from '../../../src/features/cameras/operations'
import { answer, Refusal } from '../../answer'
import { own, shared } from '../../own'
import { alertAnswers } from './alerts'
import { cameras } from './tables'

export const answers = [
  answer(listCameras, async ({ user, db }) => {
    const found = await own(db, user, cameras).list().orderBy(cameras.id)
    return { qingliaoInfo: found.map(({ code, name }) => ({ deviceId: code, deviceRuleName: name })) }
  }),

  answer(checkCameraCode, async ({ fields, db }) => {
    const [camera] = await shared(db).select().from(cameras).where(eq(cameras.code, fields.equipmentCode))
    if (!camera) throw new Refusal(cameraCode.unknown, '找不到设备')
    if (camera.userId) throw new Refusal(cameraCode.bound, '设备已被绑定')
    throw new Refusal(cameraCode.free)
  }),

  ...alertAnswers,
]
