/*
 * Stores the demo cameras and their alerts, and exports the camera codes that other code can scan.
 * `fill` inserts three cameras for the demo user first, because the alerts need the ids that come
 * back. Codes are unique in the table, so `fill` cannot run twice on the same rows.
 */
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { cameraAlerts, cameras } from './tables'

/** Codes to scan: as printed on cameras that can be bound, on one that is bound, and on none of ours. */
export const sampleCameras = {
  free: ['QL20260718', 'QL20260719', 'QL20260720'],
  taken: 'QL20250311',
  unknown: 'QL20000000',
}

export async function fill(db: Database) {
  const own = await db
    .insert(cameras)
    .values([
      { code: sampleCameras.taken, userId: demoUser.id, name: '一号棚番茄', watchedCrop: '番茄' },
      { code: 'QL20250312', userId: demoUser.id, name: '三号棚黄瓜', watchedCrop: '黄瓜' },
      { code: 'QL20250406', userId: demoUser.id, name: '东地头大门' },
    ])
    .returning()
  // Without a `userId` these cameras stay free to be bound.
  await db.insert(cameras).values(sampleCameras.free.map((code) => ({ code, name: '青瞭摄像头' })))

  // Matched by position: the order must stay that of the three rows inserted above, or alerts land
  // on the wrong camera.
  const [tomatoes, cucumbers, gate] = own.map(({ id }) => ({ cameraId: id, userId: demoUser.id }))
  const hoursAgo = (hours: number) => shanghai().subtract(hours, 'hour').toDate()
  // Most times count back from now, but the gate's is fixed at 100 minutes before midnight, 22:20
  // the evening before, so that it is night at whatever hour this runs.
  await db.insert(cameraAlerts).values([
    {
      ...tomatoes!,
      text: '一号棚番茄：下部叶片有褐色轮纹斑',
      name: '番茄早疫病',
      photo: 'alert-early-blight.jpg',
      seenAt: hoursAgo(3),
    },
    {
      ...gate!,
      isStranger: true,
      text: '东地头大门：夜里有人在门口走动',
      name: '陌生人',
      photo: 'alert-gate.jpg',
      seenAt: shanghai().startOf('day').subtract(100, 'minute').toDate(),
    },
    {
      ...cucumbers!,
      text: '三号棚黄瓜：叶面有黄色多角形病斑',
      name: '黄瓜霜霉病',
      photo: 'alert-downy-mildew.jpg',
      seenAt: hoursAgo(31),
    },
    {
      ...tomatoes!,
      text: '一号棚番茄：叶缘有灰色霉层',
      name: '番茄灰霉病',
      photo: 'alert-grey-mould.jpg',
      seenAt: hoursAgo(77),
    },
  ])
}
