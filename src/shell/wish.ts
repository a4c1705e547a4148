import { watch, type WatchSource } from 'vue'
import { usePage } from '@/runtime/pages/events'
import { keptUnder, useKept } from '@/runtime/pages/kept'
import type { OperationAddress } from './operation'

/**
 * What a user wants is done once, however often they must ask for it. The form or button that sends it holds a wish, and
 * passes that along: `fetchResult(savePlot, fields, wish)`.
 *
 * The rule: a wish keeps its id until the servers say "done", or until its page is left. So neither a lost reply, a
 * refusal, a gateway's error, a reload, a login in between nor another request ends it. By the id the servers know that
 * they were asked before; by the fields, whether that was the same or is corrected now.
 */
export interface Wish {
  /** Where the browser keeps its ids, one for each operation that it is sent with. */
  readonly place: string
}

/** For use in a component's setup: the wish of its page. */
export const useWish = (): Wish => ({ place: keptUnder('wish', usePage()) })

/**
 * Where a page has a form or button for each of several things, every thing has a wish of its own. One that belongs to no
 * page stands until it is done.
 */
export const wishAbout = (thing: string | number, { place }: Wish = { place: 'wish' }): Wish => ({
  place: `${thing} ${place}`,
})

/**
 * For a form that opens again and again over its page, and still holds what wasn't sent. Corrected in another opening, that
 * is another thing: its user may have seen by then that the first one got there.
 */
export function useSheetWish(name: string, isOpen: WatchSource) {
  const wish = useWish()
  const sent = useKept(`sent ${name}`, { text: '', opening: 0 })
  let opening = 0
  watch(isOpen, () => (opening = Date.now()), { immediate: true })
  return (fields: unknown) => {
    const text = JSON.stringify(fields)
    if (text !== sent.value.text) sent.value = { text, opening }
    return wishAbout(`${name} ${sent.value.opening}`, wish)
  }
}

/** Sends a request with the id of its wish. They are counted, so that an older one that arrives late undoes nothing. */
export async function sendWith<Response extends { statusCode: number; data: unknown }>(
  wish: Wish,
  { server, path, key }: OperationAddress,
  send: (id: string) => Promise<Response>,
): Promise<Response> {
  const place = `${server} ${path} ${key} ${wish.place}`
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
