import { logInAgainWith } from '@/runtime/phone/loginProviders'
import { fetchResult } from '@/shell/ask'
import { $getUid, rememberUser } from '@/shell/user'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'
import { cameWithAccount } from './loginState'
import { loginWithWeixinCode } from './operations'

/** Silently renews the session of a user who signed in with WeChat at the greenhouse front. */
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
