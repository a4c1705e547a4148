import { watch, type WatchSource } from 'vue'
import { usePage } from '@/runtime/pages/events'
import { keptUnder, useKept } from '@/runtime/pages/kept'
import type { OperationAddress } from './operation'

/**
 * An idempotency key for requests that must not be carried out twice. The form or button that sends one holds the key and
 * passes it along: `fetchResult(savePlot, fields, idempotencyKey)`.
 *
 * The key keeps its id until the servers reply "done", or until its page is left. So a retry after a lost reply, a refusal,
 * a gateway error, a reload or a login in between carries the same id. By the id the servers recognise the retry; by the
 * fields, whether it is the same request or a corrected one.
 */
export interface IdempotencyKey {
  /** Where the browser keeps its ids, one for each operation that it is sent with. */
  readonly place: string
}

/** For use in a component's setup: the key of its page. */
export const useIdempotencyKey = (): IdempotencyKey => ({ place: keptUnder('wish', usePage()) })

/**
 * A key of its own for each thing, on a page with a form or button for several of them. Without a page's key it is kept
 * until its request is done.
 */
export const idempotencyKeyFor = (
  thing: string | number,
  { place }: IdempotencyKey = { place: 'wish' },
): IdempotencyKey => ({
  place: `${thing} ${place}`,
})

/**
 * For a form in a sheet that opens again and again over its page, and keeps what wasn't sent. Fields that were corrected
 * after the sheet was reopened get a new key: the first request may have arrived, and its user may have seen the result.
 */
export function useSheetIdempotencyKey(name: string, isOpen: WatchSource) {
  const idempotencyKey = useIdempotencyKey()
  const sent = useKept(`sent ${name}`, { text: '', opening: 0 })
  let opening = 0
  watch(isOpen, () => (opening = Date.now()), { immediate: true })
  return (fields: unknown) => {
    const text = JSON.stringify(fields)
    if (text !== sent.value.text) sent.value = { text, opening }
    return idempotencyKeyFor(`${name} ${sent.value.opening}`, idempotencyKey)
  }
}

/** Sends a request with its key's id and a count of attempts, by which the servers ignore an older one that arrives late. */
export async function sendWith<Response extends { statusCode: number; data: unknown }>(
  idempotencyKey: IdempotencyKey,
  { server, path, key }: OperationAddress,
  send: (id: string) => Promise<Response>,
): Promise<Response> {
  const place = `${server} ${path} ${key} ${idempotencyKey.place}`
  const [id = makeId(), count = 0] = sessionStorage.getItem(place)?.split('/') ?? []
  const asked = `${id}/${Number(count) + 1}`
  sessionStorage.setItem(place, asked)
  const response = await send(asked)
  if (isDone(response)) sessionStorage.removeItem(place)
  return response
}

/** Bare replies have a code only where they refuse. */
const isDone = ({ statusCode, data }: { statusCode: number; data: unknown }) =>
  statusCode === 200 && Number((data as { code?: unknown } | null)?.code ?? 1) === 1

const makeId = () => Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-')
