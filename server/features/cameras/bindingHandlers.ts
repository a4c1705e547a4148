/*
 * Handles the requests by which a phone checks a camera's code, sees its picture and binds it to a
 * user, and to a greenhouse if one is given. The code goes through findBindable each time, so that
 * checking and binding agree on which cameras can be had. The final update repeats the condition
 * on the owner, because the lookup and the update are separate steps.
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
import { handle, type OperationRequest } from '../../handler'
import { limited, wholeNumber } from '../../fields'
import { Outcome, Refusal } from '../../refusal'
import { own, shared } from '../../own'
import { greenhouses } from '../greenhouse/tables'
import { findDevice } from '../devices/findDevice'
import { photoOf } from './scenery'
import { cameras } from './tables'

export const bindingHandlers = [
  handle(checkCameraCode, async (request) => {
    // This throws for a code that is unknown or belongs to another user. What is left is the
    // user's own camera or a free one, and both are reported as refusals with a code.
    const camera = await findBindable(request, request.fields.equipmentCode)
    if (camera.userId) throw new Refusal(cameraCode.bound, '这台设备已经是您的了')
    throw new Refusal(cameraCode.free)
  }),

  handle(getCameraByCode, async (request) => {
    const camera = await findBindable(request, request.fields.equipmentCode)
    return { equipmentCodeInfo: { equipmentCode: camera.code, equipmentPhoto: photoOf(camera) } }
  }),

  handle(bindCamera, (request) => bind(request)),

  handle(bindCameraToGreenhouse, async (request) => {
    const { fields, user, db } = request
    // The id comes from the phone, so it is looked up among this user's greenhouses, and the id of
    // the row found is passed on.
    const greenhouse = await own(db, user, greenhouses).get(fields.ghId)
    return bind(request, greenhouse.id)
  }),
]

/** A camera that is free, or that the user has bound already: the reply may have been lost. */
const findBindable = (request: Pick<OperationRequest<object, boolean>, 'user' | 'client' | 'db'>, code: string) =>
  findDevice(request, '青瞭摄像头', deviceCode(code), async () => {
    // One row at most is used, and an unknown code leaves camera undefined.
    const [camera] = await shared(request.db)
      .select()
      .from(cameras)
      .where(eq(cameras.code, deviceCode(code)))
    if (!camera) throw new Outcome(cameraCode.unknown, '找不到设备')
    if (camera.userId && camera.userId !== request.user) throw new Outcome(cameraCode.bound, '设备已被绑定')
    return camera
  })

/**
 * Client is needed besides user and db, because bind hands the request on to findBindable.
 */
type Binding = Pick<
  OperationRequest<{ deviceId: string; plantType: number; deviceName: string }, true>,
  'fields' | 'user' | 'client' | 'db'
>

/**
 * The crop is checked before the camera is looked up, so a wrong plantType is refused without a
 * search. A greenhouseId left out is not written, and an earlier one stays.
 */
async function bind(request: Binding, greenhouseId?: number) {
  const { fields, user, db } = request
  const crop = nineCrops.find(({ plantType }) => plantType === wholeNumber(fields.plantType))
  if (!crop) throw new Refusal(0, '请选择监控种类')
  const camera = await findBindable(request, fields.deviceId)
  // An empty deviceName is allowed and keeps the present name.
  const name = limited(fields.deviceName, 15) || camera.name
  const watch = { watchedCrop: crop.name, isWatching: true, watchedUntil: new Date() }
  // Of two who scan the same camera at once, one is told that it is taken.
  const [bound] = await shared(db)
    .update(cameras)
    .set({ userId: user, greenhouseId, name, ...watch })
    .where(and(eq(cameras.id, camera.id), or(isNull(cameras.userId), eq(cameras.userId, user))))
    .returning()
  // The update matches no row once another user owns the camera; the user's own camera still
  // matches.
  if (!bound) throw new Refusal(cameraCode.bound, '设备已被绑定')
  return ''
}
