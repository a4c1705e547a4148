import axe, { type AxeResults, type NodeResult } from 'axe-core'
import type { Page } from 'playwright-core'
import { unreadableOnPictures } from './drawnContrast'

/** What a screen reader can't say, and what eyes can't read in the sun. */
const names = [
  'aria-command-name',
  'aria-input-field-name',
  'aria-toggle-field-name',
  'button-name',
  'image-alt',
  'label',
  'link-name',
  'role-img-alt',
  'select-name',
  'svg-img-alt',
]

/** What still fades in looks paler than it will be. */
function endTransitions() {
  for (const animation of document.getAnimations()) {
    if (Number.isFinite(animation.effect?.getComputedTiming().endTime)) animation.finish()
  }
}

/** Tells of text that can't be read, and of pictures and controls without a name. */
export async function unreadable(page: Page): Promise<string[]> {
  await page.evaluate(endTransitions)
  await page.evaluate(axe.source)
  const settings = {
    runOnly: ['color-contrast', ...names],
    resultTypes: ['violations', 'incomplete'],
    preload: false,
  }
  // The shade beside a popup closes it, but so does the popup's own button.
  const { violations, incomplete } = await page.evaluate<AxeResults>(
    `axe.run({ exclude: '.van-overlay:empty' }, ${JSON.stringify(settings)})`,
  )
  const places = new Map<string, string[]>()
  for (const { id, nodes } of violations) {
    for (const node of nodes) places.set(faultOf(id, node), [...(places.get(faultOf(id, node)) ?? []), node.html])
  }
  const unsure = incomplete.find(({ id }) => id === 'color-contrast')?.nodes ?? []
  const overPictures = await unreadableOnPictures(
    page,
    unsure.map(({ target }) => String(target[0])),
  )
  const faults = [...places].map(([fault, [first = '', ...others]]) => {
    const where = first.replace(/\s+/g, ' ').slice(0, 120)
    return `${fault}: ${where}${others.length ? ` and ${others.length} more` : ''}`
  })
  return [...faults, ...overPictures]
}

function faultOf(rule: string, { any }: NodeResult): string {
  if (rule !== 'color-contrast') return `no name (${rule})`
  const { fgColor, bgColor, contrastRatio } = any[0]!.data as Record<string, string>
  return `unreadable, as ${fgColor} on ${bgColor} has a contrast of ${contrastRatio}`
}
