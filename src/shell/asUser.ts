import { currentPage } from '@/runtime/pages/openPages'
import { loginLeft, openPage } from '@/runtime/pages/stack'
import { $getUid } from './user'

/**
 * Does what only a user can do, and tells it whether they had to log in for it: a guest gets the login page first, and
 * goes on where they were.
 */
export async function asUser(act: (hasJustLoggedIn: boolean) => unknown) {
  const isGuest = !$getUid()
  if (isGuest) {
    const page = currentPage()
    if (!(await openPage('/pages/login/login'))) return
    await loginLeft(null)
    if (!$getUid() || currentPage() !== page) return
  }
  await act(isGuest)
}
