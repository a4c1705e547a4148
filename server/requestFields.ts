import { setImmediate } from 'node:timers/promises'
import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import pLimit from 'p-limit'

/** What a request carries, by name. */
export type Values = Record<string, string | File>

/** No text that the app sends comes near this. */
const longest = 20_000

/** Reads the fields of a request from its path, its body and its query. All but a file arrive as texts. */
export async function readFields(request: Context): Promise<Values> {
  const { req } = request
  const inBody = req.method === 'POST' ? await readBody(request) : {}
  const values = { ...req.query(), ...inBody, ...req.param() }
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, asReceived(name, value)]))
}

/** A body that can't be read is worth as much as none. */
async function readBody({ req }: Context): Promise<object> {
  const isJson = req.header('content-type')?.includes('json')
  const body: unknown = await (isJson ? req.json() : readForm(req)).catch(() => undefined)
  return typeof body === 'object' && body !== null ? body : {}
}

/** No form of the app has as many parts. Hundreds of thousands would block the event loop. */
const mostParts = 100

/** Parsing a large form blocks the event loop, so it's one at a time, and other requests get their turn in between. */
const oneByOne = pLimit(1)

async function readForm(req: Context['req']) {
  const bytes = await req.arrayBuffer()
  return oneByOne(async () => {
    await setImmediate()
    const text = Buffer.from(bytes).toString('latin1')
    return text.split('\r\n--', mostParts).length < mostParts ? req.parseBody() : undefined
  })
}

/** The parts of a form in which the app sends files. */
const files = ['file', 'photo']

function asReceived(name: string, value: unknown): string | File {
  if (value instanceof File) {
    if (files.includes(name)) return value
    throw new HTTPException(400)
  }
  const text = asText(value)
  if (text.length > longest) throw new HTTPException(413)
  // The one character that the database can't keep.
  return text.replaceAll('\0', '')
}

/** A number becomes its digits and a list its JSON, so that a GET and a POST read alike. */
function asText(value: unknown): string {
  if (typeof value !== 'object' || value === null) return String(value ?? '')
  try {
    return JSON.stringify(value)
  } catch {
    // Lists in lists without end: they can be read, but not written.
    throw new HTTPException(400)
  }
}
