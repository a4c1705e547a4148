/** Thrown to answer with another code than 1, and a message that the app may show. What was written is taken back. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = '',
    readonly status: 200 | 400 | 401 | 403 | 404 | 429 = 200,
  ) {
    super(message)
  }

  get reply() {
    return { code: this.code, msg: this.message, result: '' }
  }
}

export const logInFirst = new Refusal(0, '请先登录', 401)

/** For pages that read the reason from the result. */
export class SpokenRefusal extends Refusal {
  override get reply() {
    return { ...super.reply, result: this.message }
  }
}

/** Thrown to answer with another code as well, but what was written stays: a paid order, or the count of wrong guesses. */
export class Outcome extends Refusal {}

export const badRequest = new Refusal(0, '请求有误', 400)
