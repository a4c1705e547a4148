/**
 * Shows the recogniser photos that its network has never seen, and the library's pictures, and says how it did:
 *
 *     npx tsx server/features/recognition/training/judge.ts TEST
 *
 * In the folder TEST, they lie like the photos to train on: <crop>/<class>/<lab|field>/N.jpg, and none/….
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { wasPhotographed } from '../../../../src/features/recognition/photographed'
import { ailing } from '../../../pictures/ailments'
import type { PlantCrop } from '../../../pictures/plants'
import { library } from '../../knowledge/library'
import { cropFolders, readClass } from '../classes'
import { recognise, type Candidate } from '../recogniser'

const [, , folder] = process.argv
if (!folder) throw new Error('Say where the photos are')

const crops = Object.keys(cropFolders) as PlantCrop[]
/**
 * For other crops a photo gets the answer "not learnt" instead of an empty list, which would count
 * as not refused.
 */
const photographedCrops = crops.filter(wasPhotographed)

interface Seen {
  /** Where the photo was taken, or that it's a drawing. */
  group: string
  name: string
  candidates: Candidate[]
}

const seen: Seen[] = []
/**
 * One entry for each trial, true if the photo was refused.
 */
const refusals: Record<string, boolean[]> = { 'no plant': [], 'leaves of another crop': [] }
let [photos, time] = [0, 0]

/**
 * Calls are awaited one by one, so the time is that of recognition alone, without reading files or
 * rendering drawings.
 */
async function look(crop: PlantCrop, photo: Uint8Array) {
  const start = performance.now()
  const candidates = await recognise(crop, photo)
  photos++
  time += performance.now() - start
  return candidates
}

const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.jpg'))
for (const [place, file] of files.entries()) {
  const [cropFolder, group, ground] = file.split('/') as [string, string, string]
  const photo = readFileSync(join(folder, file))
  // Stays undefined for photos in the folder "none", which are then tried just as "no plant".
  const crop = crops.find((crop) => cropFolders[crop] === cropFolder)
  if (crop) {
    // Folder names go through the same reader as the network's classes, so that both sides compare
    // equal names.
    const { name } = readClass(`${cropFolder}/${group}`)
    seen.push({ group: ground, name, candidates: await look(crop, photo) })
  }
  if (place % 3) continue
  // Places here are multiples of 3, so 0, 3, 6, 9 and 12 pick crops 0, 3, 1, 4 and 2 in turn. At
  // least five other photographed crops are needed.
  const another = photographedCrops.filter((one) => one !== crop)[place % 5]!
  refusals[crop ? 'leaves of another crop' : 'no plant']!.push(!(await look(another, photo)).length)
}
for (const crop of crops) {
  for (const { name, looks } of library[crop].diseases) {
    const drawing = await sharp(Buffer.from(ailing(crop, looks)()))
      .flatten()
      .resize(600)
      .jpeg()
      .toBuffer()
    seen.push({ group: 'drawings', name, candidates: await look(crop, drawing) })
  }
}

/**
 * Three hits of eight give 37.5 %. An empty list would divide by zero and print NaN.
 */
const percent = (hits: boolean[]) => `${((100 * hits.filter(Boolean).length) / hits.length).toFixed(1)} %`

// A set keeps the order of insertion, so the drawings are reported after the photos.
for (const group of new Set(seen.map((one) => one.group))) {
  const all = seen.filter((one) => one.group === group)
  // The place is -1 if the right name isn't among the answers, which is why the first three are
  // checked for >= 0 too.
  const places = all.map(({ name, candidates }) => candidates.findIndex((candidate) => candidate.name === name))
  console.log(`${group}: ${all.length} pictures, first answer right ${percent(places.map((place) => place === 0))},`)
  console.log(`  among the first three ${percent(places.map((place) => place >= 0 && place < 3))},`)
  console.log(`  refused ${percent(all.map(({ candidates }) => !candidates.length))}`)
  // The first band runs from 0 to below 40, the others are 20 wide: a score of 62 counts from 60
  // on. Refused photos have no first answer and fall into none.
  for (const least of [0, 40, 60, 80]) {
    const alike = all.filter(
      ({ candidates: [first] }) => first && first.score >= least && first.score < least + (least ? 20 : 40),
    )
    if (alike.length)
      console.log(
        `  from ${least} % on: ${alike.length}, right ${percent(alike.map(({ name, candidates }) => name === candidates[0]!.name))}`,
      )
  }
}
for (const [what, refused] of Object.entries(refusals))
  console.log(`refused, ${what}: ${percent(refused)} of ${refused.length}`)
console.log(`${(time / photos).toFixed(0)} ms a photo`)
