import { toast, whileLoading } from '@/runtime/feedback/toast'
import { RequestFailed } from '@/runtime/phone/http'
import { refusalOf } from './ask'

/** What a server gives, or nothing when it refuses or can't be reached; then the user has been told why. */
export async function orSayWhy<Result>(
  answer: Promise<Result>,
  noAnswer = '网络连接失败，请稍后重试',
): Promise<Result | undefined> {
  try {
    return await answer
  } catch (error) {
    if (!(error instanceof RequestFailed)) throw error
    toast(refusalOf(error) || noAnswer)
    return undefined
  }
}

/** Whether a server did what it was asked; if not, the user has been told why. */
export const succeeds = async (answer: Promise<unknown>, noAnswer?: string) =>
  Boolean(
    await orSayWhy(
      answer.then(() => true),
      noAnswer,
    ),
  )

/** Shows a loading indicator until the server has answered, for work that can't go on without the answer. */
export const waitFor = <Result>(text: string, answer: () => Promise<Result>) =>
  whileLoading(text, () => orSayWhy(answer()), { mask: true })
