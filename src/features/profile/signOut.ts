import { endSession } from '@/features/login/operations'
import { ask } from '@/shell/ask'
import { forgetUser } from '@/shell/user'

/** The phone forgets its user at once; the server hears of it as soon as the network allows. */
export function signOut() {
  forgetUser()
  void ask(endSession)
}
