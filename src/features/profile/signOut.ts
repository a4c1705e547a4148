import { endSession } from '@/features/login/operations'
import { storage } from '@/runtime/phone/storage'
import { ask } from '@/shell/ask'
import { $getUid, forgetUser } from '@/shell/user'

/** Stands on the phone until the servers have ended the session. */
const mark = 'sessionToEnd'

/** The phone forgets its user at once; the servers hear of it as soon as the network allows. */
export function signOut() {
  forgetUser()
  storage.set(mark, true)
  void endLastSession()
}

/** For the start of the app as well, which may have been closed before. A new sign-in ends it, too. */
export async function endLastSession() {
  while (storage.get(mark) && !$getUid() && !(await hasEnded())) {
    await new Promise((resolve) => setTimeout(resolve, 10_000))
  }
  storage.remove(mark)
}

const hasEnded = () =>
  ask(endSession).then(
    ({ statusCode }) => statusCode === 200,
    () => false,
  )
