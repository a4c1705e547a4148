import { join } from 'node:path'
import { env, InferenceSession, Tensor } from 'onnxruntime-web'
import sharp from 'sharp'
import { notLearnt } from '../../../src/features/recognition/operations'
import { wasPhotographed } from '../../../src/features/recognition/photographed'
import type { PlantCrop } from '../../pictures/plants'
import { readClass, type Sight } from './classes'

export interface Candidate {
  name: string
  /** In percent: of a hundred photos that look so sure, this many show it. */
  score: number
}

// The other cores answer requests meanwhile.
env.wasm.numThreads = 1
const network = await InferenceSession.create(join(import.meta.dirname, 'network.onnx'))
/** In px, of the square pictures that the network takes. */
const side = 144
const { classes } = await run([Buffer.alloc(side * side * 3)])
/** What each score stands for. The last one tells whether the photo shows a single leaf on plain ground. */
const sights = (classes!.data as string[]).slice(0, -1).map(readClass)

/**
 * A field photo is refused if the class "no leaf" has more than this. The network often takes a crop in the field for
 * another one, and the farmer has said which it is.
 */
const mostOther = 0.5
/** A single leaf or a drawing is refused if the classes of the crop have less than this together. */
const leastShare = 0.07
/** In the field, fewer answers are right than the network thinks. */
const reliability = { field: 0.65, simple: 0.98 }
/** In percent. Less likely answers are left out. */
const leastScore = 5
const most = 4

/** Says what a photo may show, the likeliest first. Nothing comes where it shows no leaf of the crop. */
export async function recognise(crop: PlantCrop, photo: Uint8Array): Promise<Candidate[]> {
  const whole = (await look([await squareOf(photo)]))[0]!
  const isDrawing = share(whole.chances, ({ isDrawn }) => isDrawn) > 0.5
  if (!isDrawing && !wasPhotographed(crop)) return [{ name: notLearnt, score: 0 }]

  const isSimple = isDrawing || whole.isPlain
  const views = await Promise.all((isSimple ? [mirrored] : [mirrored, ...corners]).map((view) => squareOf(photo, view)))
  const chances = average([whole, ...(await look(views))].map((seen) => seen.chances))
  const isOther = isSimple
    ? share(chances, (sight) => sight.crop === crop) < leastShare
    : share(chances, (sight) => !sight.crop) > mostOther
  if (isOther) return []

  const isLike = (sight: Sight) => sight.crop === crop && sight.isDrawn === isDrawing
  const scale = (100 * (isSimple ? reliability.simple : reliability.field)) / share(chances, isLike)
  return sights
    .map((sight, place) => ({ name: sight.name, score: isLike(sight) ? Math.round(chances[place]! * scale) : 0 }))
    .filter(({ score }) => score >= leastScore)
    .sort((one, other) => other.score - one.score)
    .slice(0, most)
}

/** How much of what the network sees is of this kind. */
const share = (chances: Float32Array, isMeant: (sight: Sight) => boolean) =>
  chances.reduce((all, chance, place) => (isMeant(sights[place]!) ? all + chance : all), 0)

interface Seen {
  /** How likely the picture shows each of the sights. */
  chances: Float32Array
  /** It's a single leaf on plain ground. */
  isPlain: boolean
}

async function look(pictures: Buffer[]): Promise<Seen[]> {
  const { scores } = await run(pictures)
  const all = scores!.data as Float32Array
  return pictures.map((_, place) => {
    const start = place * (sights.length + 1)
    const ratios = all.slice(start, start + sights.length).map((score) => Math.exp(score))
    const sum = ratios.reduce((sum, ratio) => sum + ratio)
    return { chances: ratios.map((ratio) => ratio / sum), isPlain: all[start + sights.length]! > 0 }
  })
}

function run(pictures: Buffer[]) {
  const photo = new Tensor('uint8', Buffer.concat(pictures), [pictures.length, side, side, 3])
  return network.run({ photo })
}

const average = (all: Float32Array[]) =>
  all[0]!.map((_, place) => all.reduce((sum, chances) => sum + chances[place]!, 0) / all.length)

/** A part of a photo's middle square: how much of its sides, and how far to the right and down, from 0 to 1. */
interface View {
  share?: number
  right?: number
  down?: number
  isMirrored?: boolean
}

const mirrored: View = { isMirrored: true }
/** In the field, a leaf is often small and aside. A corner without a leaf hardly changes the result. */
const corners: View[] = [0, 1].flatMap((right) => [0, 1].map((down) => ({ share: 0.625, right, down })))

/** What the network takes: red, green and blue of one pixel after the other. */
async function squareOf(photo: Uint8Array, { share = 1, right = 0, down = 0, isMirrored = false }: View = {}) {
  const { width, height } = await sharp(photo).metadata()
  const [whole, part] = [Math.min(width, height), Math.ceil(Math.min(width, height) * share)]
  const left = Math.floor((width - whole) / 2 + (whole - part) * right)
  const top = Math.floor((height - whole) / 2 + (whole - part) * down)
  return sharp(photo)
    .extract({ left, top, width: part, height: part })
    .resize(side, side, { kernel: 'cubic' })
    .flop(isMirrored)
    .toColourspace('srgb')
    .raw()
    .toBuffer()
}
