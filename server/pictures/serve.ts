import { Hono, type Context } from 'hono'
import { etag } from 'hono/etag'
import {
  $answer_photo_img,
  $collection_img,
  $imgAddress,
  $imgServer,
  $productImgAddress,
  $QiNiuimgServer,
  $QiNiuimgServerGeSi,
  $QiNiuimgServerSuoLueTu,
} from '../../src/shell/settings'
import { clientOf } from '../client'
import type { Database } from '../database'
import { queueFairly } from '../fairQueue'
import { inOneLine } from '../log'
import { nothingHere, type Drawing } from './drawings'
import { loadTable } from './table'
import { findUpload } from './uploads'

/** A picture's name is what follows the first of these that fits. */
const addresses = [
  $QiNiuimgServer,
  $productImgAddress,
  $collection_img,
  $answer_photo_img,
  `${$imgServer}/`,
  `${$imgAddress}/`,
]

/** The name, and behind it the style in which the app wants the picture; only an upload has several. */
const styled = new RegExp(`^/*(.+?)(${$QiNiuimgServerGeSi}|${$QiNiuimgServerSuoLueTu})?$`)

const day = 24 * 60 * 60
const unknown = nothingHere('framed-picture')

/** Shows what users uploaded, and draws every other picture that the app asks for by name. */
export async function servePictures(db: Database) {
  const drawings = await loadTable()
  const app = new Hono()

  async function show(request: Context) {
    const [, name = '', style] = request.req.param('name')!.match(styled) ?? []
    const draw = drawings.get(name)
    // The phone shows the drawing that it has and looks for a newer one afterwards.
    if (draw) return answer(request, draw, `public, max-age=${day}, stale-while-revalidate=${30 * day}`)

    const size = style === $QiNiuimgServerSuoLueTu ? 'thumbnail' : 'full'
    const picture = await queueFairly(clientOf(request), () => findUpload(db, `/${name}`, size))
    if (picture) {
      return request.body(picture, 200, {
        'Content-Type': 'image/jpeg',
        'Cache-Control': `public, max-age=${365 * day}, immutable`,
      })
    }
    tellOnce(name)
    // Browsers show a picture whatever its status, while a test sees that it is the wrong one.
    return answer(request, unknown, 'no-cache', 404)
  }

  for (const address of addresses) app.get(`${address}:name{.+}`, etag(), show)
  app.get('/:name{static/.+}', etag(), show)
  return app
}

/** Reminds the developer of a new page that a picture of it has no drawing yet. */
function tellOnce(name: string) {
  if (missed.has(name) || missed.size > 1000) return
  missed.add(name)
  console.warn(`没有这张图片：${inOneLine(name)}`)
}

const missed = new Set<string>()

const answer = (request: Context, draw: Drawing, caching: string, status: 200 | 404 = 200) =>
  request.body(draw(), status, { 'Content-Type': 'image/svg+xml', 'Cache-Control': caching })
