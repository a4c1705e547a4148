import { crops, type Crop } from '../../pictures/crops'

interface Placed {
  userId: number | null
  watchedCrop: string | null
}

/** What a camera films: the crop that it watches, and otherwise the way to the field. */
export const sceneBefore = ({ watchedCrop }: Placed) => (watchedCrop ? crops[watchedCrop as Crop] : 'gate')

/** A camera's latest snapshot, a name in the cloud picture store. One that is not bound yet has none of its own. */
export const photoOf = (camera: Placed) => `camera-${camera.userId ? sceneBefore(camera) : 'greenhouse'}.jpg`
