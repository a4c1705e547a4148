import { choose } from '../feedback/dialog'
import { openOverlay } from '../feedback/overlay'
import { toast, whileLoading } from '../feedback/toast'
import { PhoneFailure } from './failure'
import { isInTap } from './tap'

export type PictureSource = 'camera' | 'album'

const sourceNames: Record<PictureSource, string> = { camera: '拍照', album: '从相册选择' }

/**
 * Lets the user take or pick pictures; gives none if they cancel. Large ones are scaled down for slow networks.
 */
export async function choosePictures({
  count = 1,
  sources = ['camera', 'album'],
}: { count?: number; sources?: PictureSource[] } = {}): Promise<File[]> {
  const chosen = sources.length > 1 || !isInTap() ? await choose(sources.map((source) => sourceNames[source])) : 0
  if (chosen === undefined) return []
  const pictures = await openChooser(sources[chosen]!, count)
  if (!pictures.length) return []
  if (pictures.length > count) toast(`最多选择${count}张图片`)
  return whileLoading(
    '请稍候',
    () => Promise.all(pictures.slice(0, count).map((picture) => compressPicture(picture))),
    {
      mask: true,
    },
  )
}

/** Since Chrome 113 and iOS 16.4 a file field has a `cancel` event. There is no way to test for that event itself, so this tests for a function that came with it. */
const hasCancelEvent = 'getSetCookie' in Headers.prototype

/** In ms: a phone may have to prepare a large photo, or to fetch it from a cloud album first. */
const longestPreparation = 60_000

/** Safari ignores this, without an error, unless it is called in the tap itself. */
function openChooser(source: PictureSource, count: number): Promise<File[]> {
  const field = document.createElement('input')
  field.type = 'file'
  field.accept = 'image/*'
  field.multiple = count > 1
  field.setAttribute('aria-label', '选择图片')
  field.style.cssText = 'position: fixed; opacity: 0; pointer-events: none'
  if (source === 'camera') field.capture = 'environment'
  document.body.append(field)
  return new Promise((resolve) => {
    function close() {
      field.remove()
      resolve([...(field.files ?? [])])
    }
    field.addEventListener('change', close)
    field.addEventListener('cancel', close)
    field.click()
    if (hasCancelEvent) return
    // The user is back, and has cancelled if they go on with something else or no photo comes.
    window.addEventListener('focus', () => setTimeout(close, longestPreparation), { once: true })
    window.addEventListener('pointerdown', close, { once: true })
  })
}

/** In bytes: a picture of this size is sent quickly enough as it is. */
const small = 200 * 1024

/**
 * Makes a picture fit into a width and a height in px, upright and as a JPEG. A small file stays as it is; one that is no
 * picture fails, whatever its size.
 */
export async function compressPicture(
  picture: File,
  { width = 1600, height = 1600, quality = 0.8 }: { width?: number; height?: number; quality?: number } = {},
): Promise<File> {
  const image = await readImage(picture)
  if (picture.size <= small) return picture
  const scale = Math.min(1, width / image.naturalWidth, height / image.naturalHeight)
  return drawPicture(image, image.naturalWidth * scale, image.naturalHeight * scale, quality)
}

/** Reads a picture file to draw it, or to look at what it shows. */
export async function readImage(picture: File): Promise<HTMLImageElement> {
  const image = new Image()
  image.src = URL.createObjectURL(picture)
  try {
    await image.decode()
    return image
  } catch {
    throw new PhoneFailure('这张图片打不开，请换一张')
  } finally {
    URL.revokeObjectURL(image.src)
  }
}

/** A picture file of what an image or a running video shows. */
export async function drawPicture(shown: CanvasImageSource, width: number, height: number, quality = 0.9) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width)
  canvas.height = Math.round(height)
  const pen = canvas.getContext('2d')!
  // A JPEG has no transparency; without a ground it would turn black.
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.drawImage(shown, 0, 0, canvas.width, canvas.height)
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!content) throw new PhoneFailure('图片处理失败，请重试')
  return new File([content], 'picture.jpg', { type: 'image/jpeg' })
}

/** Shows pictures over the whole screen, beginning with the current one. */
export const previewPictures = (addresses: string[], current = addresses[0]) =>
  openOverlay(() => import('./PicturePreview.vue'), { addresses, current })
