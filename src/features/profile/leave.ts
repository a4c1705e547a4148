import { confirm } from '@/runtime/feedback/dialog'
import { openPage, showToUser } from '@/runtime/pages/stack'
import { signOut } from './signOut'

/** Signs the user out if they are sure. Gives whether they have gone. */
export async function leave(): Promise<boolean> {
  const question = { title: '退出登录', text: '您是否要退出登录？', confirmText: '退出登录', confirmColor: '#d81e06' }
  if (!(await confirm(question))) return false
  signOut()
  // Without a network the login page may not come, and what they saw was theirs alone.
  await showToUser()
  void openPage('/pages/login/login')
  return true
}
