/** The phone could not do what it was asked. The message says why, in words for the user. */
export class PhoneFailure extends Error {}

/** Waits for an `import()`, which fails without a network. */
export const arrived = <Part>(part: Promise<Part>): Promise<Part> =>
  part.catch(() => {
    throw new PhoneFailure('网络连接失败，请稍后重试')
  })
