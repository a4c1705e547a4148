import { logInAgainWith } from '@/runtime/phone/loginProviders'
import { fetchResult } from '@/shell/ask'
import { $getUid, rememberUser } from '@/shell/user'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'
import { cameWithAccount } from './loginState'
import { loginWithWeixinCode } from './operations'

/** Signs in anew whoever signed in with WeChat at the greenhouse front, and says nothing about it. */
export async function renewWeixinLogin() {
  const uid = $getUid()
  if (!uid || cameWithAccount()) return
  try {
    const identity = await logInAgainWith('weixin')
    if (!identity) return
    if (await fetchResult(loginWithWeixinCode, { code: identity.code, uid }, idempotencyKeyFor(uid))) rememberUser(uid)
  } catch {
    // Then they log in by themselves, if need be.
  }
}
