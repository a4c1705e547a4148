/** A mobile number: eleven digits, beginning with one of the prefixes 13 to 19 that mobile networks use. */
export const isMobileNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** A number that can be called: a mobile, a landline with its area code, or a service number. */
export const isPhoneNumber = (text: string) =>
  isMobileNumber(text) || /^(0\d{2,3}-?[2-9]\d{6,7}|[48]00-?\d{3}-?\d{4})$/.test(text)
