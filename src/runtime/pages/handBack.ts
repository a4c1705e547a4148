import { usePage } from './events'
import { pageBelow } from './openPages'

/** Names something that a page can receive from the page above it, and says of which type it is. */
export interface HandBack<Value> {
  readonly name: string
  readonly value?: Value
}

export const defineHandBack = <Value>(name: string): HandBack<Value> => ({ name })

/** The calling page takes what the page above it hands back; that comes before this page shows again. */
export function onHandBack<Value>(what: HandBack<Value>, take: (value: Value) => void) {
  usePage().accepts.set(what.name, take as (value: unknown) => void)
}

/**
 * For use in a page's setup: gives back a function that hands a value to the page below, if that one takes it. With
 * `evenLate` it does so after its own page was left, too, for work that goes on without it.
 */
export function useHandBack<Value>(what: HandBack<Value>, { evenLate = false } = {}): (value: Value) => boolean {
  const page = usePage()
  const opener = pageBelow(page)
  return (value) => {
    const take = (evenLate ? opener : pageBelow(page))?.accepts.get(what.name)
    take?.(value)
    return Boolean(take)
  }
}
