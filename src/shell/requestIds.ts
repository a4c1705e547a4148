import { currentPage, type OpenPage } from '@/runtime/pages/stack'
import type { OperationAddress } from './operation'

/** A request that got no answer: perhaps the servers never heard of it, perhaps only their reply was lost. */
interface Unanswered {
  request: string
  id: string
  since: number
}

const storageKey = 'unanswered'
/** The servers keep their replies for longer. */
const kept = 24 * 60 * 60 * 1000
const underWay = new Set<string>()
/** By operation, the ids of the forms on a page that add something. A reload empties a form, and what comes next is new. */
const forms = new WeakMap<OpenPage, Map<string, string>>()

/**
 * Sends a request with an id by which the servers know it again. Without an answer the same request keeps its id as long
 * as its page is open, also over a reload, until the phone changes something else: after that, and on a page that was
 * opened anew, the same wish is a new one. A form that adds something keeps its id until that is done, whatever its
 * fields say by then.
 */
export async function withRequestId<Response extends { statusCode: number; data: unknown }>(
  { server, path, key, changes }: OperationAddress,
  fields: object,
  send: (id: string) => Promise<Response>,
): Promise<Response> {
  const page = currentPage()
  const operation = JSON.stringify([server, path, key])
  const name = fingerprint(`${page?.id} ${operation} ${JSON.stringify(fields)}`)
  const open = read().filter((one) => one.request === name || underWay.has(one.id))
  const known = open.find((one) => one.request === name && one.since > Date.now() - kept)
  const form = changes === 'correctable' && page ? (forms.get(page) ?? new Map<string, string>()) : undefined
  const id = form?.get(operation) ?? known?.id ?? makeId()
  if (form) forms.set(page!, form.set(operation, id))
  if (id !== known?.id) open.push({ request: name, id, since: Date.now() })
  write(open)
  underWay.add(id)
  try {
    const response = await send(id)
    // Whoever stands between phone and servers answers so when it heard nothing from them.
    if (response.statusCode < 500) write(read().filter((one) => one.id !== id))
    if (isDone(response)) form?.delete(operation)
    return response
  } finally {
    underWay.delete(id)
  }
}

/** For a form that opens over its page again and again: what it adds from now on is another thing. */
export function beginForm() {
  const page = currentPage()
  if (page) forms.delete(page)
}

/** A refusal leaves the form open, to be corrected and sent again. */
const isDone = ({ data }: { data: unknown }) => Number((data as { code?: unknown } | undefined)?.code) === 1

function read(): Unanswered[] {
  return JSON.parse(sessionStorage.getItem(storageKey) ?? '[]') as Unanswered[]
}

function write(open: Unanswered[]) {
  if (open.length) sessionStorage.setItem(storageKey, JSON.stringify(open))
  else sessionStorage.removeItem(storageKey)
}

export const makeId = () =>
  Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-')

/** Tells requests apart without keeping what they say, passwords included. */
function fingerprint(text: string): string {
  let [one, other] = [0x811c9dc5, 0x1b873593]
  for (let place = 0; place < text.length; place++) {
    const code = text.charCodeAt(place)
    one = Math.imul(one ^ code, 0x01000193)
    other = Math.imul(other ^ code, 0x85ebca6b) + place
  }
  return `${(one >>> 0).toString(36)}-${(other >>> 0).toString(36)}`
}
