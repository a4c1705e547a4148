import type { Page } from 'playwright-core'

/** Collects the errors of a page until the test reads them. */
export function watchErrors(page: Page) {
  const faults: string[] = []
  page.on('pageerror', (error) => faults.push(`an uncaught error: ${error.message}`))
  page.on('console', (message) => {
    // The response that failed says which one it was, what was in a user's text did nothing, and an older browser
    // tells of a source of scripts that it doesn't know.
    const isNoNews =
      /^(Failed to load resource|Executing inline event handler violates|The source list for Content Security)/.test(
        message.text(),
      )
    if (message.type() === 'error' && !isNoNews) faults.push(`an error in the console: ${message.text()}`)
  })
  page.on('response', (response) => {
    if (response.status() >= 400) faults.push(`${response.status()} from ${response.url()}`)
  })
  page.on('requestfailed', (request) => {
    const reason = request.failure()!.errorText
    if (reason !== 'net::ERR_ABORTED') faults.push(`${reason} from ${request.url()}`)
  })
  return () => faults.splice(0)
}

/** Tells of broken pictures, of icons that there aren't, of buttons that old browsers don't lay out, and of a page that shows nothing. */
export const missing = (page: Page) => page.evaluate(lookAtScreen)

/** Runs in the browser. */
async function lookAtScreen(): Promise<string[]> {
  const content = document.querySelector<HTMLElement>('.page:not(.hidden) main')!
  const pictures = [...content.querySelectorAll('img')]
  // Those further down still wait to come into view.
  for (const picture of pictures) picture.loading = 'eager'
  await Promise.allSettled(pictures.map((picture) => picture.decode()))
  const broken = pictures.filter(({ currentSrc, naturalWidth }) => currentSrc && !naturalWidth)
  const unknown = [...document.querySelectorAll('.van-icon:not(:has(img))')].filter(
    (icon) => getComputedStyle(icon, '::before').content === 'none',
  )
  // Chrome before 83 doesn't lay them out. A grid within the button is fine.
  const grids = [...document.querySelectorAll('button')].filter((button) => getComputedStyle(button).display === 'grid')
  const isEmpty =
    !content.innerText.trim() && !content.querySelector('img, canvas, video, svg, input, textarea, iframe')
  return [
    ...broken.map(({ src }) => `a broken picture: ${src}`),
    ...unknown.map(({ className }) => `an unknown icon: ${className}`),
    ...grids.map((button) => `a button that is a grid itself: ${button.textContent.trim().slice(0, 20)}`),
    ...(isEmpty ? ['an empty screen'] : []),
  ]
}
