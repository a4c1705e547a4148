import { usePage } from './events'
import type { HandedOver } from './link'

/** Names something that a page can receive from the page that opens it, and says of which type it is. */
export interface HandOver<Value> {
  readonly name: string
  /** For the opener: `openPage('/pages/…', {}, article.with(record))`. */
  readonly with: (value: Value) => HandedOver
}

/** `isPublic` says that it's the same for everybody, such as an article, and stays when its user has gone. */
export const defineHandOver = <Value>(name: string, { isPublic = false } = {}): HandOver<Value> => ({
  name,
  with: (value) => ({
    name,
    // A copy: what the opener does to its record later doesn't reach the page, and a browser keeps only plain values.
    value: JSON.parse(JSON.stringify(value)) as unknown,
    ...(isPublic && { user: null }),
  }),
})

/** For use in a page's setup: what its opener handed over, or nothing, as when the page was opened by a shared link. */
export function useHandedOver<Value>(what: HandOver<Value>): Value | undefined {
  const { handedOver, user } = usePage()
  const isTheirs = !handedOver?.user || handedOver.user === user
  return handedOver?.name === what.name && isTheirs ? (handedOver.value as Value) : undefined
}
