/** Opens the phone's dialler; false when there is no number to dial. */
export function dial(number: string): boolean {
  const digits = number.replace(/[^\d+*#,]/g, '')
  if (digits) window.open(`tel:${digits}`, '_self')
  return Boolean(digits)
}

/** In ms: the longest that a phone takes to open its dialler. */
const patience = 2000

/** The same, and tells whether the dialler came up: then it covers the app. */
export const openDialler = (number: string): Promise<boolean> =>
  new Promise((resolve) => {
    for (const event of ['blur', 'visibilitychange']) {
      window.addEventListener(event, () => resolve(true), { once: true })
    }
    setTimeout(() => resolve(false), dial(number) ? patience : 0)
  })

/** Opens a web address outside the app; false when it is none. */
export function openOutside(address: string): boolean {
  const isWebAddress = /^https?:\/\//i.test(address)
  if (isWebAddress) window.open(address, '_blank', 'noopener')
  return isWebAddress
}
