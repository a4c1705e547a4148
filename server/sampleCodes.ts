/*
 * Serves one HTML page with a section of QR codes for each kind of device, each code captioned
 * with its present state. A request goes through `kinds`: `show` looks up a kind's codes in its
 * table and turns them into cards, and `page` puts the sections into the document. Nothing is kept
 * between requests, so the page tells what the database holds at that moment.
 */
import { inArray } from 'drizzle-orm'
import type { PgColumn, PgTable } from 'drizzle-orm/pg-core'
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { toString } from 'qrcode'
import type { Database } from './database'
import { sampleCameras } from './features/cameras/demo'
import { cameras } from './features/cameras/tables'
import { sampleControllers } from './features/greenhouse/demo'
import { controllers } from './features/greenhouse/tables'
import { sampleFieldStations } from './features/stations/demo'
import { fieldStations } from './features/stations/tables'

interface Kind {
  name: string
  samples: { free: string[]; taken: string; unknown: string }
  table: PgTable
  code: PgColumn
  /** Empty until a user has bound the device. */
  owner: PgColumn
}

/**
 * A controller belongs to a greenhouse and the other devices to a user. `show` only asks whether
 * the owner is null, so either column will do.
 */
const kinds: Kind[] = [
  { name: '青瞭摄像头', samples: sampleCameras, table: cameras, code: cameras.code, owner: cameras.userId },
  {
    name: '青庐大棚控制器',
    samples: sampleControllers,
    table: controllers,
    code: controllers.code,
    owner: controllers.greenhouseId,
  },
  {
    name: '青畴田间气象站',
    samples: sampleFieldStations,
    table: fieldStations,
    code: fieldStations.code,
    owner: fieldStations.userId,
  },
]

/** A page of codes like those printed on devices, to try the app's scanner on. */
export function sampleCodes(db: Database) {
  const app = new Hono()
  // The kinds are looked up side by side, yet their sections keep the order of `kinds`.
  app.get('/samples', async (request) => request.html(page(await Promise.all(kinds.map((kind) => show(db, kind))))))
  return app
}

async function show(db: Database, { name, samples, table, code, owner }: Kind) {
  const codes = [...samples.free, samples.taken, samples.unknown]
  // One query covers the whole section. A code without a row is missing from the result, and that
  // is how an unknown one is recognised.
  const known = await db.select({ code, owner }).from(table).where(inArray(code, codes))
  const cards = codes.map(async (text) => {
    const device = known.find((device) => device.code === text)
    // The row decides, not the list from which a code came: one from `free` reads as bound as soon
    // as its owner is set.
    const state = !device ? '没有这台设备' : device.owner === null ? '可以添加' : '已被绑定'
    return html`<figure>
      ${raw(await toString(text, { type: 'svg', margin: 0 }))}
      <figcaption><b>${state}</b>${text}</figcaption>
    </figure>`
  })
  return html`<h2>${name}</h2>
    <section>${await Promise.all(cards)}</section>`
}

/**
 * `content` has to come from `html`, as the sections do; a plain string would be escaped and shown
 * as text.
 */
const page = (content: unknown) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <meta charset="UTF-8" />
      <meta name="viewport" content="width=device-width" />
      <title>试扫设备码</title>
      <link rel="icon" href="/h5/icon-192.png" />
      <style>
        body {
          max-width: 1000px;
          margin: 0 auto;
          padding: 24px;
          background: #f8f8f8;
          color: #1f2d2a;
          font-family: system-ui, 'Noto Sans CJK SC', sans-serif;
        }
        section {
          display: grid;
          grid-template-columns: repeat(auto-fill, minmax(160px, 1fr));
          gap: 16px;
        }
        figure {
          margin: 0;
          padding: 20px;
          border-radius: 16px;
          background: #fff;
          text-align: center;
          break-inside: avoid;
        }
        b {
          display: block;
          margin: 12px 0 4px;
        }
      </style>
      <h1>试扫设备码</h1>
      <p>在 App 的“设备”页点“添加设备”，选好种类，再扫一个码。也可以打印出来，或截图后从相册选择。</p>
      ${content}
    </html>`
