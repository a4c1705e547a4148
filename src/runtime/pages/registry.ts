import type { Component } from 'vue'
import type { HandedOver, Query } from './link'

/** What a page asks of its window. Whatever it leaves out it takes from the app's own window. */
export interface WindowSettings {
  /** An empty title shows an empty bar; a missing one shows the app's. */
  title?: string
  /** A page with custom navigation begins at the top of the screen and draws its own header. */
  navigation?: 'standard' | 'custom'
  /** A transparent bar lies over the page and turns opaque as the page is scrolled. */
  titleBar?: 'standard' | 'transparent' | 'none'
  barColor?: string
  background?: string
  /** Text buttons at the right end of the title bar. */
  buttons?: string[]
  /** A search field in place of the title. A tap on it reaches the page, which opens the search. */
  searchField?: { placeholder: string }
  pullDownRefresh?: boolean
}

export interface PageRecord extends WindowSettings {
  page: () => Promise<{ default: Component }>
  /** What the page component gets, so that one component serves several routes. */
  props?: Record<string, unknown>
  /** A guest gets the login page first, and comes back from it. */
  needsUser?: true
  /** People who have nothing to do in the app follow a link here; no way leads them further into it. */
  forOutsiders?: true
  /** A query and a hand-over with which the page has something to show when it is opened by itself, as in tests. */
  example?: { query?: Query; handedOver?: HandedOver; storage?: Record<string, unknown>; signedOut?: boolean }
}

export type PageRecords = Record<string, PageRecord>

const records = new Map<string, PageRecord>()

export function registerPages(pages: PageRecords) {
  for (const [route, record] of Object.entries(pages)) {
    if (records.has(route)) throw new Error(`Two pages are registered as ${route}`)
    records.set(route, record)
  }
}

export const findPage = (route: string) => records.get(route)

export const registeredRoutes = () => [...records.keys()]
