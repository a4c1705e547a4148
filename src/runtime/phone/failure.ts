/** The phone could not do what it was asked. The message says why, in words for the user. */
export class PhoneFailure extends Error {}
