import { inject, onScopeDispose, watch } from 'vue'
import { thisPage } from './events'
import { leaveRoomToStepBack } from './history'
import type { OpenPage } from './openPages'

interface Layer {
  /** Missing for what stands over all pages. */
  page: OpenPage | undefined
  close: () => unknown
}

/** What lies open over the pages, the latest last. */
const layers = new Set<Layer>()

/** For use in a component's setup: the phone's back gesture closes what it shows, and not the page below. */
export function closeOnBack(isShown: () => boolean, close: () => unknown) {
  const layer = { page: inject(thisPage, undefined), close }
  function follow(shown: boolean) {
    if (!shown) return void layers.delete(layer)
    layers.add(layer)
    leaveRoomToStepBack()
  }
  watch(isShown, follow, { immediate: true })
  onScopeDispose(() => layers.delete(layer))
}

/** False when nothing lies over this page. */
export function closeTopLayer(current: OpenPage | undefined): boolean {
  const top = [...layers].findLast(({ page }) => !page || page === current)
  top?.close()
  return Boolean(top)
}
