/*
 * Measures how readable text is against the pixels that really lie behind it. A function that runs
 * in the page finds where the text of each selector stands and what colour it has. Then all text
 * is made transparent, a screenshot is taken, and the text's colour is compared with each pixel
 * inside its box. The selectors still to be checked wait in a set: each round scrolls the first
 * one to the middle and also handles whichever others are on the screen, so one screenshot can
 * serve several.
 */
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { luminance } from '@/runtime/window/colors'

/** Where writing stands on the screen, and its colour. */
interface Writing {
  selector: string
  text: string
  color: Color
  /**
   * The alpha part of the text's colour, 1 where the computed colour has none.
   */
  opacity: number
  box: Record<'left' | 'top' | 'width' | 'height', number>
}

type Color = [red: number, green: number, blue: number]

const hidden = '* { -webkit-text-fill-color: transparent !important; text-shadow: none !important; }'

/** Tells of writing over pictures and gradients that can't be read on what the browser draws behind it. */
export async function unreadableOnPictures(page: Page, selectors: string[]): Promise<string[]> {
  const faults: string[] = []
  const waiting = new Set(selectors)
  // Each round removes at least the first selector, found or not, so the loop comes to an end.
  while (waiting.size) {
    const writings = await page.evaluate(findOnScreen, [...waiting])
    // The first was brought onto the screen, or can't be.
    waiting.delete([...waiting][0]!)
    if (!writings.length) continue
    // Only the painting of the letters changes: layout and backgrounds stay, so the boxes measured
    // before still fit the picture.
    const style = await page.addStyleTag({ content: hidden })
    // With one picture pixel per CSS pixel, the boxes index the data directly, even on a screen
    // with a scale factor of 2.
    const picture = await page.screenshot({ scale: 'css', animations: 'disabled' })
    await style.evaluate((element) => (element as unknown as HTMLElement).remove())
    const { data, info } = await sharp(picture).removeAlpha().raw().toBuffer({ resolveWithObject: true })
    for (const { selector, text, color, opacity, box } of writings) {
      waiting.delete(selector)
      const contrasts: number[] = []
      for (let y = Math.ceil(box.top); y < Math.min(box.top + box.height, info.height); y++) {
        for (let x = Math.ceil(box.left); x < Math.min(box.left + box.width, info.width); x++) {
          // Without alpha a pixel takes three bytes: in a picture 390 wide, x = 10 and y = 2 start
          // at 3 * (2 * 390 + 10) = 2370.
          const place = 3 * (y * info.width + x)
          const ground: Color = [data[place]!, data[place + 1]!, data[place + 2]!]
          // What the eye sees of translucent text: a part of 255 at opacity 0.5 over a ground of
          // 100 becomes 177.5.
          const mixed = color.map((part, index) => part * opacity + ground[index]! * (1 - opacity))
          contrasts.push(contrast(mixed, ground))
        }
      }
      // A few pixels may belong to something small that only touches the writing.
      const worst = contrasts.sort((a, b) => a - b)[Math.floor(contrasts.length / 10)]
      // A box that holds no pixel gives no contrasts, and so no fault.
      if (worst !== undefined && worst < 4.5)
        faults.push(`"${text}" has a contrast of ${worst.toFixed(1)}: ${selector}`)
    }
  }
  return faults
}

/** Brings the first onto the screen, and tells of all that are there. Runs on the page. */
function findOnScreen(selectors: string[]): Writing[] {
  document.querySelector(selectors[0]!)?.scrollIntoView({ block: 'center', behavior: 'instant' })
  return selectors.flatMap((selector) => {
    const element = document.querySelector(selector)
    if (!element) return []
    const { color } = getComputedStyle(element)
    const texts = [...element.childNodes].filter((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim())
    return texts.flatMap((node) => {
      const range = document.createRange()
      range.selectNodeContents(node)
      // Text that wraps has one box per line, and each is judged by itself.
      return [...range.getClientRects()].flatMap(({ left, top, width, height }) => {
        const atCentre = document.elementFromPoint(left + width / 2, top + height / 2)
        const isCovered = !atCentre || !(element.contains(atCentre) || atCentre.contains(element))
        // A line cut off above or below is left out here; its selector gets its own round if
        // nothing else of it was found.
        if (isCovered || top < 0 || top + height > innerHeight) return []
        // "rgba(255, 255, 255, 0.8)" gives four numbers, "rgb(0, 0, 0)" only three.
        const [red, green, blue, opacity = 1] = color.match(/[\d.]+/g)!.map(Number) as [...Color, number?]
        const text = node.textContent!.trim().slice(0, 20)
        return [
          {
            selector,
            text,
            color: [red, green, blue] as Color,
            opacity,
            box: { left: Math.max(0, left), top, width, height },
          },
        ]
      })
    })
  })
}

/**
 * The order of the two colours doesn't matter, since they are sorted first. Luminances of 0 and 1
 * give 1.05 / 0.05 = 21.
 */
function contrast(...colors: [readonly number[], readonly number[]]): number {
  const [dark, light] = colors.map(luminance).sort((a, b) => a - b) as [number, number]
  return (light + 0.05) / (dark + 0.05)
}
