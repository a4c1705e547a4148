/**
 * Draws the films that cameras without a stream of their own show, and cuts them into pieces.
 * Needs ffmpeg, so its results are kept: npx tsx server/features/cameras/film/make.ts
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import sharp from 'sharp'
import { pieces, pieceSeconds } from './pieces'
import { scenes } from './scenes'

const framesPerSecond = 10
const frames = pieces * pieceSeconds * framesPerSecond

for (const [name, draw] of Object.entries(scenes)) {
  const film = spawn(
    'ffmpeg',
    [
      ...`-y -loglevel error -f rawvideo -pix_fmt rgb24 -s 640x360 -r ${framesPerSecond} -i -`.split(' '),
      // Phones of any age play this kind.
      ...'-c:v libx264 -profile:v baseline -pix_fmt yuv420p -preset veryslow -crf 30'.split(' '),
      ...`-g ${pieceSeconds * framesPerSecond} -sc_threshold 0`.split(' '),
      ...`-map 0 -f segment -segment_time ${pieceSeconds} -segment_format mpegts`.split(' '),
      join(import.meta.dirname, `${name}-%d.mpegts`),
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  )
  for (let frame = 0; frame < frames; frame++) {
    const picture = await sharp(Buffer.from(draw(frame / frames)))
      .removeAlpha()
      .raw()
      .toBuffer()
    if (!film.stdin.write(picture)) await once(film.stdin, 'drain')
  }
  film.stdin.end()
  await once(film, 'close')
}
