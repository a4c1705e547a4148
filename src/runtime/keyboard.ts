const drawnButtons = ['button', 'tab', 'checkbox', 'radio', 'switch', 'menuitem']
  .map((role) => `[role=${role}][tabindex]:not(button)`)
  .join()

/** Shows the focus, and lets Enter and Space press what only looks like a button, as many of Vant's do. */
export function pressWithKeys() {
  // In place of :focus-visible, which Chrome 80 and iOS 15 lack: only who moves about with the Tab key sees the focus.
  const showFocus = (event: Event) =>
    document.documentElement.classList.toggle('with-keys', event instanceof KeyboardEvent)
  document.addEventListener('keydown', (event) => event.key === 'Tab' && showFocus(event))
  document.addEventListener('pointerdown', showFocus)

  document.addEventListener('keydown', (event) => {
    const { target, key } = event
    if ((key === 'Enter' || key === ' ') && target instanceof HTMLElement && target.matches(drawnButtons)) {
      event.preventDefault()
      target.click()
    }
  })
}
