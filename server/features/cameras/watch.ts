import { createHash } from 'node:crypto'
import { and, eq, inArray, isNotNull, type InferSelectModel } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own } from '../../own'
import type { PlantCrop } from '../../pictures/plants'
import { entryPicture } from '../knowledge/library'
import { sights } from './sights'
import { cameraAlerts, cameras } from './tables'

type Camera = InferSelectModel<typeof cameras>

/** Cameras look at leaves by daylight, and find something every few days. */
const firstLight = 8
const hoursOfLight = 8
const daysBetween = 3

/** Alerts are noted for at most this time back. */
const longestMemory = 14

/** Stores what a user's cameras have seen since the last call. */
export async function noteDiseases(db: Database, user: number) {
  const whereWatching = and(isNotNull(cameras.watchedCrop), eq(cameras.isWatching, true))
  const hasNews = (camera: Camera) => !camera.watchedUntil || sightingsOf(camera).length > 0
  const withNews = (await own(db, user, cameras).list(whereWatching)).filter(hasNews)
  if (!withNews.length) return
  const whereNews = inArray(
    cameras.id,
    withNews.map(({ id }) => id),
  )
  await catchUp(db, async (transaction) => {
    const mine = own(transaction, user, cameras)
    for (const camera of await mine.list(whereNews).for('update')) {
      const seen = recognise(user, camera)
      if (seen.length) await transaction.insert(cameraAlerts).values(seen)
    }
    await mine.update(whereNews, { watchedUntil: new Date() })
  })
}

function recognise(user: number, camera: Camera) {
  const crop = camera.watchedCrop as PlantCrop
  const visible = Object.entries(sights[crop])
  return sightingsOf(camera).map(({ seenAt, chance }) => {
    const [disease, what] = visible[chance % visible.length]!
    const text = `${camera.name}：${what}`
    return { cameraId: camera.id, userId: user, text, name: crop + disease, photo: entryPicture(crop, disease), seenAt }
  })
}

/** When a camera saw something since it was last asked. The same days always give the same moments. */
function sightingsOf({ code, watchedUntil }: Camera) {
  if (!watchedUntil) return []
  const days = Math.min(longestMemory, shanghai().diff(shanghai(watchedUntil).startOf('day'), 'day'))
  return Array.from({ length: days + 1 }, (_, index) => {
    const day = shanghai()
      .startOf('day')
      .subtract(days - index, 'day')
    const chance = createHash('sha256')
      .update(`${code} ${day.format('YYYY-MM-DD')}`)
      .digest()
      .readUInt32BE()
    const minute = firstLight * 60 + (chance % (hoursOfLight * 60))
    return {
      seenAt: day.add(minute, 'minute').toDate(),
      chance: Math.floor(chance / daysBetween),
      isFound: chance % daysBetween === 0,
    }
  }).filter(({ seenAt, isFound }) => isFound && seenAt > watchedUntil && seenAt <= new Date())
}
