/**
 * Draws the library's diseases for the training, which is to know them as well as photos:
 *
 *     npx tsx server/features/recognition/training/drawings.ts PHOTOS/drawings.tar
 */
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join, resolve } from 'node:path'
import sharp from 'sharp'
import { ailing } from '../../../pictures/ailments'
import type { PlantCrop } from '../../../pictures/plants'
import { library } from '../../knowledge/library'
import { cropFolders } from '../classes'

const [, , tar] = process.argv
if (!tar) throw new Error('Say where the drawings go, such as PHOTOS/drawings.tar')

/**
 * A random ending makes the folder new on each run, so no drawings of an earlier one get into the
 * archive.
 */
const folder = mkdtempSync(join(tmpdir(), 'drawings-'))

async function draw(drawing: string, ...path: string[]) {
  const file = join(folder, ...path)
  mkdirSync(dirname(file), { recursive: true })
  // The shorter side is fitted to 216 px and what juts out of the square is cut off.
  const square = sharp(Buffer.from(drawing)).flatten().resize(216, 216, { fit: 'cover' })
  await square.jpeg({ quality: 92 }).toFile(file)
}

for (const crop of Object.keys(library) as PlantCrop[]) {
  for (const { name, looks } of library[crop].diseases) {
    // The path is crop, class, then leaf or fruit. Two entries that agree in all three would
    // overwrite each other.
    await draw(ailing(crop, looks)(), cropFolders[crop], name, `${looks.on ?? 'leaf'}.jpg`)
  }
  for (const on of ['leaf', 'fruit'] as const)
    await draw(ailing(crop, { on })(), cropFolders[crop], 'healthy', `${on}.jpg`)
}
// tar changes into the folder before it adds the names, so they carry no temporary path. If it
// fails, this throws and the folder stays.
execFileSync('tar', ['-cf', resolve(tar), '-C', folder, ...readdirSync(folder)])
rmSync(folder, { recursive: true })
