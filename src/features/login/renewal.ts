import { logInAgainWith } from '@/runtime/phone/loginProviders'
import { $http } from '@/shell/ask'
import { resultOf } from '@/shell/operation'
import { $getUid, rememberUser } from '@/shell/user'
import { cameWithAccount } from './loginState'
import { loginWithWeixinCode } from './operations'

/** Signs in anew whoever signed in with WeChat at the greenhouse front, and says nothing about it. Gives whether it did. */
export async function renewWeixinLogin(): Promise<boolean> {
  if (!$getUid() || cameWithAccount()) return false
  try {
    const identity = await logInAgainWith('weixin')
    if (!identity) return false
    const { data } = await $http.post(loginWithWeixinCode, { code: identity.code })
    const uid = data.code === 1 && resultOf(data)
    if (uid) rememberUser(uid)
    return Boolean(uid)
  } catch {
    return false
  }
}
