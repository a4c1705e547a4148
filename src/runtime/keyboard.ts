const drawnButtons = ['button', 'tab', 'checkbox', 'radio', 'switch', 'menuitem']
  .map((role) => `[role=${role}][tabindex]:not(button)`)
  .join()

/** Many of Vant's buttons are plain elements; with this, the keys that press a real button press them too. */
export function pressWithKeys() {
  document.addEventListener('keydown', (event) => {
    const { target, key } = event
    if ((key === 'Enter' || key === ' ') && target instanceof HTMLElement && target.matches(drawnButtons)) {
      event.preventDefault()
      target.click()
    }
  })
}
