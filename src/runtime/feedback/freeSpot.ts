/** With the whole row in which it stands. */
const fields = 'input, textarea, .van-field'
const controls = `${fields}, button, a, select, [role=button], [role=tab], [role=switch]`

/** From the middle of the screen outwards. */
const heights = [0.5, 0.42, 0.58, 0.34, 0.66, 0.26, 0.74, 0.18, 0.82]

/**
 * How far from the middle of the screen, in px, a notice covers no button, or at least no field, which the user may just
 * have filled in. Where there is no such place, it stays there.
 */
export function freeSpot(notice: HTMLElement): number {
  const { left, right, height } = notice.getBoundingClientRect()
  const isFreeOf = (covered: string) => (part: number) =>
    [left, (left + right) / 2, right].every((x) =>
      [-height / 2, 0, height / 2].every((y) => !stands(covered, notice, x, part * innerHeight + y)),
    )
  // A page that has just arrived feels no taps yet, and what feels none isn't found.
  const page = document.querySelector<HTMLElement>('.pages > :not(.hidden)')
  page?.style.setProperty('pointer-events', 'auto', 'important')
  const free = heights.find(isFreeOf(controls)) ?? heights.find(isFreeOf(fields)) ?? 0.5
  page?.style.removeProperty('pointer-events')
  return (free - 0.5) * innerHeight
}

function stands(what: string, notice: HTMLElement, x: number, y: number): boolean {
  const [top] = document.elementsFromPoint(x, y).filter((element) => !notice.parentElement!.contains(element))
  return Boolean(top?.closest(what))
}
