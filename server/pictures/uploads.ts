import { createHash } from 'node:crypto'
import { eq } from 'drizzle-orm'
import sharp, { type Sharp } from 'sharp'
import { Refusal } from '../refusal'
import type { Database } from '../database'
import type { OperationRequest } from '../handler'
import { limitWork } from '../heavyWork'
import { countAttempt } from '../rateLimit'
import { uploads } from './tables'

/** The formats in which phones and browsers hand pictures over. */
const formats = ['jpeg', 'png', 'webp', 'gif', 'heif']
/** What good phones take; a small file can claim to hold much more than that. */
const mostPixels = 64_000_000

/** A picture takes a second and much memory. */
const whenFree = limitWork({ atATime: 2, ofOne: 5, altogether: 30, refusal: '上传的照片太多，请稍后重试' })

type Sender = Pick<OperationRequest<object, true>, 'user' | 'client'>

/**
 * Keeps a user's picture and gives its name, which is always the same for the same picture, so that a
 * retry stores it only once. Nothing that the camera noted about place and time is kept.
 */
export async function keepPicture(db: Database, { user, client }: Sender, file: unknown): Promise<string> {
  const bytes = await bytesOf(file)
  const name = `/${createHash('sha256').update(`${user} `).update(bytes).digest('hex').slice(0, 32)}.jpg`
  if (await findUpload(db, name, 'thumbnail')) return name
  const sizes = await whenFree(client, () => inTwoSizes(bytes))
  const kilobytes = Math.ceil((sizes.full.length + sizes.thumbnail.length) / 1024)
  for (const limit of roomOf(client)) await countAttempt(db, limit, kilobytes)
  await db
    .insert(uploads)
    .values({ name, ...sizes })
    .onConflictDoNothing()
  return name
}

/** In kilobytes: some hundred photos in a day, and a thousand in a month. */
const roomOf = (client: string) => [
  {
    name: `kilobytes of photos of ${client} in a day`,
    most: 60_000,
    minutes: 24 * 60,
    refusal: '今天上传的照片太多了，请明天再传',
  },
  {
    name: `kilobytes of photos of ${client} in a month`,
    most: 400_000,
    minutes: 30 * 24 * 60,
    refusal: '这个月上传的照片太多了，请下个月再传',
  },
]

/** A picture as it would be stored, for a request that only analyses it. Guests are told apart by their network address. */
export async function readPicture(client: string, file: unknown) {
  const bytes = await bytesOf(file)
  return whenFree(client, async () => shrink(await open(bytes), 600).catch(refuse))
}

/** Whether a text can be the name of a picture that was kept here. */
export const isUploadName = (text: string) => /^\/[\da-f]{32}\.jpg$/.test(text)

export async function findUpload(db: Database, name: string, size: 'full' | 'thumbnail') {
  if (!isUploadName(name)) return undefined
  const [found] = await db.select({ picture: uploads[size] }).from(uploads).where(eq(uploads.name, name))
  return found?.picture
}

async function bytesOf(file: unknown) {
  return file instanceof File && file.size ? new Uint8Array(await file.arrayBuffer()) : refuse()
}

async function inTwoSizes(bytes: Uint8Array) {
  const picture = await open(bytes)
  const full = await shrink(picture, 1600).catch(refuse)
  return { full, thumbnail: await shrink(sharp(full), 320) }
}

async function open(bytes: Uint8Array): Promise<Sharp> {
  const picture = sharp(bytes, { limitInputPixels: mostPixels })
  const { format } = await picture.metadata().catch(refuse)
  return formats.includes(format) ? picture : refuse()
}

async function shrink(picture: Sharp, side: number) {
  const small = picture
    .autoOrient()
    .resize({ width: side, height: side, fit: 'inside', withoutEnlargement: true })
    .flatten({ background: '#fff' })
    .jpeg({ quality: 78, mozjpeg: true })
  return new Uint8Array(await small.toBuffer())
}

function refuse(): never {
  throw new Refusal(0, '这个文件不是可用的图片')
}
