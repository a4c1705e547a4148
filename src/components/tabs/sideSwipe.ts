import type { Ref } from 'vue'

/** Less than this is a tap, or a finger that means to scroll. */
const slack = 10

/**
 * Lets a finger move a view sideways and turn to the next one, as in a book. `turn` says whether there was one.
 * What scrolls sideways itself, such as a row of pictures, keeps the finger, and so does a chart.
 */
export function useSideSwipe(view: Ref<HTMLElement | null>, turn: (step: 1 | -1) => boolean) {
  let start: Touch | undefined
  let distance = 0

  function touchstart({ target, touches }: TouchEvent) {
    start = touches.length === 1 && !scrollsSideways(target as Element, view.value!) ? touches[0] : undefined
    distance = 0
  }

  function touchmove({ touches: [finger] }: TouchEvent) {
    if (!start || !finger) return
    const across = finger.clientX - start.clientX
    const along = Math.abs(finger.clientY - start.clientY)
    if (!distance && along > slack && along > Math.abs(across)) start = undefined
    else if (distance || Math.abs(across) > slack) {
      distance = across
      view.value!.style.transform = `translateX(${across}px)`
    }
  }

  function touchend() {
    if (!distance) return
    const { style, clientWidth } = view.value!
    const step = distance < 0 ? 1 : -1
    const isTurned = Math.abs(distance) > 60 && turn(step)
    style.transform = ''
    slideIn(view.value!, isTurned ? step * clientWidth : distance)
    distance = 0
  }

  return { touchstart, touchmove, touchend, touchcancel: touchend }
}

/** Moves a view to its place from so many pixels beside it. */
export const slideIn = (view: HTMLElement, from: number) =>
  view.animate?.([{ transform: `translateX(${from}px)` }, { transform: 'none' }], { duration: 200, easing: 'ease-out' })

function scrollsSideways(touched: Element | null, within: Element): boolean {
  if (!touched || touched === within) return false
  if (touched instanceof HTMLCanvasElement) return true
  const isWider = touched.scrollWidth > touched.clientWidth
  return (
    (isWider && /auto|scroll/.test(getComputedStyle(touched).overflowX)) ||
    scrollsSideways(touched.parentElement, within)
  )
}
