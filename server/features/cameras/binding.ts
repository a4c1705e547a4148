/*
 * Lets a user look up a camera by its code and bind it, with or without a greenhouse. Each way
 * goes through findFree, which turns away codes that are unknown or taken. Binding then checks
 * once more within the update itself, as another user may have come first in between.
 */
import { and, eq, isNull } from 'drizzle-orm'
import {
  bindCamera,
  bindCameraToGreenhouse,
  cameraCode,
  checkCameraCode,
  getCameraByCode,
} from '../../../src/features/cameras/operations'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { answer, Refusal, wholeNumber, type Question } from '../../answer'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { greenhouses } from '../greenhouse-setup/tables'
import { photoOf } from './scenery'
import { cameras } from './tables'

export const bindingAnswers = [
  answer(checkCameraCode, async ({ fields, db }) => {
    // Whatever findFree lets through is free. That too is told by throwing, since the phone reads
    // the result from the code.
    await findFree(db, fields.equipmentCode)
    throw new Refusal(cameraCode.free)
  }),

  answer(getCameraByCode, async ({ fields, db }) => {
    const camera = await findFree(db, fields.equipmentCode)
    return { equipmentCodeInfo: { equipmentCode: camera.code, equipmentPhoto: photoOf(camera) } }
  }),

  answer(bindCamera, (question) => bind(question)),

  answer(bindCameraToGreenhouse, async (question) => {
    const { fields, user, db } = question
    // Looked up among the user's own before anything is bound, so the camera isn't changed if this
    // fails.
    const greenhouse = await own(db, user, greenhouses).get(fields.ghId)
    return bind(question, greenhouse.id)
  }),
]

async function findFree(db: Database, code: string) {
  const [camera] = await shared(db).select().from(cameras).where(eq(cameras.code, code))
  if (!camera) throw new Refusal(cameraCode.unknown, '找不到设备')
  if (camera.userId) throw new Refusal(cameraCode.bound, '设备已被绑定')
  return camera
}

/**
 * Both binding operations fit this type; the greenhouse comes as an argument of its own.
 */
type Binding = Pick<
  Question<{ deviceId: string; plantType: number; deviceName: string }, true>,
  'fields' | 'user' | 'db'
>

async function bind({ fields, user, db }: Binding, greenhouseId?: number) {
  const crop = nineCrops.find(({ plantType }) => plantType === wholeNumber(fields.plantType))
  if (!crop) throw new Refusal(0, '请选择监控种类')
  const camera = await findFree(db, fields.deviceId)
  // Spaces go first, then all beyond 15 characters. A name of spaces alone leaves an empty text,
  // and the camera keeps its name.
  const name = fields.deviceName.trim().slice(0, 15) || camera.name
  const watch = { watchedCrop: crop.name, isWatching: true, watchedUntil: new Date() }
  // Of two who scan the same camera at once, one is told that it is taken.
  const [bound] = await shared(db)
    .update(cameras)
    .set({ userId: user, greenhouseId, name, ...watch })
    .where(and(eq(cameras.id, camera.id), isNull(cameras.userId)))
    .returning()
  // No row came back: the camera was free when findFree read it, but has been bound since.
  if (!bound) throw new Refusal(cameraCode.bound, '设备已被绑定')
  return ''
}
