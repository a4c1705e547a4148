/** Opens the phone's dialler; false when there is no number to dial. */
export function dial(number: string): boolean {
  const digits = number.replace(/[^\d+*#,]/g, '')
  if (digits) window.open(`tel:${digits}`, '_self')
  return Boolean(digits)
}

/** Opens a web address outside the app; false when it is none. */
export function openOutside(address: string): boolean {
  const isWebAddress = /^https?:\/\//i.test(address)
  if (isWebAddress) window.open(address, '_blank', 'noopener')
  return isWebAddress
}
