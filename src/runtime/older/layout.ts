/**
 * Draws what Chrome leaves out of a page up to version 87: the proportions of boxes; before 84 the gaps in flexible rows,
 * too. What it doesn't draw before 83 is a button that is a grid itself: there the grid stands in the button.
 */
export function drawOlderLayout() {
  // Custom properties are inherited, but proportions are for one box only.
  const alone = Object.assign(document.createElement('style'), { textContent: '* { --aspect-ratio: initial }' })
  document.head.prepend(alone)
  changes.observe(document.body, { childList: true, subtree: true, characterData: true, attributeFilter })
  withContent(document.body).forEach(draw)
}

const attributeFilter = ['class', 'style']

const changes = new MutationObserver((records) => {
  const changed = records.flatMap(({ attributeName, target, addedNodes }) => [
    target.parentNode!,
    ...(attributeName === 'class' ? withContent(target) : [target]),
    ...[...addedNodes].flatMap(withContent),
  ])
  new Set(changed).forEach(draw)
  // Changes made by `draw` itself need no second pass.
  changes.takeRecords()
})

const withContent = (node: Node) => [node, ...(node instanceof Element ? node.querySelectorAll('*') : [])]

/** Chrome supports it since 84, as it does gaps in flexible rows. */
const drawsGaps = CSS.supports('appearance', 'none')

function draw(box: Node) {
  if (!(box instanceof HTMLElement)) return
  const style = getComputedStyle(box)
  if (style.getPropertyValue('--aspect-ratio')) proportioned.observe(box)
  if (drawsGaps) return
  if (!style.display.endsWith('flex') || style.gap === 'normal') return
  if (style.flexWrap === 'nowrap') drawRow(box, style)
  else drawLines(box, style)
}

const proportioned = new ResizeObserver((boxes) => {
  for (const { target } of boxes) {
    const [width = 1, height = 1] = getComputedStyle(target).getPropertyValue('--aspect-ratio').split('/').map(Number)
    const box = target as HTMLElement
    box.style.height = `${(box.offsetWidth / width) * height}px`
  }
})

function drawRow(row: HTMLElement, { flexDirection, columnGap, rowGap }: CSSStyleDeclaration) {
  const items = [...row.childNodes].filter(takesRoom)
  const sides = flexDirection.startsWith('row') ? ['left', 'right'] : ['top', 'bottom']
  const [before = '', behind = ''] = flexDirection.endsWith('reverse') ? sides.reverse() : sides
  const gap = flexDirection.startsWith('row') ? columnGap : rowGap
  items.forEach((item, index) => {
    widen(item, behind, index < items.length - 1 && gap)
    // Text has no margin of its own.
    widen(item, before, items[index - 1] instanceof Text && gap)
  })
}

/** Each has its gaps before it and above it, and the first ones have theirs outside the row. */
function drawLines(row: HTMLElement, { columnGap, rowGap }: CSSStyleDeclaration) {
  for (const item of [...row.childNodes].filter(takesRoom)) {
    widen(item, 'left', columnGap)
    widen(item, 'top', rowGap)
  }
  widen(row, 'left', `-${columnGap}`, 'row')
  widen(row, 'top', `-${rowGap}`, 'row')
}

function takesRoom(item: Node) {
  if (!(item instanceof Element)) return item instanceof Text && item.data.trim() !== ''
  const { display, position } = getComputedStyle(item)
  return display !== 'none' && position !== 'absolute' && position !== 'fixed'
}

/** What `widen` has added to the margins of a box: to a row that wraps within another one, both add something. */
const gaps = new WeakMap<HTMLElement, Record<string, string>>()

/** Adds a gap to a margin, unless that takes all the room there is anyway. */
function widen(item: Node, side: string, gap: string | false, role = 'item') {
  if (!(item instanceof HTMLElement)) return
  const margin = `margin-${side}`
  const added = { ...gaps.get(item), [`${side} ${role}`]: gap || '0px' }
  gaps.set(item, added)
  item.style.removeProperty(margin)
  const own = String(item.computedStyleMap().get(margin))
  const { [`${side} item`]: asItem = '0px', [`${side} row`]: asRow = '0px' } = added
  if (own !== 'auto') item.style.setProperty(margin, `calc(${own} + ${asItem} + ${asRow})`)
}
