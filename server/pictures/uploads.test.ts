/*
 * Follows photos from the app's upload form through the server and back: their size, turning and
 * metadata, the limits for one user, and what is refused. Most tests go through a signed-in phone;
 * the one about the queue calls readPicture directly with made-up senders.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { connect, db } from '../../tests/harness/servers'
import { openPhone } from '../../tests/harness/phone'
import { forgetAttempts, tally } from '../rateLimit'
import { readPicture } from './uploads'
import { uploadImage } from '@/components/upload/operations'
import { fullPicture, isUpload, thumbnail } from '@/shell/pictures'
import { $imgServer, bases } from '@/shell/settings'

const blank = { width: 3000, height: 1500, channels: 3, background: '#3f9d3a' } as const

/** As a phone held upright takes it: lying, with a note to turn it, and with the place in its metadata. */
async function photo(name = 'photo.jpg') {
  // Orientation 6 asks viewers for a quarter turn, so the stored 3000 by 1500 is meant to be seen
  // as 1500 by 3000.
  const taken = sharp({ create: blank }).withExif({ IFD3: { GPSLatitude: '39/1 54/1 0/1' } })
  return new File([new Uint8Array(await taken.withMetadata({ orientation: 6 }).jpeg().toBuffer())], name)
}

/** The app's own upload, as its forms use it. */
async function openForm() {
  const phone = await openPhone({ signedIn: true })
  return { phone, ...(await import('@/components/upload/uploadimg')) }
}

test('a photo comes back upright, small enough for a thin network and without its place', async () => {
  const { phone, uploadimg } = await openForm()
  const name = await uploadimg([await photo()])
  expect(name).toMatch(/^\/[\da-f]{32}\.jpg$/)
  expect(isUpload(name)).toBe(true)

  // Sizes are width before height. Upright, the photo is 1 to 2, hence 800 by 1600 and 160 by 320;
  // a forgotten turn would swap them. An address without a style gives the full size.
  const sizes = { [fullPicture(name)]: [800, 1600], [thumbnail(name)]: [160, 320], [$imgServer + name]: [800, 1600] }
  for (const [address, size] of Object.entries(sizes)) {
    const response = await phone.network.reach(address)
    expect(response.headers.get('content-type')).toBe('image/jpeg')
    const { width, height, exif } = await sharp(await response.arrayBuffer()).metadata()
    expect([width, height, exif]).toEqual([...size, undefined])
  }
})

test('one user fills no queue in which others stand', async () => {
  const picture = await photo()
  const several = (sender: string) => Promise.allSettled(Array.from({ length: 9 }, () => readPicture(sender, picture)))
  // Sender 1 starts nine reads before sender 2 starts one. Five of the nine are taken and four
  // rejected, yet the single read succeeds.
  const [many, one] = await Promise.all([several('1'), readPicture('2', picture)])
  expect(many.filter(({ status }) => status === 'rejected')).toHaveLength(4)
  expect(one.length).toBeGreaterThan(0)
  // Once the burst is over, sender 1 is served again, so finished reads give their places back.
  await readPicture('1', picture)
})

test('one user fills no disk', async () => {
  const { phone, uploadimg } = await openForm()
  const red = await sharp({ create: { ...blank, background: '#a33' } })
    .jpeg()
    .toBuffer()
  const another = new File([new Uint8Array(red)], 'photo.jpg')
  // The text has to match the name under which uploads are counted for this user, or the next
  // upload would not be refused.
  await tally(db, `kilobytes of photos of ${phone.stored('uid') as string} in a day`, 1, 60_000)
  expect(await uploadimg([another])).toBe('')
  await forgetAttempts(db, 'kilobytes')
  // The same file passes now, which shows that the count refused it and not its content.
  expect(await uploadimg([another])).not.toBe('')
})

test('only pictures of signed-in users are kept', async () => {
  const form = new FormData()
  form.set('key', '100')
  form.set('uid', '100001')
  form.set('file', await photo())
  const refused = await connect()(`${bases.app}/util/api`, { method: 'POST', body: form })
  expect(refused.status).toBe(401)

  const { phone, uploadimg } = await openForm()
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'
  expect(await uploadimg([new File(['no picture'], 'photo.jpg'), new File([drawing], 'photo.png')])).toBe('')
  // Both files left the phone, so the empty result doesn't come from a check before sending.
  expect(phone.sent(uploadImage)).toHaveLength(2)
})

test('a picture that fails is left out', async () => {
  const { phone, uploadimg } = await openForm()
  const stored = (result: string) => JSON.stringify({ code: 1, msg: '', result: { result } })
  // One reply is used up per request, and the middle one is no JSON. Its photo drops out while the
  // names around it keep their order.
  const replies = [stored('/first.jpg'), '<html>', stored('/third.jpg')]
  phone.network.answer(uploadImage, () => new Response(replies.shift()))
  expect(await uploadimg(await Promise.all([photo(), photo(), photo()]))).toBe('/first.jpg,/third.jpg')

  phone.fails(uploadImage)
  expect(await uploadimg([await photo()])).toBe('')
})
