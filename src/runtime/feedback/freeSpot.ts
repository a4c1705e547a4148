const controls = 'button, a, input, select, textarea, [role=button], [role=tab], [role=switch]'

/** From the middle of the screen outwards. */
const heights = [0.5, 0.42, 0.58, 0.34, 0.66, 0.26, 0.74, 0.18, 0.82]

/** How far from the middle of the screen, in px, a notice covers no button. Where there is no such place, it stays there. */
export function freeSpot(notice: HTMLElement): number {
  const { left, right, height } = notice.getBoundingClientRect()
  const isFree = (middle: number) =>
    [left, (left + right) / 2, right].every((x) =>
      [middle - height / 2, middle, middle + height / 2].every((y) => !hasControl(notice, x, y)),
    )
  // A page that has just arrived feels no taps yet, and what feels none isn't found.
  const page = document.querySelector<HTMLElement>('.pages > :not(.hidden)')
  page?.style.setProperty('pointer-events', 'auto', 'important')
  const free = heights.find((part) => isFree(part * innerHeight)) ?? 0.5
  page?.style.removeProperty('pointer-events')
  return (free - 0.5) * innerHeight
}

function hasControl(notice: HTMLElement, x: number, y: number): boolean {
  const [top] = document.elementsFromPoint(x, y).filter((element) => !notice.parentElement!.contains(element))
  return Boolean(top?.closest(controls))
}
