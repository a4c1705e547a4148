/*
 * Answers what is asked about one camera: its page, its stream, the crop it watches and its name.
 * Reading finds the camera by its printed code, while changes go by the row's id; both pass
 * through `own` with the asking user. New sightings are stored only on demand, so the order of
 * `noteSightings` and the steps around it matters.
 */
import { desc, eq } from 'drizzle-orm'
import {
  disableCameraDiseaseWatch,
  getCameraDetail,
  getCameraStreamUrl,
  renameCamera,
  setCameraWatchedCrop,
} from '../../../src/features/cameras/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { handle } from '../../handler'
import { limited } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { asCameraAlert } from './alertHandlers'
import { filmAddress } from './live'
import { photoOf } from './scenery'
import { cameraAlerts, cameras } from './tables'
import { noteSightings } from './watch'

/** The most messages that a camera's page shows. */
const latest = 30

const unknownCamera = '没有找到这台设备'

export const detailHandlers = [
  handle(getCameraDetail, async ({ fields, user, db }) => {
    const camera = await own(db, user, cameras).find(eq(cameras.code, fields.deviceId))
    // An unknown code gives an empty answer here, not the refusal text that the other handlers
    // pass along.
    if (!camera) return ''
    // Has to precede the query below, or alerts that are due now would appear only on the next
    // visit.
    await noteSightings(db, user)
    const alerts = await own(db, user, cameraAlerts)
      .list(eq(cameraAlerts.cameraId, camera.id))
      .orderBy(desc(cameraAlerts.seenAt))
      .limit(latest)
    // `isWatching` is true by default, so a camera without a crop must still report 0.
    const { id, code, name, watchedCrop, isWatching } = camera
    return {
      deviceInfo: { id, deviceId: code, deviceRuleName: name, devicePhoto: photoOf(camera) },
      deviceWarnPhoto: alerts.map(asCameraAlert),
      distributionControlInfoList: [
        { id, cameraControlIsUse: isWatching && watchedCrop !== null ? 1 : 0, monitoringCrop: watchedCrop ?? '' },
      ],
    }
  }),

  handle(getCameraStreamUrl, async ({ fields, user, db }) => {
    const camera = await own(db, user, cameras).get(eq(cameras.code, fields.qingliaoId), unknownCamera)
    // For code QL20250311 without a stream this gives /live/QL20250311/live.m3u8.
    return camera.streamAddress ?? filmAddress(camera.code)
  }),

  handle(setCameraWatchedCrop, async ({ fields, user, db }) => {
    const watchedCrop = cropNamed(fields.monitoringCrop)
    // The stored name later serves as a key to scenes and disease sights, so only names from
    // `nineCrops` may get in.
    if (!nineCrops.some(({ name }) => name === watchedCrop)) throw new Refusal(0, '暂不支持监控这种作物')
    // What it saw until now was of the crop before.
    await noteSightings(db, user)
    // Choosing a crop also turns watching back on. Moving `watchedUntil` to now keeps earlier
    // moments from being looked at again with the new crop.
    const watch = { watchedCrop, isWatching: true, watchedUntil: new Date() }
    await own(db, user, cameras).update(fields.id, watch, unknownCamera)
    return ''
  }),

  handle(disableCameraDiseaseWatch, async ({ fields, user, db }) => {
    // The crop stays stored, and strangers are still noted, since `recognise` looks at this flag
    // only for diseases.
    await own(db, user, cameras).update(fields.id, { isWatching: false }, unknownCamera)
    return ''
  }),

  handle(renameCamera, async ({ fields, user, db }) => {
    const name = limited(fields.deviceRuleName, 15)
    if (!name) throw new Refusal(0, '名称不能为空')
    await own(db, user, cameras).update(fields.id, { name }, unknownCamera)
    return ''
  }),
]
