import { shallowRef, type Component } from 'vue'
import type { HandedOver, Query } from './link'
import type { WindowSettings } from './registry'

/** A page that lives: the current one, one that waits below it, or the tab that isn't shown. */
export interface OpenPage {
  readonly id: number
  readonly route: string
  readonly query: Query
  /** What the page that opened this one gave it. */
  readonly handedOver: HandedOver | undefined
  readonly window: WindowSettings
  /** Missing where the app has no such page, or it can't be loaded. */
  readonly view: Component | undefined
  readonly props: Record<string, unknown>
  readonly needsUser: boolean
  /** Under the login page, a page that has yet to stand waits for its user. */
  stands: boolean
  /** The user for whom it was opened; null for a guest. */
  user: string | null
  /** The title in the bar; a page may change it while it is open. */
  title: string | undefined
  readonly listeners: PageListeners
  readonly accepts: Map<string, (value: unknown) => void>
}

/** What happens to a page while it is open. Its setup is its load: there the query is at hand already. */
export interface PageEvents {
  /** The page comes into view: first after it was opened, then whenever what covered it has gone. */
  show: () => unknown
  /** The page stands for the first time. */
  ready: () => unknown
  /** Another page covers this one, or the whole app goes to the background. */
  hide: () => unknown
  /** The page closes. What it hands back now reaches the page below before that one shows. */
  unload: () => unknown
  /** The refresh indicator turns until the returned promise has ended. */
  pullDownRefresh: () => unknown
  reachBottom: () => unknown
  titleBarButton: (index: number) => unknown
  searchFieldTap: () => unknown
}

export type PageListeners = { [Event in keyof PageEvents]?: PageEvents[Event][] }

/** From the bottom up; the last one is the page that the user sees. */
export const stack = shallowRef<OpenPage[]>([])
/** A tab page lives on while the other tab is shown. */
export const otherTab = shallowRef<OpenPage>()
export const openPages = () => stack.value
export const currentPage = () => stack.value.at(-1)
export const pageBelow = (page: OpenPage) => stack.value[stack.value.indexOf(page) - 1]

/** In the order of their making, come what may: a page that changes its place in the document scrolls to its top. */
export const livePages = () =>
  (otherTab.value ? [otherTab.value, ...stack.value] : [...stack.value]).sort((a, b) => a.id - b.id)
