import { endSession } from '@/features/login/operations'
import { ask } from '@/shell/ask'
import { $getUid, forgetUser } from '@/shell/user'

/** The phone forgets its user at once; the server hears of it as soon as the network allows. */
export function signOut() {
  forgetUser()
  void endLastSession()
}

/** Whoever signs in meanwhile ends it as well. */
async function endLastSession() {
  while (!$getUid() && !(await hasEnded())) await new Promise((resolve) => setTimeout(resolve, 10_000))
}

const hasEnded = () =>
  ask(endSession).then(
    ({ statusCode }) => statusCode === 200,
    () => false,
  )
