import sharp from 'sharp'
import type { PlantCrop } from '../../pictures/plants'
import { ailing } from '../../pictures/ailments'
import { library } from '../knowledge/library'
import { likeness, readPattern, shareOfGreen, type Pattern } from './pattern'

/** A disease that the photo may show, and how much the two have in common, in percent. */
export interface Candidate {
  name: string
  score: number
}

interface Known {
  name: string
  patterns: Pattern[]
}

/** Cameras and weather make photos darker than the library's pictures, hardly ever brighter. */
const brightnesses = [0.92, 1.05, 1.2, 1.36]
/** Less of it is the wall, the tablecloth or a face. */
const leastGreen = 0.1
/** In percent. A healthy leaf has less in common with any sick one. */
const leastScore = 1
const most = 5

/**
 * Compares a photo with the library's pictures of the crop by the colour, size and number of the spots. That is no
 * diagnosis: what resembles none of the pictures gets low scores. Nothing comes where there is no sick leaf to be seen.
 */
export async function recognise(crop: PlantCrop, photo: Uint8Array): Promise<Candidate[]> {
  if ((await shareOfGreen(photo)) < leastGreen) return []
  const [known, seen] = await Promise.all([
    knownOf(crop),
    Promise.all(brightnesses.map((brightness) => readPattern(photo, brightness))),
  ])
  return known
    .map(({ name, patterns }) => ({ name, score: score(seen, patterns) }))
    .filter(({ score }) => score >= leastScore)
    .sort((one, other) => other.score - one.score)
    .slice(0, most)
}

/** Any two leaves have much in common, so only what goes far beyond that counts. */
function score(seen: Pattern[], known: Pattern[]): number {
  const closest = Math.max(...seen.flatMap((one) => known.map((other) => likeness(one, other))))
  return Math.round(closest ** 12 * 1000) / 10
}

const read = new Map<PlantCrop, Promise<Known[]>>()

/** The pictures of a crop are read when somebody first asks about it. */
function knownOf(crop: PlantCrop): Promise<Known[]> {
  const known =
    read.get(crop) ?? Promise.all(library[crop].diseases.map(({ name, looks }) => look(name, ailing(crop, looks)())))
  read.set(crop, known)
  return known
}

/** A picture as a whole and from closer by. */
async function look(name: string, drawing: string): Promise<Known> {
  const whole = await sharp(Buffer.from(drawing)).resize(400, 300).flatten().jpeg({ quality: 95 }).toBuffer()
  const closer = await sharp(whole)
    .extract({ left: 56, top: 42, width: 288, height: 216 })
    .jpeg({ quality: 95 })
    .toBuffer()
  return { name, patterns: await Promise.all([readPattern(whole), readPattern(closer)]) }
}
