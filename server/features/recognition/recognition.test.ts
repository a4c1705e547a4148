/*
 * Tests recognition from the bare recogniser up to whole requests. Library drawings become phone
 * photos through photograph, real ones come from the photos folder, and both go to recognise or,
 * as files, to the operation. Direct calls check names and scores, while requests check the
 * message, the address of the kept photo and the status code.
 */
import { join } from 'node:path'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { visitor } from '../../../tests/harness/visitor'
import { healthy, notLearnt, recognizeCropDisease, undernourished } from '@/features/recognition/operations'
import { nineCrops } from '@/features/standards/nineCrops'
import { ask } from '@/shell/ask'
import { ailing } from '../../pictures/ailments'
import { library } from '../knowledge/library'
import { sickPlant } from '../knowledge/pictures'
import { recogniseApart } from './apart'
import { recognise } from './recogniser'

/** A phone that is held askew over a part of the picture, in the shade. */
async function photograph(drawing: string, { turn = 17, width = 640 } = {}) {
  // PNG loses nothing at any level, so skipping compression saves time on pictures that are
  // decoded again at once.
  const quick = { compressionLevel: 0 }
  // SVG is drawn at 72 dots per inch by default, so 48 gives two thirds of the size. A slanting
  // turn widens the canvas, and the background fills its new corners.
  const whole = sharp(Buffer.from(drawing), { density: 48 }).flatten().rotate(turn, { background: '#3a4a3f' })
  // The size after turning is known once the picture is rendered, and the cut below needs it.
  const { data, info } = await whole.png(quick).toBuffer({ resolveWithObject: true })
  const part = { width: 350, height: 270 }
  // The cut lies 20 px right of the middle and 14 px above it: in a picture of 600 by 500, left is
  // 125 + 20 = 145 and top 115 - 14 = 101. It must stay inside the picture, or sharp throws.
  const place = { left: Math.round((info.width - 350) / 2) + 20, top: Math.round((info.height - 270) / 2) - 14 }
  const cut = await sharp(data)
    .extract({ ...place, ...part })
    .png(quick)
    .toBuffer()
  // The factor 0.8 makes the shade: a value of 200 becomes 160.
  return sharp(cut).resize({ width }).linear(0.8, 0).jpeg({ quality: 80 }).toBuffer()
}

const asFile = (photo: Buffer) => new File([new Uint8Array(photo)], 'photo.jpg', { type: 'image/jpeg' })

/**
 * Each call opens a new pipeline, so a test can resize or encode it without touching another's.
 */
const realPhoto = (name: string) => sharp(join(import.meta.dirname, 'photos', `${name}.jpg`))

test.each([
  ['番茄', 'tomato-early-blight', '早疫病'],
  ['葡萄', 'grape-esca', '埃斯卡病'],
  ['草莓', 'strawberry-powdery-mildew', '白粉病'],
  ['辣椒', 'pepper-undernourished', undernourished],
  ['樱桃', 'cherry-healthy', healthy],
] as const)('a real photo of %s is recognised, however the phone was held', async (crop, name, expected) => {
  const photo = await realPhoto(name).resize(600).jpeg().toBuffer()
  const [first, second] = await recognise(crop, photo)
  expect(first?.name).toBe(expected)
  // The recogniser scales the answers for a crop to 65 or 98 percent together, before rounding and
  // leaving out weak ones, so even the best two leave room for doubt.
  expect(first!.score + (second?.score ?? 0)).toBeLessThan(100)

  // This answer comes before any check for the crop, so it doesn't matter that the photo shows
  // another plant.
  expect(await recognise('黄瓜', photo)).toEqual([{ name: notLearnt, score: 0 }])

  const { code } = nineCrops.find((one) => one.name === crop)!
  // The pixels are turned to the left, and orientation 6 tells a viewer to turn them back to the
  // right. The recogniser reads pixels without heeding that tag, so this goes through the whole
  // request.
  const lying = await sharp(photo).rotate(-90).withMetadata({ orientation: 6 }).jpeg().toBuffer()
  const { data } = await visitor().ask(recognizeCropDisease, { code, photo: asFile(lying) })
  expect(data).toMatchObject({ msg: expect.stringMatching(`^${expected}:`) })
})

test('a single leaf of another crop is refused, but in the field the farmer knows the crop better', async () => {
  const asApple = async (name: string) => recognise('苹果', await realPhoto(name).jpeg().toBuffer())
  // On plain ground, the classes of the named crop must reach a share of 0.07 together.
  expect(await asApple('tomato-early-blight')).toEqual([])
  // In the field, just a share above 0.5 for "no leaf" refuses a photo, whatever crop the network
  // sees.
  expect(await asApple('strawberry-powdery-mildew')).not.toEqual([])
})

