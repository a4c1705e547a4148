import { Hono, type Context } from 'hono'
import { etag } from 'hono/etag'
import {
  $answer_photo_img,
  $collection_img,
  $imgAddress,
  $productImgAddress,
  $QiNiuimgServer,
  $QiNiuimgServerGeSi,
  $QiNiuimgServerSuoLueTu,
} from '../../src/shell/settings'
import { loadPictures } from '../features'
import { sharedPictures } from './shared'
import { nothingHere, type Pictures } from './drawings'

/** A name keeps what follows these, so that "/cloud//a.png" and "/cloud/a.png" show the same picture. */
const addresses = [$QiNiuimgServer, $productImgAddress, $collection_img, $answer_photo_img, `${$imgAddress}/`]

const day = 24 * 60 * 60
const unknown = nothingHere('framed-picture')

/** Draws the pictures that the app asks for by name. */
export async function servePictures() {
  const pictures = join([sharedPictures, ...(await loadPictures())])
  const missed = new Set<string>()
  const app = new Hono()

  function show(request: Context) {
    const name = withoutStyle(request.req.param('name')!.replace(/^\/+/, ''))
    const draw = pictures.get(name)
    if (!draw && !missed.has(name)) {
      missed.add(name)
      console.warn(`没有这张图片：${name}`)
    }
    return request.body((draw ?? unknown)(), 200, {
      'Content-Type': 'image/svg+xml',
      // The phone shows what it has and looks for a newer drawing afterwards.
      'Cache-Control': draw ? `public, max-age=${day}, stale-while-revalidate=${30 * day}` : 'no-cache',
    })
  }

  for (const address of addresses) app.get(`${address}:name{.+}`, etag(), show)
  app.get('/:name{static/.+}', etag(), show)
  return app
}

function join(tables: Pictures[]) {
  const pictures = new Map<string, Pictures[string]>()
  for (const [name, draw] of tables.flatMap((table) => Object.entries(table))) {
    if (pictures.has(name)) throw new Error(`Two pictures are named ${name}`)
    pictures.set(name, draw)
  }
  return pictures
}

function withoutStyle(name: string): string {
  const style = [$QiNiuimgServerGeSi, $QiNiuimgServerSuoLueTu].find((ending) => name.endsWith(ending))
  return style ? name.slice(0, -style.length) : name
}
