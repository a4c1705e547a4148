import type { SceneName } from './film/scenes'

interface Placed {
  userId: number | null
  watchedCrop: string | null
}

/** What stands before a camera: plants, unless somebody has put it up to guard something else. */
export const sceneBefore = ({ userId, watchedCrop }: Placed): SceneName =>
  userId && !watchedCrop ? 'gate' : 'greenhouse'

/** What a camera showed when somebody last looked, a name in the cloud picture store. */
export const photoOf = (camera: Placed) => `camera-${sceneBefore(camera)}.jpg`
