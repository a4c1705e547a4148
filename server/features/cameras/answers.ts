import { eq } from 'drizzle-orm'
import { cameraCode, checkCameraCode, listCameras } from '../../../src/features/cameras/operations'
import { answer, Refusal } from '../../answer'
import { alertAnswers } from './alerts'
import { cameras } from './tables'

export const answers = [
  answer(listCameras, async ({ user, db }) => {
    const own = await db.select().from(cameras).where(eq(cameras.userId, user)).orderBy(cameras.id)
    return { qingliaoInfo: own.map(({ code, name }) => ({ deviceId: code, deviceRuleName: name })) }
  }),

  answer(checkCameraCode, async ({ fields, db }) => {
    const [camera] = await db.select().from(cameras).where(eq(cameras.code, fields.equipmentCode))
    if (!camera) throw new Refusal(cameraCode.unknown, '找不到设备')
    if (camera.userId) throw new Refusal(cameraCode.bound, '设备已被绑定')
    throw new Refusal(cameraCode.free)
  }),

  ...alertAnswers,
]
