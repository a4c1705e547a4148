/** A device's code as it is printed, however somebody typed it: in small or wide letters, or in groups as on a label. */
export const deviceCode = (text: string) => text.normalize('NFKC').replace(/\s/g, '').toUpperCase()
