/** Normalises a typed device code to the printed one: upper case, half-width characters, no spaces. */
export const deviceCode = (text: string) => text.normalize('NFKC').replace(/\s/g, '').toUpperCase()
