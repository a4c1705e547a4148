import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { eq } from 'drizzle-orm'
import { Hono } from 'hono'
import type { Database } from '../../database'
import { inQueue } from '../../fairQueue'
import { own } from '../../own'
import { readSession } from '../../session'
import { pieces, pieceSeconds } from './film/pieces'
import { sceneBefore } from './scenery'
import { cameras } from './tables'

/** Apart from the operations, which answer only scripts: a phone plays a stream by itself. */
const films = '/live'

export const filmAddress = (code: string) => `${films}/${encodeURIComponent(code)}/live.m3u8`

/** Cameras without a stream of their own show a looped film, to their owner only. */
export function liveFilms(db: Database) {
  const app = new Hono()

  app.get(`${films}/:code/:file{live\\.m3u8|\\d\\.ts}`, inQueue, async (request) => {
    const { code, file } = request.req.param()
    const { user } = await readSession(request, db)
    const camera = user && (await own(db, user, cameras).find(eq(cameras.code, code)))
    if (!camera) return request.notFound()
    if (file === 'live.m3u8') {
      return request.body(playlist(sceneBefore(camera)), 200, {
        'Content-Type': 'application/vnd.apple.mpegurl',
        'Cache-Control': 'no-store',
      })
    }
    const piece = Number(file.slice(0, 1)) % pieces
    const film = join(import.meta.dirname, 'film', `${sceneBefore(camera)}-${piece}.mpegts`)
    // Once around, and the phone has the whole film.
    return request.body(await readFile(film), 200, {
      'Content-Type': 'video/mp2t',
      'Cache-Control': 'private, max-age=3600',
    })
  })
  return app
}

/** The pieces that have just been "filmed", counted since the beginning of time. The scene keeps a phone from showing those of another one. */
function playlist(scene: string): string {
  const next = Math.floor(Date.now() / 1000 / pieceSeconds)
  const first = next - pieces
  const lines = Array.from({ length: pieces }, (_, index) => {
    const piece = (first + index) % pieces
    return `${piece === 0 ? '#EXT-X-DISCONTINUITY\n' : ''}#EXTINF:${pieceSeconds},\n${piece}.ts?${scene}`
  })
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:3',
    `#EXT-X-TARGETDURATION:${pieceSeconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor((first - 1) / pieces)}`,
    ...lines,
    '',
  ].join('\n')
}
