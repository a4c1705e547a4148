import sharp from 'sharp'
import { healthy } from '../../../src/features/recognition/operations'
import { ailing } from '../../pictures/ailments'
import { plantPart, type PlantCrop } from '../../pictures/plants'
import { library } from '../knowledge/library'
import { likeness, readPattern, shareOfPlant, type Pattern } from './pattern'

/** What the photo may show, a disease or `healthy`, and how much the two have in common, in percent. */
interface Candidate {
  name: string
  score: number
}

/** How a crop looks in the library's pictures. */
interface Known {
  diseases: { name: string; patterns: Pattern[] }[]
  /** A leaf and a fruit that nothing ails. */
  healthy: Pattern[]
  /** The same from so close by that only their skin is in view. */
  skin: Pattern[]
}

/** Cameras and weather make photos darker than the library's pictures, hardly ever brighter. */
const brightnesses = [0.92, 1.05, 1.2, 1.36]
/** Less of it is the wall, the tablecloth or a face. */
const leastPlant = 0.1
/** In percent. People, machines and lawns have less in common with any part of a plant. */
const leastScore = 8
const most = 5

/**
 * Compares a photo with the library's pictures of the crop by the colour, size and number of the spots. That is no
 * diagnosis: it tells only which picture the photo resembles most. Nothing comes where it resembles none, or where it
 * might as well be a lawn or a cloth.
 */
export async function recognise(crop: PlantCrop, photo: Uint8Array): Promise<Candidate[]> {
  if ((await shareOfPlant(photo, plantPart(crop, 'fruit').tones)) < leastPlant) return []
  const [known, seen] = await Promise.all([
    knownOf(crop),
    Promise.all(brightnesses.map((brightness) => readPattern(photo, brightness))),
  ])
  const candidates = known.diseases
    .map(({ name, patterns }) => ({ name, score: score(seen, patterns) }))
    .filter(({ score }) => score >= 1)
    .sort((one, other) => other.score - one.score)
    .slice(0, most)
  const sick = candidates[0]?.score ?? 0
  const intact = score(seen, known.healthy)
  if (Math.max(sick, intact) < Math.max(leastScore, score(seen, known.skin))) return []
  return intact > sick ? [{ name: healthy, score: intact }] : candidates
}

/** Any two leaves have much in common, so only what goes far beyond that counts. */
function score(seen: Pattern[], known: Pattern[]): number {
  const closest = Math.max(...seen.flatMap((one) => known.map((other) => likeness(one, other))))
  return Math.round(closest ** 12 * 1000) / 10
}

const read = new Map<PlantCrop, Promise<Known>>()

/** The pictures of a crop are read when somebody first asks about it. */
function knownOf(crop: PlantCrop): Promise<Known> {
  const known = read.get(crop) ?? readPictures(crop)
  read.set(crop, known)
  return known
}

async function readPictures(crop: PlantCrop): Promise<Known> {
  const diseases = library[crop].diseases.map(async ({ name, looks }) => ({
    name,
    patterns: await look(ailing(crop, looks)()),
  }))
  const intact = await Promise.all([look(ailing(crop, {})()), look(ailing(crop, { on: 'fruit' })())])
  return {
    diseases: await Promise.all(diseases),
    healthy: intact.flatMap((patterns) => patterns.slice(0, -1)),
    skin: intact.flatMap((patterns) => patterns.slice(-1)),
  }
}

/** A picture as a whole, from closer by, and from so close that little more than the skin is in view. */
async function look(drawing: string): Promise<Pattern[]> {
  const whole = await sharp(Buffer.from(drawing)).resize(400, 300).flatten().jpeg({ quality: 95 }).toBuffer()
  return Promise.all(
    [1, 0.72, 0.45].map(async (share) => {
      const [width, height] = [400 * share, 300 * share]
      const place = { left: Math.round((400 - width) / 2), top: Math.round((300 - height) / 2) }
      const part = sharp(whole).extract({ ...place, width, height })
      return readPattern(await part.jpeg({ quality: 95 }).toBuffer())
    }),
  )
}
