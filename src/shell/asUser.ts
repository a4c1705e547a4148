import { currentPage } from '@/runtime/pages/openPages'
import { loginLeft, openPage } from '@/runtime/pages/stack'
import { $getUid } from './user'

/** Does what only a user can do. A guest gets the login page first, and goes on where they were once they are logged in. */
export async function asUser(act: () => unknown) {
  if (!$getUid()) {
    const page = currentPage()
    if (!(await openPage('/pages/login/login'))) return
    await loginLeft(null)
    if (!$getUid() || currentPage() !== page) return
  }
  await act()
}
