import { gzipSync } from 'node:zlib'
import type { Context } from 'hono'

/** In bytes. Below this, packing takes longer than it saves on the thinnest network. */
const worthPacking = 1024

/** A reply as JSON, compressed all at once where that is worth it: as a stream, each costs the servers half as much again. */
export function jsonReply(request: Context, reply: unknown) {
  const text = Buffer.from(JSON.stringify(reply))
  const isPacked = text.length >= worthPacking && /\bgzip\b/.test(request.req.header('accept-encoding') ?? '')
  const body = isPacked ? gzipSync(text) : text
  // Whatever says how long it is, or that it is compressed, `compress` leaves alone.
  if (isPacked) request.header('Content-Encoding', 'gzip')
  request.header('Content-Length', String(body.length))
  return request.body(body, 200, { 'Content-Type': 'application/json', Vary: 'Accept-Encoding' })
}
