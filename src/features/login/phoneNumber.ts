/** A mobile number: eleven digits, of which the second is one that the networks have given out. */
export const isMobileNumber = (text: string) => /^1[345789]\d{9}$/.test(text)
