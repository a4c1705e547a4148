/** A thumb often taps twice, without meaning it, within these ms. */
const quick = 300
/** Nor does it hit the same place twice, by so many px. */
const tremor = 24

const controls = 'button, a, label, input, select, textarea, summary, [role=button], [role=tab], [role=checkbox]'
const moreControls = '[role=radio], [role=switch], [role=menuitem], [role=option]'
/** Each lies over the others, or takes their place. */
const layers = '.page, .van-popup, .van-overlay'
/** Made to be tapped quickly: typing, counting up. A new control of this kind needs `data-quick`. */
const quickOnes = 'input, textarea, .van-stepper, .van-number-keyboard, [data-quick]'

interface Tap {
  time: number
  x: number
  y: number
  layer: Element | null
  control: Element | null
  /** Where the control was; by the second tap it may have gone. */
  place: DOMRect | undefined
}

/**
 * Drops the second of two quick taps where it would do a thing twice, or hit what the first one opened or uncovered.
 * Two taps on two things that were there all the time both count.
 */
export function dropSecondTaps() {
  let last: Tap | undefined
  function onClick(event: MouseEvent) {
    const { target, timeStamp: time, clientX: x, clientY: y } = event
    // Keys and scripts click without a finger, and a label passes the tap on to its field.
    if (!event.detail || !(target instanceof Element) || time === last?.time) return
    const control = target.closest(`${controls}, ${moreControls}`)
    const tap = { time, x, y, layer: target.closest(layers), control, place: control?.getBoundingClientRect() }
    const isSecond = last && time - last.time < quick && isSameTap(last, tap)
    last = tap
    if (!isSecond) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  window.addEventListener('click', onClick, { capture: true })
}

function isSameTap(first: Tap, second: Tap): boolean {
  // What lies in no layer, as the tab bar does, was there all the time.
  if (second.layer && first.layer !== second.layer) return true
  if (first.control && first.control === second.control) return !first.control.closest(quickOnes)
  const { x, y } = second
  const { left, right, top, bottom } = first.place ?? new DOMRect(first.x, first.y)
  const margin = first.place ? 0 : tremor
  return x >= left - margin && x <= right + margin && y >= top - margin && y <= bottom + margin
}
