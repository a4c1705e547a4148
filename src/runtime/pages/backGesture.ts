import { inject, onScopeDispose, watch } from 'vue'
import { thisPage } from './events'
import { leaveRoomToStepBack } from './history'
import type { OpenPage } from './stack'

interface Layer {
  /** Missing for what stands over all pages. */
  page: OpenPage | undefined
  close: () => unknown
  /** Another one each time that it opens. */
  id: number
}

/** What lies open over the pages, the latest last. */
const layers = new Set<Layer>()

/** For use in a component's setup: the phone's back gesture closes what it shows, and not the page below. */
export function closeOnBack(isShown: () => boolean, close: () => unknown) {
  const layer = { page: inject(thisPage, undefined), close, id: 0 }
  function follow(shown: boolean) {
    if (!shown) return void layers.delete(layer)
    layer.id = Math.random()
    layers.add(layer)
    leaveRoomToStepBack()
  }
  watch(isShown, follow, { immediate: true })
  onScopeDispose(() => layers.delete(layer))
}

/** What the user has before them, where it isn't this page itself. */
export const topLayer = (current: OpenPage | undefined) => [...layers].findLast(({ page }) => !page || page === current)

/** False when nothing lies over this page. */
export function closeTopLayer(current: OpenPage | undefined): boolean {
  const top = topLayer(current)
  top?.close()
  return Boolean(top)
}
