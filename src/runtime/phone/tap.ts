let isHandled = false

window.addEventListener(
  'click',
  () => {
    isHandled = true
    // Promises that are settled already go on before this.
    setTimeout(() => (isHandled = false))
  },
  { capture: true },
)

/**
 * Whether this runs in the tap itself. Safari opens a file chooser only then: not after a request or an `import()`, even
 * while `navigator.userActivation.isActive` is still true.
 */
export const isInTap = () => isHandled
