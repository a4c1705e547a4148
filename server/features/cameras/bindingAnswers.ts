/*
 * Answers the questions around binding a camera: whether a code can be bound, what the camera
 * looks like, and the binding itself, with or without a greenhouse. All of them find the camera
 * through findBindable, which also accepts one that the user has already. Binding can therefore be
 * repeated by the same user, and its update allows the same two cases as the lookup.
 */
import { and, eq, isNull, or } from 'drizzle-orm'
import {
  bindCamera,
  bindCameraToGreenhouse,
  cameraCode,
  checkCameraCode,
  getCameraByCode,
} from '../../../src/features/cameras/operations'
import { deviceCode } from '../../../src/features/devices/deviceCode'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { answer, limited, Outcome, Refusal, wholeNumber, type Question } from '../../answer'
import { own, shared } from '../../own'
import { greenhouses } from '../greenhouse/tables'
import { findDevice } from '../devices/findDevice'
import { photoOf } from './scenery'
import { cameras } from './tables'

export const bindingAnswers = [
  answer(checkCameraCode, async (question) => {
    // Unknown cameras and those of others have been turned away by now, so an owner found here is
    // the user who asks.
    const camera = await findBindable(question, question.fields.equipmentCode)
    if (camera.userId) throw new Refusal(cameraCode.bound, '这台设备已经是您的了')
    throw new Refusal(cameraCode.free)
  }),

  answer(getCameraByCode, async (question) => {
    const camera = await findBindable(question, question.fields.equipmentCode)
    return { equipmentCodeInfo: { equipmentCode: camera.code, equipmentPhoto: photoOf(camera) } }
  }),

  answer(bindCamera, (question) => bind(question)),

  answer(bindCameraToGreenhouse, async (question) => {
    const { fields, user, db } = question
    // Found among the user's own greenhouses first; if that fails, nothing is bound.
    const greenhouse = await own(db, user, greenhouses).get(fields.ghId)
    return bind(question, greenhouse.id)
  }),
]

/** A camera that nobody has, or whoever asks: they may not have heard that they got it. */
const findBindable = (question: Pick<Question<object, boolean>, 'user' | 'address' | 'db'>, code: string) =>
  findDevice(question, '青瞭摄像头', deviceCode(code), async () => {
    // Looked up by the code as deviceCode gives it, the same form that findDevice gets above.
    const [camera] = await shared(question.db)
      .select()
      .from(cameras)
      .where(eq(cameras.code, deviceCode(code)))
    if (!camera) throw new Outcome(cameraCode.unknown, '找不到设备')
    // The user's own camera passes, and the callers decide what that means: checking reports it as
    // bound, binding goes on.
    if (camera.userId && camera.userId !== question.user) throw new Outcome(cameraCode.bound, '设备已被绑定')
    return camera
  })

type Binding = Pick<
  Question<{ deviceId: string; plantType: number; deviceName: string }, true>,
  'fields' | 'user' | 'address' | 'db'
>

/**
 * Without a greenhouse the id is undefined, and Drizzle leaves undefined columns out of an update.
 * Binding again this way keeps the greenhouse that the camera had.
 */
async function bind(question: Binding, greenhouseId?: number) {
  const { fields, user, db } = question
  const crop = nineCrops.find(({ plantType }) => plantType === wholeNumber(fields.plantType))
  if (!crop) throw new Refusal(0, '请选择监控种类')
  const camera = await findBindable(question, fields.deviceId)
  // A name that comes out empty gives way to the one that the camera has.
  const name = limited(fields.deviceName, 15) || camera.name
  const watch = { watchedCrop: crop.name, isWatching: true, watchedUntil: new Date() }
  // Of two who scan the same camera at once, one is told that it is taken.
  const [bound] = await shared(db)
    .update(cameras)
    .set({ userId: user, greenhouseId, name, ...watch })
    .where(and(eq(cameras.id, camera.id), or(isNull(cameras.userId), eq(cameras.userId, user))))
    .returning()
  // Nothing was updated, so somebody else has bound the camera since it was looked up.
  if (!bound) throw new Refusal(cameraCode.bound, '设备已被绑定')
  return ''
}
