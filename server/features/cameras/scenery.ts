import type { SceneName } from './film/scenes'

interface Placed {
  userId: number | null
  watchedCrop: string | null
}

/** What a camera films: plants, or for a bound camera without a watched crop, the way to the field. */
export const sceneBefore = ({ userId, watchedCrop }: Placed): SceneName =>
  userId && !watchedCrop ? 'gate' : 'greenhouse'

/** A camera's latest snapshot, a name in the cloud picture store. */
export const photoOf = (camera: Placed) => `camera-${sceneBefore(camera)}.jpg`
