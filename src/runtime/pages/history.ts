import { readLink, writeLink, type HandedOver, type Target } from './link'
import { entryPage, isGround } from './tabs'

/** Where one open page is found again. */
export interface Address extends Target {
  id?: number
  handedOver?: HandedOver
}

/**
 * The pages to which each of the browser's entries leads, up to the current entry. An entry remembers the whole stack
 * as it was there, so the back button, a phone's back gesture and a reload all find the pages that the user saw.
 */
let trail: Address[][] = [[]]

/**
 * Set until the user's first tap: only the current page has an entry, and the tap adds those below it. On the way back,
 * Safari skips entries that were added without a tap, together with the one below them.
 */
let isAlone = false

/** Set while the app itself moves through the browser's entries. */
let arrived: (() => void) | undefined
let journey: Promise<void> = Promise.resolve()

/**
 * The pages to open first; `move` learns of the pages to which the user steps later. A step back only closes what lies
 * over the current page, as long as `closeLayer` finds something there.
 */
export function startHistory(move: (pages: Address[]) => void, closeLayer: () => boolean): Address[] {
  window.addEventListener('popstate', () => {
    if (arrived) return arrived()
    const pages = remembered() ?? [addressedPage()]
    const next = trailTo(pages)
    if (next.length < trail.length && closeLayer()) return void travel(trail.length - next.length)
    trail = next
    move(pages)
  })
  window.addEventListener('click', addLowerEntries, { once: true, capture: true })
  const pages = remembered()
  isAlone = !pages || Boolean((history.state as State).isAlone)
  if (pages) trail = trailTo(pages)
  return pages ?? [addressedPage()]
}

function addLowerEntries() {
  const wasAlone = isAlone
  isAlone = false
  if (wasAlone && trail.at(-1)!.length) trail.forEach((place, index) => write(place, index === 0))
}

function write(pages: Address[], replaces: boolean) {
  const state: State = { pages, isAlone }
  history[replaces ? 'replaceState' : 'pushState'](state, '', `#${writeLink(pages.at(-1)!)}`)
}

/** Makes the browser's entries lead to the pages that are open now. */
export async function followPages(pages: readonly Address[]) {
  const next = trailTo(pages.map(({ id, route, query, handedOver }) => ({ id, route, query, handedOver })))
  const changed = next.findIndex((place, index) => !isSame(place, trail[index]))
  const from = changed < 0 ? next.length - 1 : changed
  const stepsBack = trail.length - 1 - from
  trail = next
  // A step back from a question may leave its page, before the browser is back on that page.
  await journey
  if (isAlone) return write(next.at(-1)!, true)
  if (stepsBack > 0) await travel(-stepsBack)
  next.slice(from).forEach((place, index) => write(place, index === 0 && stepsBack >= 0))
}

/** On the lowest page a step back would leave the app, unless one entry more leads there. */
export function leaveRoomToStepBack() {
  if (trail.length > 1) return
  trail = [...trail, ...trail]
  if (!isAlone) history.pushState(history.state, '')
}

/** Below a page that was opened by itself lies the entry page, where its back button leads. */
function trailTo(pages: Address[]): Address[][] {
  const stacks = pages.map((_, index) => pages.slice(0, index + 1))
  return isGround(pages[0]?.route) || opener() ? stacks : [[{ route: entryPage(), query: {} }], ...stacks]
}

/** A page of our own outside the app, such as the one behind a printed code, from which a link led here. */
function opener(): string | undefined {
  const { referrer } = document
  const isOurs = referrer.startsWith(`${location.origin}/`) && new URL(referrer).pathname !== location.pathname
  return isOurs ? referrer : undefined
}

/** A user who came from such a page gets back to it from the lowest page of the app. */
export function returnToOpener(): boolean {
  const address = opener()
  if (address) location.replace(address)
  return Boolean(address)
}

const isSame = (place: Address[], other: Address[] = []) =>
  place.length === other.length && place.at(-1)?.id === other.at(-1)?.id

interface State {
  pages: Address[]
  isAlone?: boolean
}

const remembered = () => (history.state as State | null)?.pages

function addressedPage(): Address {
  const link = location.hash.slice(1)
  return link.length > 1 ? readLink(link) : { route: entryPage(), query: {} }
}

function travel(steps: number): Promise<void> {
  return (journey = new Promise((resolve) => {
    arrived = () => {
      clearTimeout(giveUp)
      arrived = undefined
      resolve()
    }
    // A browser that has dropped its oldest entries never arrives.
    const giveUp = setTimeout(arrived, 1000)
    goThrough(steps)
  }))
}

/** Steps that a web page within ours took lie among the browser's entries; newer browsers tell them apart. */
function goThrough(steps: number) {
  const { navigation } = window as { navigation?: PageNavigation }
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
  if (entry) navigation!.traverseTo(entry.key)
  else history.go(steps)
}

interface PageNavigation {
  currentEntry: { index: number } | null
  entries: () => { key: string }[]
  traverseTo: (key: string) => unknown
}
