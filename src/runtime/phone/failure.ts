/** The phone could not do what it was asked. The message says why, in words for the user. */
export class PhoneFailure extends Error {}

/** Gives a part of the app that comes over the network only once somebody needs it. */
export const arrived = <Part>(part: Promise<Part>): Promise<Part> =>
  part.catch(() => {
    throw new PhoneFailure('网络连接失败，请稍后重试')
  })
