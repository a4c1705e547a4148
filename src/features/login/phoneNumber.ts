/** A mobile number: eleven digits, beginning with one of the prefixes 13 to 19 that mobile networks use. */
export const isMobileNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)
