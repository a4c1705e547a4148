/** These run in the browser, so each holds all that it needs. */

/** Tells after how many ms this text is laid out; a timer would tell it only after the pictures, behind which it waits. */
export function whenTextStands(text: string) {
  return new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`${text} never came to ${location}: ${document.body.innerText}`)), 30_000)
    const look = () => {
      const isCovered = document.getElementById('launch')
      if (isCovered || !document.body?.textContent?.includes(text)) return
      observer.disconnect()
      const place = [...document.querySelectorAll('body *')].findLast((element) => element.textContent.includes(text))!
      new ResizeObserver((_, layout) => {
        layout.disconnect()
        resolve(performance.now())
      }).observe(place)
    }
    const observer = new MutationObserver(look)
    observer.observe(document, { childList: true, subtree: true, characterData: true })
    look()
  })
}

/** Tells how many ms pass between the next tap and the frame in which another page stands. */
export function tapToNextPage() {
  return new Promise<number>((resolve, reject) => {
    setTimeout(() => reject(new Error(`No other page came than ${location}`)), 30_000)
    const current = () => document.querySelector('.page:not(.hidden)')
    const before = current()
    let tapped = 0
    addEventListener('click', ({ timeStamp }) => (tapped = timeStamp), { capture: true, once: true })
    const observer = new MutationObserver(() => {
      if (current() === before) return
      observer.disconnect()
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - tapped)))
    })
    observer.observe(document.body, { childList: true, subtree: true, attributes: true })
  })
}

/** The bytes of script that came over the network. */
export const scriptSize = () =>
  (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
    .filter(({ name }) => name.endsWith('.js'))
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
