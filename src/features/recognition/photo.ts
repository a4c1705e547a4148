import { drawPicture, readImage } from '@/runtime/phone/pictures'

/** In px: enough for the spots on a leaf, and little for a thin network. */
const longestSide = 600

/** A photo as it is sent: small, upright, and without what the camera noted about time and place. */
export async function reducePhoto(photo: File): Promise<File> {
  const image = await readImage(photo)
  const scale = Math.min(1, longestSide / Math.max(image.naturalWidth, image.naturalHeight))
  return drawPicture(image, image.naturalWidth * scale, image.naturalHeight * scale)
}

/** The photo at an address that `openRecognition` made. Any other address in a link is ignored. */
export async function photoAt(address: string): Promise<File | undefined> {
  if (!address.startsWith('blob:')) return undefined
  // After a reload, the phone has forgotten the photo.
  const content = await fetch(address).then(
    (photo) => photo.blob(),
    () => undefined,
  )
  return content && new File([content], 'photo.jpg', { type: content.type })
}
