import { createHash } from 'node:crypto'
import { inArray, isNull, type InferSelectModel } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own } from '../../own'
import type { PlantCrop } from '../../pictures/plants'
import { entryPicture } from '../knowledge/library'
import { photoOf } from './scenery'
import { sights } from './sights'
import { cameraAlerts, cameras } from './tables'

type Camera = InferSelectModel<typeof cameras>

/** Cameras look at leaves by daylight, and find something every few days. */
const firstLight = 8
const hoursOfLight = 8
const daysBetween = 3

/** Alerts are noted for at most this time back. */
const longestMemory = 14

/** One of so many sightings is a person, and the others are diseases. */
const sightingsToPerson = 4

/**
 * Stores what a user's cameras have seen since the last call. Only cameras that show the built-in film see something by
 * themselves: nothing is made up about what a real one films.
 */
export async function noteSightings(db: Database, user: number) {
  const hasNews = (camera: Camera) => !camera.watchedUntil || sightingsOf(camera).length > 0
  const withNews = (await own(db, user, cameras).list(isNull(cameras.streamAddress))).filter(hasNews)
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

function recognise(user: number, camera: Camera): (typeof cameraAlerts.$inferInsert)[] {
  const { id: cameraId, name: place, isWatching } = camera
  const crop = camera.watchedCrop as PlantCrop | null
  return sightingsOf(camera).flatMap(({ seenAt, chance }) => {
    const seen = { cameraId, userId: user, seenAt }
    if (!crop || chance % sightingsToPerson === 0) {
      return { ...seen, isStranger: true, text: `${place}：有人走动`, name: '陌生人', photo: photoOf(camera) }
    }
    if (!isWatching) return []
    const visible = Object.entries(sights[crop])
    const [disease, what] = visible[chance % visible.length]!
    return { ...seen, text: `${place}：${what}`, name: crop + disease, photo: entryPicture(crop, disease) }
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
