import { inject, onScopeDispose, type InjectionKey } from 'vue'
import type { Query } from './link'
import type { OpenPage, PageEvents } from './openPages'

export const thisPage: InjectionKey<OpenPage> = Symbol('the page that a component stands on')

/** The page that the calling component stands on. */
export function usePage(): OpenPage {
  const page = inject(thisPage)
  if (!page) throw new Error('Only what stands on a page can ask for it')
  return page
}

export const usePageQuery = (): Query => usePage().query

/** A component that leaves its page, as the content of a closed tab does, hears nothing more. */
const listenTo =
  <Event extends keyof PageEvents>(event: Event) =>
  (listener: PageEvents[Event]) => {
    const listeners = (usePage().listeners[event] ??= []) as PageEvents[Event][]
    listeners.push(listener)
    onScopeDispose(() => listeners.splice(listeners.indexOf(listener), 1))
  }

export const onPageShow = listenTo('show')
export const onPageReady = listenTo('ready')
export const onPageHide = listenTo('hide')
export const onPageUnload = listenTo('unload')
export const onPullDownRefresh = listenTo('pullDownRefresh')
export const onReachBottom = listenTo('reachBottom')
export const onTitleBarButton = listenTo('titleBarButton')
export const onSearchFieldTap = listenTo('searchFieldTap')

/** Tells a page what happened to it; ends when all that the page does about it has ended. */
export async function emitPageEvent<Event extends keyof PageEvents>(
  page: OpenPage | undefined,
  event: Event,
  ...details: Parameters<PageEvents[Event]>
) {
  const listeners = (page?.listeners[event] ?? []) as ((...details: unknown[]) => unknown)[]
  await Promise.all(listeners.map((listener) => listener(...details)))
}