test.each(nineCrops)(
  'each disease of $name is told from the others by a photo of its picture',
  async ({ name: crop }) => {
    for (const [place, { name, looks }] of library[crop].diseases.entries()) {
      // The first four places cover each mix of turn and width: 90 degrees at 300 px, 17 at 640,
      // 90 at 640, and 17 at 300.
      const photo = await photograph(ailing(crop, looks)(), { turn: place % 2 ? 17 : 90, width: place % 3 ? 640 : 300 })
      const [first, second] = await recognise(crop, photo)
      expect(first?.name, `${crop}${name}`).toBe(name)
      // A lone answer is compared with 0; a tie for the first place fails.
      expect(first!.score).toBeGreaterThan(second?.score ?? 0)
    }
  },
)

test.each(nineCrops)('a healthy leaf or fruit of $name is not called sick', async ({ name: crop }) => {
  for (const on of ['leaf', 'fruit'] as const) {
    const photo = await photograph(ailing(crop, { on })())
    expect((await recognise(crop, photo))[0]?.name, on).toBe(healthy)
  }
})

test('a ripe fruit may fill the whole photo', async () => {
  for (const [crop, disease] of [
    ['苹果', '炭疽病'],
    ['草莓', '灰霉病'],
    ['樱桃', '褐腐病'],
    ['葡萄', '炭疽病'],
  ] as const) {
    const photo = await sharp(Buffer.from(sickPlant(crop, disease)()))
      .flatten()
      .extract({ left: 200, top: 150, width: 400, height: 300 })
      .jpeg()
      .toBuffer()
    expect((await recognise(crop, photo))[0]?.name, crop).toBe(disease)
  }
})

test('a photo without a plant is refused', async () => {
  // Sky, a face, a wall, a lawn, cloth and soil
  for (const background of ['#87b8e0', '#d8a888', '#ffffff', '#4c9a3f', '#c01f2a', '#6e5032']) {
    const photo = await sharp({ create: { width: 300, height: 200, channels: 3, background } })
      .jpeg()
      .toBuffer()
    const { data } = await visitor().ask(recognizeCropDisease, { code: 'xihongshi', photo: asFile(photo) })
    expect(data, background).toEqual({ msg: '上传失败', qiniu_url: '' })
  }
  // Text and an empty file can't be decoded, and must get the same answer as a photo without a
  // plant.
  for (const content of ['<script>', '']) {
    const notAPicture = new File([content], 'photo.jpg')
    const { data } = await visitor().ask(recognizeCropDisease, { code: 'putao', photo: notAPicture })
    expect(data, content).toEqual({ msg: '上传失败', qiniu_url: '' })
  }
})

test('while the photos of many people wait, another one is refused', async () => {
  const blank = sharp({ create: { width: 60, height: 60, channels: 3, background: '#ffffff' } })
  const photo = await blank.jpeg().toBuffer()
  // Nothing is awaited here, so these twenty are still pending when the visitor asks. Each comes
  // from a different sender.
  const waiting = Array.from({ length: 20 }, (_, place) => recogniseApart(`192.0.2.${place}`, '葡萄', photo))
  const { statusCode } = await visitor().ask(recognizeCropDisease, { code: 'putao', photo: asFile(photo) })
  expect(statusCode).toBe(429)
  // Lets the queue run empty, so that no work is left over for the next test.
  await Promise.all(waiting)
})

/**
 * The test below expects 早疫病, so that disease must stay the first of the tomato's in the library.
 */
const blight = () => photograph(ailing('番茄', library.番茄.diseases[0]!.looks)()).then(asFile)

test('a farmer’s photo is kept, a guest’s comes back with the answer', async () => {
  const photo = await blight()
  const guest = await visitor().ask(recognizeCropDisease, { code: 'xihongshi', photo })
  // Each answer is a name, a colon, a score and a closing #, such as 早疫病:93#, with the likeliest
  // first.
  expect(guest.data).toEqual({
    msg: expect.stringMatching(/^早疫病:[\d.]+#(\S+:[\d.]+#)*$/),
    qiniu_url: expect.stringMatching(/^data:image\/jpeg;base64,/),
  })
  await askAsDemoFarmer()
  const { data } = await ask(recognizeCropDisease, { code: 'xihongshi', photo })
  expect((await fetch((data as { qiniu_url: string }).qiniu_url)).headers.get('content-type')).toBe('image/jpeg')
})
