import { topLayer } from '@/runtime/pages/backGesture'
import { keptUnder } from '@/runtime/pages/kept'
import { findPage } from '@/runtime/pages/registry'
import { currentPage, pageBelow } from '@/runtime/pages/stack'
import type { OperationAddress } from './operation'

/**
 * What a user wants is done once, however often they must ask for it. Each request carries an id, and the servers do
 * nothing twice for the same id.
 *
 * The rule: an id stands until the servers say "done", or until the page is left on which the user asked. As long as it
 * stands, the same wish has the same id. The same wish is the same operation with the same fields. A form that adds a
 * thing has only one wish while it is open, whatever its fields say by then. Its corrections are numbered, so that none
 * is undone by an older request that arrives late.
 *
 * So neither a lost reply, a refusal, a gateway's error, a reload, a login in between nor another request ends an id.
 */
interface Wish {
  id: string
  operation: string
  fields: string
  /** The form that sent it: what lay over its page, or the page itself. */
  form: number
  /** How often its fields have changed. */
  corrections: number
}

/** Sends a request with its id. */
export async function withRequestId<Response extends { statusCode: number; data: unknown }>(
  { server, path, key, changes }: OperationAddress,
  given: object,
  send: (id: string) => Promise<Response>,
): Promise<Response> {
  const page = formPage()
  const place = keptUnder('wishes', page)
  const operation = `${server} ${path} ${key}`
  const fields = fingerprint(JSON.stringify(given))
  const form = topLayer(page)?.id ?? 0

  const open = read(place).filter((wish) => wish.operation === operation)
  const sameForm = changes === 'correctable' ? open.find((wish) => wish.form === form) : undefined
  const before = open.find((wish) => wish.fields === fields) ?? sameForm ?? { id: makeId(), fields, corrections: 0 }
  const { id } = before
  const corrections = before.corrections + (before.fields === fields ? 0 : 1)
  const others = () => read(place).filter((wish) => wish.id !== id)
  write(place, [...others(), { id, operation, fields, form, corrections }])

  const response = await send(`${id}/${corrections}`)
  if (isDone(response)) write(place, others())
  return response
}

/** On which the form began that is sent from here. */
function formPage() {
  const page = currentPage()
  return page && findPage(page.route)?.endsForm ? (pageBelow(page) ?? page) : page
}

/** Bare replies have a code only where they refuse. */
const isDone = ({ statusCode, data }: { statusCode: number; data: unknown }) =>
  statusCode === 200 && Number((data as { code?: unknown } | null)?.code ?? 1) === 1

const read = (place: string) => JSON.parse(sessionStorage.getItem(place) ?? '[]') as Wish[]

function write(place: string, wishes: Wish[]) {
  if (wishes.length) sessionStorage.setItem(place, JSON.stringify(wishes))
  else sessionStorage.removeItem(place)
}

const makeId = () => Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-')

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
