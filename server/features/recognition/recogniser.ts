import { join } from 'node:path'
import sharp from 'sharp'
import { notLearnt } from '../../../src/features/recognition/operations'
import type { PlantCrop } from '../../pictures/plants'
import { readClass, wasPhotographed, type Sight } from './classes'
import { readNetwork } from './network'

export interface Candidate {
  name: string
  /** In percent: of a hundred photos that look so sure, this many show it. */
  score: number
}

const network = readNetwork(join(import.meta.dirname, 'network.bin'))
const sights = network.classes.map(readClass)

/** Of all that the network sees in a photo, this much belongs to the crop that the photo shows. */
const leastShare = 0.07
/** In the field, fewer answers are right than the network thinks. Drawings and leaves on plain ground it knows well. */
const reliability = { field: 0.65, simple: 0.98 }
/** In percent. What is less likely only confuses. */
const leastScore = 5
const most = 4

/** Says what a photo may show, the likeliest first. Nothing comes where it shows no leaf of the crop. */
export async function recognise(crop: PlantCrop, photo: Uint8Array): Promise<Candidate[]> {
  const whole = look(await squareOf(photo))
  const isDrawing = share(whole.chances, ({ isDrawn }) => isDrawn) > 0.5
  if (!isDrawing && !wasPhotographed(crop)) return [{ name: notLearnt, score: 0 }]

  const isSimple = isDrawing || whole.isPlain
  const chances = await lookAgain(photo, whole.chances, isSimple ? [mirrored] : [mirrored, ...corners])
  if (share(chances, (sight) => sight.crop === crop) < leastShare) return []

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

/** How likely a picture shows each of the sights, and whether it's a single leaf on plain ground, as the last score says. */
function look(picture: Uint8Array) {
  const scores = network.score(picture)
  const ratios = scores.subarray(0, -1).map((score) => Math.exp(score))
  const all = ratios.reduce((sum, ratio) => sum + ratio)
  return { chances: ratios.map((ratio) => ratio / all), isPlain: scores.at(-1)! > 0 }
}

/** The chances in more views of a photo, and in the one that was seen already, on average. */
async function lookAgain(photo: Uint8Array, seen: Float32Array, views: View[]): Promise<Float32Array> {
  const pictures = await Promise.all(views.map((view) => squareOf(photo, view)))
  const all = [seen, ...pictures.map((picture) => look(picture).chances)]
  return seen.map((_, place) => all.reduce((sum, chances) => sum + chances[place]!, 0) / all.length)
}

/** A part of a photo's middle square: how much of its sides, and how far to the right and down, from 0 to 1. */
interface View {
  share?: number
  right?: number
  down?: number
  isMirrored?: boolean
}

const mirrored: View = { isMirrored: true }
/** In the field, a leaf is often small and aside. A corner that shows none counts for next to nothing. */
const corners: View[] = [0, 1].flatMap((right) => [0, 1].map((down) => ({ share: 0.625, right, down })))

/** What the network takes: red, green and blue of one pixel after the other. */
async function squareOf(photo: Uint8Array, { share = 1, right = 0, down = 0, isMirrored = false }: View = {}) {
  const { width, height } = await sharp(photo).metadata()
  const [whole, side] = [Math.min(width, height), Math.ceil(Math.min(width, height) * share)]
  const left = Math.floor((width - whole) / 2 + (whole - side) * right)
  const top = Math.floor((height - whole) / 2 + (whole - side) * down)
  return sharp(photo)
    .extract({ left, top, width: side, height: side })
    .resize(network.side, network.side, { kernel: 'cubic' })
    .flop(isMirrored)
    .toColourspace('srgb')
    .raw()
    .toBuffer()
}
