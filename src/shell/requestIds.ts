import { currentPage } from '@/runtime/pages/stack'
import type { OperationAddress } from './operation'

/** A request that got no answer: perhaps the servers never heard of it, perhaps only their reply was lost. */
interface Unanswered {
  request: string
  id: string
  since: number
  /** The page with the form that sent it, if it adds something. */
  form?: number
}

const storageKey = 'unanswered'
/** The servers keep their replies for longer. */
const kept = 24 * 60 * 60 * 1000
const underWay = new Set<string>()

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
  const page = currentPage()?.id
  const form = changes === 'correctable' ? page : undefined
  const request = fingerprint(JSON.stringify([page, server, path, key, form === undefined && fields]))
  const open = read().filter((one) => one.request === request || one.form !== undefined || underWay.has(one.id))
  const known = open.find((one) => one.request === request)
  const id = known?.id ?? makeId()
  if (!known) open.push({ request, id, since: Date.now(), form })
  write(open)
  underWay.add(id)
  try {
    const response = await send(id)
    // Whoever stands between phone and servers answers with 500 and more when it heard nothing from them.
    const isSettled = form === undefined ? response.statusCode < 500 : isDone(response)
    if (isSettled) write(read().filter((one) => one.id !== id))
    return response
  } finally {
    underWay.delete(id)
  }
}

/** For a form that opens over its page again and again: what it adds from now on is another thing. */
export const beginForm = () => write(read().filter(({ form }) => form === undefined || form !== currentPage()?.id))

/** A refusal leaves the form open, to be corrected and sent again. */
const isDone = ({ data }: { data: unknown }) => Number((data as { code?: unknown } | undefined)?.code) === 1

function read(): Unanswered[] {
  const all = JSON.parse(sessionStorage.getItem(storageKey) ?? '[]') as Unanswered[]
  return all.filter(({ since }) => since > Date.now() - kept)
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
