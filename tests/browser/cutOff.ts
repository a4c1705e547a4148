import type { Page } from 'playwright-core'

/** Tells what is cut off on this phone or on the smallest one, and can't be scrolled to either. */
export async function cutOff(page: Page): Promise<string[]> {
  const usual = page.viewportSize()!
  const found = await look(page)
  await page.setViewportSize({ width: 320, height: 568 })
  found.push(...(await look(page)))
  await page.setViewportSize(usual)
  return found
}

async function look(page: Page): Promise<string[]> {
  let found = await page.evaluate(lookAtEdges)
  // Charts and swipers measure anew once they have the other size.
  for (let looks = 0; found.length && looks < 5; looks++) {
    await page.waitForTimeout(200)
    found = await page.evaluate(lookAtEdges)
  }
  return found
}

/** Runs in the browser. */
function lookAtEdges(): string[] {
  const screen = document.querySelector('.phone')!.getBoundingClientRect()

  /** Where this element's own text or picture is, without what its children show. */
  function placeOf(element: Element): DOMRect | undefined {
    const text = [...element.childNodes].find((node) => node instanceof Text && node.data.trim())
    if (!text)
      return element.matches('img, svg, canvas, video, input, button') ? element.getBoundingClientRect() : undefined
    const range = document.createRange()
    range.selectNode(text)
    return range.getBoundingClientRect()
  }

  /** By how much it is cut off. Whatever is scrolled or swiped sideways, ends in dots or only adorns the page may be. */
  function hiddenPart(place: DOMRect, element: Element): number {
    if (element.matches('main, .phone')) return Math.max(screen.left - place.left, place.right - screen.right)
    const { overflowX, textOverflow } = getComputedStyle(element)
    if (/auto|scroll/.test(overflowX) || textOverflow === 'ellipsis') return 0
    if (element.matches('.van-swipe, .van-notice-bar, [aria-hidden=true]')) return 0
    const { left, right } = overflowX === 'visible' ? place : element.getBoundingClientRect()
    return Math.max(left - place.left, place.right - right, hiddenPart(place, element.parentElement!))
  }

  /** Typed text scrolls in its field, but a placeholder has to fit. */
  function hiddenWords(field: Element): number {
    if (!(field instanceof HTMLInputElement) || field.type === 'file') return 0
    const { value } = field
    field.value = field.placeholder
    const hidden = field.scrollWidth - field.clientWidth
    field.value = value
    return hidden
  }

  return [...document.querySelectorAll('.phone *')].flatMap((element) => {
    const place = element.checkVisibility({ visibilityProperty: true }) ? placeOf(element) : undefined
    if (!place?.width) return []
    const hidden = Math.round(Math.max(hiddenPart(place, element), hiddenWords(element)))
    if (hidden < 1) return []
    const named = ['placeholder', 'aria-label', 'class'].map((name) => element.getAttribute(name))
    const what = [element.textContent!.trim().slice(0, 20), ...named].find(Boolean)
    return [`at ${innerWidth} px, ${hidden} px are cut off: <${element.tagName.toLowerCase()}> ${what}`]
  })
}
