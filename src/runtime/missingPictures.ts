/** A picture that doesn't arrive leaves its place empty, and is asked for again once the phone finds its network. */
export function askAgainForPictures() {
  const missing = new Set<HTMLImageElement>()

  // Errors of pictures don't bubble, but can be caught on their way down.
  document.addEventListener(
    'error',
    ({ target: picture }) => {
      if (!(picture instanceof HTMLImageElement)) return
      missing.add(picture)
      picture.style.visibility = 'hidden'
      picture.addEventListener('load', () => (picture.style.visibility = ''), { once: true })
    },
    { capture: true },
  )

  window.addEventListener('online', () => {
    for (const picture of missing) picture.src = picture.getAttribute('src')!
    missing.clear()
  })
}
