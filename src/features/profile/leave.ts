import { confirm } from '@/runtime/feedback/dialog'
import { openPage } from '@/runtime/pages/stack'
import { storage } from '@/runtime/phone/storage'
import { settingsKey } from './settings/settings'
import { signOut } from './signOut'
import { profileKey } from './storedProfile'

/** Signs the user out if they are sure, and leaves nothing of them on the phone. Gives whether they have gone. */
export async function leave(user: string): Promise<boolean> {
  const question = { title: '退出登录', text: '您是否要退出登录？', confirmText: '退出登录', confirmColor: '#d81e06' }
  if (!(await confirm(question))) return false
  storage.remove(profileKey(user))
  storage.remove(settingsKey(user))
  signOut()
  void openPage('/pages/login/login')
  return true
}
