import type { LoginProvider } from '@/runtime/phone/operations'
import { bareOperation, openOperation, personalOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/** `type` and `openid` stay from a provider sign-in that was tried on the same page before. */
export interface Identity {
  type: number | string
  openid: string
}

export const loginByPassword = openOperation<{ phone: string; password: string } & Identity, { uid: string }>({
  ...personal,
  key: 50103,
  method: 'POST',
  changes: 'repeatable',
})

/** "reg" for a number that gets an account or is bound to one, "findpwd" for a new password. */
export type CodePurpose = 'reg' | 'findpwd'

export const sendSmsCode = openOperation<{ phone: string; numtype: CodePurpose }, string>({
  ...personal,
  key: 50101,
  changes: 'repeatable',
})

export interface Registration extends Identity {
  /** The nickname. */
  name: string
  phone: string
  /** The code from the text message. */
  num: string
  password: string
  company: string
  userHeadimg: string
  /** A friend's promotion code. */
  tcode: string
  /** The promotion activity of the link that invited them. */
  activeId?: string
}

/** Opens an account and signs it in; code 0 means that the code from the text message was wrong. */
export const registerAccount = openOperation<Registration, { uid: string }>({
  ...personal,
  key: 50102,
  method: 'POST',
  changes: 'once',
})

/** Also signs the user in. */
export const resetPassword = openOperation<{ phone: string; num: string; newpwd: string }, { uid: string }>({
  ...personal,
  key: 50104,
  method: 'POST',
  changes: 'once',
})

export const listUserEnterprises = personalOperation<object, { qiye: { conpanyid: number }[] }>({
  ...personal,
  key: 5010301,
  user: 'uid',
})

/** Opens the shop account that the web mall keeps for every user; it answers 1 when it did. No address holds `pwd`. */
export const registerMallAccount = bareOperation<
  { act: 'login'; op: 'register'; telphone: string; pwd: string },
  number
>({ server: 'mall', path: '/mobile/index.php', method: 'POST' })

/** Ends the session: the user id that the phone remembers opens nothing by itself. */
export const endSession = openOperation<object, string>({
  server: 'phone',
  path: '/session/end',
  method: 'POST',
  changes: 'repeatable',
})

/** The numbers by which the servers know the login providers. */
export const providerTypes: Record<LoginProvider, number> = { weixin: 1, qq: 2, sinaweibo: 3 }

/** Signs in the user whom the provider has just identified; code 2 asks them to log in there again, 110 has no account. */
export const findThirdPartyUser = openOperation<
  { openid: string; type: number },
  { id: string; mobilephone: string | null }
>({ ...personal, key: 504, changes: 'repeatable' })

/** Opens an account for the user whom the provider has just identified, and gives its user id. */
export const registerThirdPartyUser = openOperation<
  { username: string; imageSrc: string; openid: string; type: number },
  string
>({ ...personal, key: 505, changes: 'repeatable' })

export const checkPhoneForBinding = openOperation<{ phone: string }, string>({
  ...personal,
  key: 50502,
  changes: 'repeatable',
})

/**
 * Gives an account that came from a login provider its phone number, and signs it in for everything. A newcomer whose
 * number has an account already is signed in to that one. The reply names the account.
 */
export const bindPhone = openOperation<{ phone: string; uid: string; num: string }, string>({
  ...personal,
  key: 50501,
  changes: 'once',
})

const iotUser = { server: 'iot', path: '/iotUser/api', method: 'POST' } as const

/** Code 1 or 10602 with the user id; with any other code the user stays signed out. */
export const loginWithWeixinProfile = openOperation<{ code: string; nickName: string; avatarUrl: string }, string>({
  ...iotUser,
  key: 2001,
  changes: 'once',
})

/** Renews the WeChat sign-in of this user without a question; code 10601 when there is nothing to renew. */
export const loginWithWeixinCode = openOperation<{ code: string; uid: string }, string>({
  ...iotUser,
  key: 2002,
  changes: 'once',
})
