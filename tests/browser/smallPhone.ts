import type { Page } from 'playwright-core'

/** Tells what reaches beyond the screen of the smallest phone, where nobody can scroll to it. */
export async function beyondSmallScreen(page: Page): Promise<string[]> {
  const usual = page.viewportSize()!
  await page.setViewportSize({ width: 320, height: 568 })
  let found = await page.evaluate(lookAtEdges)
  // Charts and swipers measure anew once they have the other size.
  for (let looks = 0; found.length && looks < 5; looks++) {
    await page.waitForTimeout(200)
    found = await page.evaluate(lookAtEdges)
  }
  await page.setViewportSize(usual)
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

  /** Whatever is scrolled or swiped sideways, ends in dots or only adorns the page may reach beyond the screen. */
  function mayReachOut(element: Element): boolean {
    if (element.matches('main, .phone')) return false
    const { overflowX, textOverflow } = getComputedStyle(element)
    if (/auto|scroll/.test(overflowX) || textOverflow === 'ellipsis') return true
    return element.matches('.van-swipe, .van-notice-bar, [aria-hidden=true]') || mayReachOut(element.parentElement!)
  }

  return [...document.querySelectorAll('.phone *')].flatMap((element) => {
    const place = element.checkVisibility({ visibilityProperty: true }) ? placeOf(element) : undefined
    if (!place?.width) return []
    const beyond = Math.round(Math.max(screen.left - place.left, place.right - screen.right))
    if (beyond < 1 || mayReachOut(element)) return []
    const what = element.textContent!.trim().slice(0, 20) || element.getAttribute('aria-label') || element.className
    return [`at 320 px, ${beyond} px beyond the screen: <${element.tagName.toLowerCase()}> ${what}`]
  })
}
